import {askAsSystem} from '../browser/standIns.web';
import {allowExactAlarms} from './notifications.web';
import {allowNotifications} from './permissions.web';

// The browser has no settings for apps, so a dialog stands in for each page.

export async function openAppSettings(): Promise<void> {
  void askAsSystem(
    'System settings',
    'The page needs a microphone, and your browser has to allow it: look beside the address.',
    ['OK'],
  );
}

export async function openNotificationSettings(): Promise<void> {
  void askAsSystem('System settings', 'Notifications of Vantu', ['Block', 'Allow']).then(answer =>
    allowNotifications(answer === 1),
  );
}

export async function openAlarmSettings(): Promise<void> {
  void askAsSystem('System settings', 'Alarms and reminders of Vantu', ['Block', 'Allow']).then(
    answer => allowExactAlarms(answer === 1),
  );
}
