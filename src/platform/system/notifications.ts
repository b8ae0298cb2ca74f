import {once} from '@/lib/once';
import type {LocalNotification, NotificationChannel} from '../types';

export type {LocalNotification, NotificationChannel};

const load = once(async () => {
  const notifications = await import('expo-notifications');
  // Without this, nothing appears while the app is open.
  notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: false,
    }),
  });
  return notifications;
});

/** Reminders of a channel can be silenced together in the system settings. */
export async function createChannel({id, name}: NotificationChannel): Promise<void> {
  const {AndroidImportance, setNotificationChannelAsync} = await load();
  await setNotificationChannelAsync(id, {
    name,
    importance: AndroidImportance.HIGH,
    enableVibrate: true,
  });
}

/** Appears at its time, also while the app is closed. One with the same id is replaced. */
export async function scheduleNotification(notification: LocalNotification): Promise<void> {
  const {id, title, body, channelId, timestamp} = notification;
  const {SchedulableTriggerInputTypes, scheduleNotificationAsync} = await load();
  await scheduleNotificationAsync({
    identifier: id,
    content: {title, body, sound: true},
    trigger: {type: SchedulableTriggerInputTypes.DATE, date: timestamp, channelId},
  });
}

/** Those that have not appeared yet. */
export async function pendingNotifications(): Promise<{id: string; timestamp: number}[]> {
  const {getAllScheduledNotificationsAsync} = await load();
  return (await getAllScheduledNotificationsAsync()).map(({identifier, trigger}) => ({
    id: identifier,
    timestamp: trigger && 'value' in trigger ? Number(trigger.value) : 0,
  }));
}

export async function cancelNotifications(ids: readonly string[]): Promise<void> {
  const {cancelScheduledNotificationAsync} = await load();
  await Promise.all(ids.map(id => cancelScheduledNotificationAsync(id)));
}

/** Clears the app's notifications from the system's list. */
export async function removeDisplayedNotifications(): Promise<void> {
  const {dismissAllNotificationsAsync} = await load();
  await dismissAllNotificationsAsync();
}

/** Whether reminders come at the exact minute; otherwise the system may delay them. */
export async function checkAlarmsAndReminderPermission(): Promise<boolean> {
  const {canScheduleExactAlarms} = await import('react-native-permissions');
  return canScheduleExactAlarms().catch(() => false);
}
