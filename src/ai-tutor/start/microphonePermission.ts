import {leaveAITutorMicPermissionCheckFailed} from '@/ai-tutor/reporting/breadcrumbs';
import {stringifyUnknown} from '@/lib/stringifyUnknown';
import {checkPermission, type PermissionStatus} from '@/platform/system/permissions';

export const MICROPHONE = 'android.permission.RECORD_AUDIO';

/** Looks without asking the learner. */
export async function checkMicrophonePermission(): Promise<PermissionStatus> {
  try {
    return await checkPermission(MICROPHONE);
  } catch (error) {
    const errorMessage = error instanceof Error ? error.message : stringifyUnknown(error);
    leaveAITutorMicPermissionCheckFailed({errorMessage});
    return 'unavailable';
  }
}

export const isMicrophonePermissionGranted = async (): Promise<boolean> =>
  (await checkMicrophonePermission()) === 'granted';
