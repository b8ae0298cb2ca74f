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
import {type PushAskMark, takePushAskSource} from './pushAskMarks';
import {
  logAndroidPushAlreadyAllowed,
  logAndroidPushAskResult,
  logIOSPushAskResult,
  readAndroidPushAskBefore,
  readIOSPushAskBefore,
} from './pushAskReadings';
import {
  hasAndroidPushDialog,
  markAndroidPushAsked,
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

function ask(mark: PushAskMark | null): Promise<PermissionStatus> {
  return isIOS ? askIOS(mark) : askAndroid(mark);
}

async function askIOS(mark: PushAskMark | null): Promise<PermissionStatus> {
  await untilActive();
  const before = await readIOSPushAskBefore(mark);
  const status = await requestPermission(POST_NOTIFICATIONS);
  logIOSPushAskResult(before, status === 'granted');
  return status;
}

async function askAndroid(mark: PushAskMark | null): Promise<PermissionStatus> {
  const statusBefore = await checkPermission(POST_NOTIFICATIONS);
  if (statusBefore === 'granted') {
    logAndroidPushAlreadyAllowed(mark);
    return statusBefore;
  }
  await untilActive();
  const before = await readAndroidPushAskBefore(mark);
  const startedAt = Date.now();
  const status = await requestPermission(POST_NOTIFICATIONS);
  const requestDurationMs = Date.now() - startedAt;
  if (hasAndroidPushDialog) markAndroidPushAsked();
  await logAndroidPushAskResult(before, {status, requestDurationMs});
  return status;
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
