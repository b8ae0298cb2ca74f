import {openSettings} from 'react-native-permissions';

// Pages of the system settings that belong to this app.

export function openAppSettings(): Promise<void> {
  return openSettings('application');
}

export function openNotificationSettings(): Promise<void> {
  return openSettings('notifications');
}

/** Where the learner lets the app remind them at the exact minute. */
export function openAlarmSettings(): Promise<void> {
  return openSettings('alarms');
}
