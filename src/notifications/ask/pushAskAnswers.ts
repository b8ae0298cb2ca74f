import {BugTracker} from '@/backend/errors/bugTracker';
import {getTodayDateKey} from '@/lib/dateKeys';
import type {AppThunk} from '@/store/rootReducer';
import {
  incrementPushAskDismissCount,
  updateIsPushAskOsBlocked,
  updateIsPushAskSettingsPending,
  updateIsPushAskSettingsVariantShown,
  updatePushAskLastShownDate,
} from '@/store/slices/localSettings';
import {logTapPushAsk} from '../permission/pushAskEvents';
import {
  markPushAskSettingsTrip,
  markPushAskSource,
  type PushPromptKind,
  takePushAskSettingsTrip,
} from '../permission/pushAskMarks';
import {isPushPermissionGranted, openPushNotificationSettings} from '../permission/pushPermission';
import {requestPushNotificationsPermission} from '../permission/requestPushPermission';
import {grantDefaultReminder} from './grantDefaultReminder';

// The answers to the app's own question. Either counts for the whole day.

/** Leads on to the system's question, or to its settings. It never fails: the learner has to get on. */
export const acceptPushAsk =
  (kind: PushPromptKind): AppThunk<Promise<void>> =>
  async dispatch => {
    dispatch(updatePushAskLastShownDate(getTodayDateKey()));
    logTapPushAsk('re_ask', 'yes', kind);
    try {
      await dispatch(kind === 'settings' ? goToSettings() : askSystem());
    } catch (error) {
      BugTracker.notify(error);
    }
  };

export const dismissPushAsk =
  (kind: PushPromptKind): AppThunk =>
  dispatch => {
    dispatch(updatePushAskLastShownDate(getTodayDateKey()));
    logTapPushAsk('re_ask', 'skip', kind);
    dispatch(
      kind === 'settings'
        ? updateIsPushAskSettingsVariantShown(true)
        : incrementPushAskDismissCount(),
    );
  };

/** `AppStateListener` finishes it when the learner comes back. */
const goToSettings = (): AppThunk<Promise<void>> => async dispatch => {
  dispatch(updateIsPushAskSettingsVariantShown(true));
  dispatch(updateIsPushAskSettingsPending(true));
  markPushAskSettingsTrip();
  try {
    await openPushNotificationSettings();
  } catch (error) {
    takePushAskSettingsTrip();
    throw error;
  }
};

const askSystem = (): AppThunk<Promise<void>> => async dispatch => {
  markPushAskSource('re_ask');
  const status = await requestPushNotificationsPermission({
    dispatch,
    isDenialRecorded: true,
    isSwitchedOffOnDenial: false,
  });
  if (await isPushPermissionGranted()) await dispatch(grantDefaultReminder());
  else if (status === 'blocked') dispatch(updateIsPushAskOsBlocked(true));
  else dispatch(incrementPushAskDismissCount());
};
