import {createSelector} from '@reduxjs/toolkit';
import {BugTracker} from '@/backend/errors/bugTracker';
import {getAuthUserID} from '@/backend/firebase/currentUser';
import {
  isOneSignalEnabled,
  setOneSignalActiveForLanguageApp,
  writeOneSignalAppIdTag,
} from '@/config/analytics/oneSignal';
import {flushPendingAcquisitionSourceTag} from '@/config/attribution/acquisitionSource';
import {syncCrmHoldoutTag} from '@/config/experiments/crmHoldout';
import {evaluationContext} from '@/config/remote/evaluationContext';
import {evaluateRuleSet, isEnabledValue} from '@/config/remote/ruleSet';
import {selectRemoteConfig} from '@/config/remote/selectors';
import {isIOS} from '@/platform/platformConstant';
import {isAppUniversal} from '@/store/edition';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {uiActions} from '@/store/slices/ui';
import {pushService} from './pushService';

const selectIsOnForLanguageApp = createSelector(
  (state: RootState) => selectRemoteConfig(state).oneSignalLanguageApps,
  ruleSet => isEnabledValue(evaluateRuleSet(ruleSet, evaluationContext(), null)),
);

/** Single-language editions may use the push service only where remote configuration says so. */
export const selectIsOneSignalAllowedForApp = (state: RootState): boolean =>
  isAppUniversal() || (!isIOS && selectIsOnForLanguageApp(state));

/** A failed start is not tried again. */
let start: 'pending' | 'ready' | 'failed' = 'pending';
/** While the service was off, nobody told it who signed in. */
let hasMissedSignIns = false;

/** Switches the push service on or off; gives whether messages can come. */
export const switchPushService =
  (isAllowed: boolean): AppThunk<boolean> =>
  dispatch => {
    if (!isAllowed) {
      switchOff();
      return false;
    }
    if (start === 'pending') start = tryStart();
    if (start === 'failed') return false;

    // Tags are written only to a service that counts as started.
    dispatch(uiActions.setIsOneSignalInitialized(true));
    setOneSignalActiveForLanguageApp(true);
    const uid = getAuthUserID();
    if (hasMissedSignIns) {
      hasMissedSignIns = false;
      if (uid) pushService.login(uid);
      else pushService.logout();
    }
    writeOneSignalAppIdTag();
    flushPendingAcquisitionSourceTag();
    syncCrmHoldoutTag(uid);
    return true;
  };

function tryStart(): 'ready' | 'failed' {
  try {
    pushService.initialize();
    return 'ready';
  } catch (error) {
    BugTracker.notify(error);
    return 'failed';
  }
}

function switchOff(): void {
  hasMissedSignIns = true;
  if (start === 'ready' && isOneSignalEnabled()) {
    try {
      pushService.logout();
      writeOneSignalAppIdTag();
    } catch (error) {
      BugTracker.notify(error);
    }
  }
  setOneSignalActiveForLanguageApp(false);
}
