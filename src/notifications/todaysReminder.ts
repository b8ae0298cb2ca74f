import {BugTracker} from '@/backend/errors/bugTracker';
import {cancelNotifications} from '@/platform/system/notifications';

/** One reminder a day; the month counts from 0. */
export const getReminderNotificationId = (date: Date): string =>
  `reminder_${date.getFullYear()}_${date.getMonth()}_${date.getDate()}`;

export async function cancelTodaysReminder(): Promise<void> {
  try {
    await cancelNotifications([getReminderNotificationId(new Date())]);
  } catch (error) {
    BugTracker.notify(error);
  }
}
