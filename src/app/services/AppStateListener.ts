import {useEffect, useEffectEvent, useRef} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {selectIsPushAskSettingsPending} from '@/config/experiments/pushAsk';
import {grantDefaultReminder} from '@/notifications/ask/grantDefaultReminder';
import {logPushAskOsResult} from '@/notifications/permission/pushAskEvents';
import {takePushAskSettingsTrip} from '@/notifications/permission/pushAskMarks';
import {
  isPushPermissionGranted,
  syncPushPermissionUserProperty,
} from '@/notifications/permission/pushPermission';
import {type AppStateStatus, addAppStateListener, currentAppState} from '@/platform/app/appState';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {selectDialogueHeaders} from '@/store/slices/global';
import {
  getIsFirstLessonCompleted,
  selectInAppReviewModal,
  updateInAppReviewModal,
  updateIsPushAskSettingsPending,
} from '@/store/slices/localSettings';
import {uiActions} from '@/store/slices/ui';
import {fetchDialogueHeaders} from '../global-assets/fetchGlobalAssets';
import {syncHasWidgetUserProperty} from '../widget/widgetData';

/** Follows the app into the background and back. */
export function AppStateListener() {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const previous = useRef<AppStateStatus>(currentAppState());

  /** The next lesson's result may ask for a review. */
  const armReviewPrompt = () => {
    const {date} = selectInAppReviewModal(store.getState());
    if (!getIsFirstLessonCompleted(store.getState()) || Date.now() <= (date ?? 0)) return;
    dispatch(uiActions.setIsAfterLesson(false));
    dispatch(updateInAppReviewModal({appReopened: true}));
  };

  /** The push ask may have sent the learner to the system settings. */
  const finishPushAsk = async () => {
    if (!selectIsPushAskSettingsPending(store.getState())) return;
    dispatch(updateIsPushAskSettingsPending(false));
    const hasBeenInSettings = takePushAskSettingsTrip();
    const isGranted = await isPushPermissionGranted();
    if (hasBeenInSettings) {
      const result = isGranted ? 'allowed' : 'not_allowed';
      logPushAskOsResult(
        {source: 're_ask', promptKind: 'settings'},
        {result, promptShown: false, via: 'settings'},
      );
    }
    if (isGranted) await dispatch(grantDefaultReminder());
  };

  const onChange = useEffectEvent((state: AppStateStatus) => {
    if (Object.keys(selectDialogueHeaders(store.getState())).length === 0) {
      void dispatch(fetchDialogueHeaders());
    }
    if (state === 'active') {
      if (isAway(previous.current)) armReviewPrompt();
      void syncPushPermissionUserProperty();
      void syncHasWidgetUserProperty();
      finishPushAsk().catch(BugTracker.notify);
    }
    previous.current = state;
    dispatch(uiActions.updateAppState(state));
  });

  useEffect(() => {
    void syncPushPermissionUserProperty();
    void syncHasWidgetUserProperty();
    // Android may have ended what was drawn, but not the app, while it was away.
    dispatch(uiActions.updateAppState(currentAppState()));
    return addAppStateListener(state => onChange(state));
  }, [dispatch]);

  return null;
}

export const isAway = (state: AppStateStatus): boolean =>
  state === 'inactive' || state === 'background' || state === 'unknown';
