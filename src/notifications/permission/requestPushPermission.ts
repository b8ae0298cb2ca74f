import {BugTracker} from '@/backend/errors/bugTracker';
import {addAppStateListener, currentAppState} from '@/platform/app/appState';
import {isIOS} from '@/platform/platformConstant';
import {
  checkPermission,
  type PermissionStatus,
  requestPermission,
} from '@/platform/system/permissions';
import type {AppDispatch} from '@/store/rootReducer';
import {updateIsNotificationPermissionAsked} from '@/store/slices/localSettings';
import {toggleScheduledNotificationsModal} from '../schedule/reminderThunks';
import {
  classifyAndroidPushResult,
  isAndroidPushNowBlocked,
  type PushAskOutcome,
} from './androidPushOutcome';
import {logPushAskOsResult} from './pushAskEvents';
import {type PushAskMark, takePushAskSource} from './pushAskMarks';
import {
  canAndroidStillShowPushDialog,
  clearAndroidPushBlocked,
  hasAndroidPushDialog,
  isAndroidPushBlocked,
  markAndroidPushAsked,
  markAndroidPushBlocked,
  POST_NOTIFICATIONS,
  syncPushPermissionUserProperty,
} from './pushPermission';

/** The system shows no question over an app that is not in front. */
const LONGEST_WAIT_MS = 5000;

type PushPermissionRequest = {
  onGranted?: () => unknown;
  /** Without it the store does not hear of the answer. */
  dispatch?: AppDispatch;
  /** A refusal, too, counts as an answer. */
  isDenialRecorded?: boolean;
  /** A recorded refusal switches daily reminders off as well. */
  isSwitchedOffOnDenial?: boolean;
};

let running: Promise<PermissionStatus> | null = null;

/**
 * Asks the system for leave to show notifications, unless it is there already. Every question of
 * this kind comes from here. Whoever asks while the system's question is open shares its answer.
 * Without an answer, something has failed.
 */
export async function requestPushNotificationsPermission({
  onGranted,
  dispatch,
  isDenialRecorded = false,
  isSwitchedOffOnDenial = isDenialRecorded,
}: PushPermissionRequest = {}): Promise<PermissionStatus | undefined> {
  const mark = takePushAskSource();
  try {
    running ??= ask(mark).finally(() => {
      running = null;
    });
    const status = await running;
    if (status === 'granted') {
      dispatch?.(updateIsNotificationPermissionAsked(true));
      await onGranted?.();
    } else if (isDenialRecorded && dispatch) {
      if (isSwitchedOffOnDenial) dispatch(toggleScheduledNotificationsModal(false));
      dispatch(updateIsNotificationPermissionAsked(true));
    }
    return status;
  } catch (error) {
    BugTracker.notify(error);
  } finally {
    void syncPushPermissionUserProperty();
  }
}

async function ask(mark: PushAskMark | null): Promise<PermissionStatus> {
  const statusBefore = await checkPermission(POST_NOTIFICATIONS);
  if (statusBefore === 'granted') {
    if (mark && hasAndroidPushDialog) clearAndroidPushBlocked();
    if (mark) logPushAskOsResult(mark, {promptShown: false, result: 'allowed'});
    return statusBefore;
  }
  await untilActive();
  const canAskBefore = mark ? await guarded(canAndroidStillShowPushDialog) : undefined;
  const startedAt = Date.now();
  const status = await requestPermission(POST_NOTIFICATIONS);
  const requestDurationMs = Date.now() - startedAt;
  if (hasAndroidPushDialog) markAndroidPushAsked();

  if (mark && canAskBefore !== undefined) {
    const request = {status, statusBefore, canAskBefore, requestDurationMs};
    const outcome = await guarded(() => readOutcome(request));
    if (outcome) logPushAskOsResult(mark, outcome);
  }
  return status;
}

async function readOutcome({
  statusBefore,
  ...request
}: {
  status: PermissionStatus;
  statusBefore: PermissionStatus;
  canAskBefore: boolean;
  requestDurationMs: number;
}): Promise<PushAskOutcome> {
  if (!hasAndroidPushDialog) {
    // iPhones ask once. Older Android phones never do: there the system settings alone decide.
    const promptShown = isIOS && statusBefore === 'denied';
    return {promptShown, result: request.status === 'granted' ? 'allowed' : 'not_allowed'};
  }
  if (request.canAskBefore || request.status === 'granted') clearAndroidPushBlocked();
  const reading = {
    ...request,
    canAskAfter: await canAndroidStillShowPushDialog(),
    isKnownBlocked: isAndroidPushBlocked(),
  };
  if (isAndroidPushNowBlocked(reading)) markAndroidPushBlocked();
  return classifyAndroidPushResult(reading);
}

/** What only analytics need must not keep the learner from an answer. */
async function guarded<Value>(read: () => Promise<Value>): Promise<Value | undefined> {
  try {
    return await read();
  } catch (error) {
    BugTracker.notify(error);
  }
}

function untilActive(): Promise<void> {
  if (currentAppState() === 'active') return Promise.resolve();
  return new Promise(resolve => {
    const finish = () => {
      clearTimeout(timer);
      stopListening();
      resolve();
    };
    const timer = setTimeout(finish, LONGEST_WAIT_MS);
    const stopListening = addAppStateListener(state => {
      if (state === 'active') finish();
    });
  });
}
