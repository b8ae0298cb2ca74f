import {BugTracker} from '@/backend/errors/bugTracker';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {checkPermission} from '@/platform/system/permissions';

/** Fails when the system can't tell. */
export async function isPushPermissionGranted(): Promise<boolean> {
  return (await checkPermission('android.permission.POST_NOTIFICATIONS')) === 'granted';
}

let latestCheck = 0;

/** Tells analytics whether notifications may appear; of several checks at once the last one counts. */
export async function syncPushPermissionUserProperty(): Promise<void> {
  const check = ++latestCheck;
  try {
    const isGranted = await isPushPermissionGranted();
    if (check === latestCheck) updateUserProperties({is_push_notification_enabled: isGranted});
  } catch (error) {
    BugTracker.notify(error);
  }
}
