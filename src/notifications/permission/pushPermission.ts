import {BugTracker} from '@/backend/errors/bugTracker';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {registerForPushMessages} from '@/config/analytics/oneSignal';
import {ANDROID_API_LEVEL, isIOS} from '@/platform/platformConstant';
import {createKeyValue} from '@/platform/storage/keyValue';
import {canAskAgain, checkPermission} from '@/platform/system/permissions';
import {openNotificationSettings} from '@/platform/system/settingsPages';

export const POST_NOTIFICATIONS = 'android.permission.POST_NOTIFICATIONS';

/** Since Android 13 the system asks the learner, and stops asking after repeated refusals. */
export const hasAndroidPushDialog = !isIOS && ANDROID_API_LEVEL >= 33;

/** Fails when the system can't tell. */
export async function isPushPermissionGranted(): Promise<boolean> {
  return (await checkPermission(POST_NOTIFICATIONS)) === 'granted';
}

/** True after a refusal while the system would still show its question. */
export const canAndroidStillShowPushDialog = () => canAskAgain(POST_NOTIFICATIONS);

export const openPushNotificationSettings = openNotificationSettings;

// What Android does not tell is remembered here. It holds for the device, whoever learns on it.
const marks = createKeyValue('pushPermission');
const createMark = (key: string) => ({
  set: () => marks.set(key, 'yes'),
  isSet: () => marks.getString(key) !== undefined,
  clear: () => marks.delete(key),
});
const asked = createMark('androidAsked');
const blocked = createMark('androidBlocked');

export const markAndroidPushAsked = asked.set;
export const isAndroidPushAsked = asked.isSet;
export const markAndroidPushBlocked = blocked.set;
export const isAndroidPushBlocked = blocked.isSet;
export const clearAndroidPushBlocked = blocked.clear;

let latestCheck = 0;

/**
 * Tells analytics and the push service whether notifications may appear. Of several checks at once the last one
 * counts.
 */
export async function syncPushPermissionUserProperty(): Promise<void> {
  const check = ++latestCheck;
  try {
    const isGranted = await isPushPermissionGranted();
    if (check !== latestCheck) return;
    if (isGranted) {
      clearAndroidPushBlocked();
      registerForPushMessages();
    }
    updateUserProperties({is_push_notification_enabled: isGranted});
  } catch (error) {
    BugTracker.notify(error);
  }
}
