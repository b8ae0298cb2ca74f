import {inspect} from '../browser/inspect.web';
import {remember, remembered} from '../browser/standIns.web';
import type {LocalNotification, NotificationChannel} from '../types';

export type {LocalNotification, NotificationChannel};

// A page cannot show anything once it is closed. What would appear is kept as a list, which
// `vantuDevice.notifications` shows.

function all(): LocalNotification[] {
  return remembered('notifications', []);
}

export async function createChannel(_channel: NotificationChannel): Promise<void> {}

export async function scheduleNotification(notification: LocalNotification): Promise<void> {
  const others = all().filter(({id}) => id !== notification.id);
  remember('notifications', [...others, notification]);
}

export async function pendingNotifications(): Promise<{id: string; timestamp: number}[]> {
  return all().filter(isPending);
}

export async function cancelNotifications(ids: readonly string[]): Promise<void> {
  remember(
    'notifications',
    all().filter(notification => !isPending(notification) || !ids.includes(notification.id)),
  );
}

export async function removeDisplayedNotifications(): Promise<void> {
  remember('notifications', all().filter(isPending));
}

export async function checkAlarmsAndReminderPermission(): Promise<boolean> {
  return remembered('exactAlarmsAllowed', true);
}

/** What the learner chooses in the system settings. */
export function allowExactAlarms(isAllowed: boolean): void {
  remember('exactAlarmsAllowed', isAllowed);
}

function isPending({timestamp}: LocalNotification): boolean {
  return timestamp > Date.now();
}

inspect({
  allowExactAlarms,
  get notifications() {
    return all().map(notification => ({
      ...notification,
      at: new Date(notification.timestamp).toLocaleString(),
      isDisplayed: !isPending(notification),
    }));
  },
});
