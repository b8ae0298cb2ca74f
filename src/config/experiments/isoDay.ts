import {getTodayDateKey} from '@/lib/dateKeys';

/** "YYYY-MM-DD" in the device's calendar. */
export const toIsoDay = (date: Date): string => getTodayDateKey(date.getTime());

/** Noon of that day, which keeps its date when clocks are changed; null for no day of the calendar. */
export function parseIsoDay(text: string | null | undefined): Date | null {
  const match = /^(\d{4})-(\d{2})-(\d{2})$/.exec(text ?? '');
  if (!match) return null;
  const date = new Date(Number(match[1]), Number(match[2]) - 1, Number(match[3]), 12);
  return toIsoDay(date) === text ? date : null;
}

/** Noon of the day that many days later. */
export function addCalendarDays(date: Date, days: number): Date {
  return new Date(date.getFullYear(), date.getMonth(), date.getDate() + days, 12);
}
