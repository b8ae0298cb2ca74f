import {BugTracker} from '@/backend/errors/bugTracker';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {isIOS} from '@/platform/platformConstant';
import {checkPermission, requestPermission} from '@/platform/system/permissions';

const MICROPHONE = 'android.permission.RECORD_AUDIO';
const SPEECH_RECOGNITION = 'ios.permission.SPEECH_RECOGNITION';

export type MicrophonePermissionOutcome = {
  granted: boolean;
  /** Refused for good: only the system's settings can change it. */
  needsSettings: boolean;
};

const noteAccess = (isAllowed: boolean) =>
  updateUserProperties({microphone_access: isAllowed ? 'allowed' : 'denied'});

/**
 * Puts the system's question, if it is still open; an iPhone has a second one for speech. Gives
 * nothing when the system fails.
 */
export async function requestMicrophoneAndStoragePermissions(): Promise<boolean | undefined> {
  try {
    const answers = isIOS ? [await requestPermission(SPEECH_RECOGNITION)] : [];
    answers.push(await requestPermission(MICROPHONE));
    const isGranted = answers.every(answer => answer === 'granted');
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
    return {granted, needsSettings: status === 'blocked'};
  } catch (error) {
    BugTracker.notify(error);
    return {granted: false, needsSettings: false};
  }
}

export const requestMicrophoneAndStoragePermissionsAzure = async (): Promise<boolean> =>
  (await ensureAzureMicrophonePermission()).granted;
