import type {ReminderSchedule} from '@/store/slices/reminder';

const WEEKS = 4;

/** One reminder a day; the month counts from 0. */
export const getReminderNotificationId = (date: Date): string =>
  `reminder_${date.getFullYear()}_${date.getMonth()}_${date.getDate()}`;

/**
 * Days from today to the next reminder on a weekday (both days 0 to 6). Today counts only while its
 * reminder is still ahead.
 */
export function calculateAddedDays(
  targetDay: number,
  today: number,
  reminderTimeToday: number,
  now: number,
): number {
  if (targetDay === today) return now >= reminderTimeToday ? 7 : 0;
  return (targetDay - today + 7) % 7;
}

/** The reminders of the next four weeks: each week's from Monday to Sunday, not by their dates. */
export function planReminderDates(
  {reminderTime, weekDays}: ReminderSchedule,
  now: Date,
  hasLearnedToday: boolean,
): Date[] {
  // A date made of its parts keeps the time of day when the clocks are changed.
  const reminderIn = (days: number) =>
    new Date(
      now.getFullYear(),
      now.getMonth(),
      now.getDate() + days,
      reminderTime.hour,
      reminderTime.minute,
    );
  const today = reminderIn(0).getTime();
  return Array.from({length: WEEKS}, (_, week) =>
    weekDays.flatMap(({isSelected}, position) => {
      // `Date` begins its weeks on Sunday.
      const weekday = (position + 1) % 7;
      const days = 7 * week + calculateAddedDays(weekday, now.getDay(), today, now.getTime());
      return isSelected && !(hasLearnedToday && days === 0) ? [reminderIn(days)] : [];
    }),
  ).flat();
}
