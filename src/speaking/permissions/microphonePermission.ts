import {BugTracker} from '@/backend/errors/bugTracker';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {checkPermission, requestPermission} from '@/platform/system/permissions';

const MICROPHONE = 'android.permission.RECORD_AUDIO';

export type MicrophonePermissionOutcome = {
  granted: boolean;
  /** Refused for good, or there is no microphone: the learner has to do something about it. */
  needsSettings: boolean;
};

const noteAccess = (isAllowed: boolean) =>
  updateUserProperties({microphone_access: isAllowed ? 'allowed' : 'denied'});

/** Puts the system's question, if it is still open. Gives nothing when the system fails. */
export async function requestMicrophoneAndStoragePermissions(): Promise<boolean | undefined> {
  try {
    const isGranted = (await requestPermission(MICROPHONE)) === 'granted';
    noteAccess(isGranted);
    return isGranted;
  } catch (error) {
    BugTracker.notify(error);
  }
}

/** Looks first, and asks only when nothing is decided. */
export async function ensureAzureMicrophonePermission(): Promise<MicrophonePermissionOutcome> {
  try {
    const known = await checkPermission(MICROPHONE);
    const status = known === 'denied' ? await requestPermission(MICROPHONE) : known;
    const granted = status === 'granted';
    noteAccess(granted);
    return {granted, needsSettings: !granted && status !== 'denied'};
  } catch (error) {
    BugTracker.notify(error);
    return {granted: false, needsSettings: false};
  }
}

export const requestMicrophoneAndStoragePermissionsAzure = async (): Promise<boolean> =>
  (await ensureAzureMicrophonePermission()).granted;
