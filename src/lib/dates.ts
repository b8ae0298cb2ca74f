import dayjs from 'dayjs';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import isoWeek from 'dayjs/plugin/isoWeek';

dayjs.extend(isoWeek);
dayjs.extend(customParseFormat);

/** The local date when the app was loaded; it stays the same while the app runs. */
export const currentDateYYYYMMDD = dayjs().format('YYYYMMDD');

const LARGEST_SECONDS = 10_000_000_000;

/** Time stamps come in seconds or milliseconds; the size tells which. */
export function toMilliseconds(timestamp: number): number {
  return timestamp < LARGEST_SECONDS ? timestamp * 1000 : timestamp;
}

export function isToday(timestamp: number | null | undefined, now = Date.now()): boolean {
  return !!timestamp && dayjs(toMilliseconds(timestamp)).isSame(dayjs(now), 'day');
}

export function isYesterday(timestamp: unknown, now = Date.now()): boolean {
  if (typeof timestamp !== 'number' || !Number.isFinite(timestamp)) {
    throw new Error('Invalid timestamp: must be a valid number');
  }
  return dayjs(toMilliseconds(timestamp)).isSame(dayjs(now).subtract(1, 'day'), 'day');
}

export function isYesterdayOrPast(dateText: string): boolean {
  if (!checkIfDateIsValid(dateText)) {
    console.error('Invalid date string format for isYesterdayOrPast. Expected `YYYY-MM-DD`.');
    return false;
  }
  return dayjs(dateText).isBefore(dayjs().startOf('day'));
}

/** True for calendar dates as the app stores them (YYYYMMDD) and with hyphens. */
export function checkIfDateIsValid(value: unknown): boolean {
  if (!value) return false;
  // Without the strict format 20240231 would pass as a day of March.
  if (typeof value === 'string' && /^\d{4}-?\d{2}-?\d{2}$/.test(value)) {
    return dayjs(value, ['YYYYMMDD', 'YYYY-MM-DD'], true).isValid();
  }
  return dayjs(value as dayjs.ConfigType).isValid();
}

/** The position in the weekly graph: Monday 0 to Sunday 6. */
export function getCurrentWeekDay(now = Date.now()): number {
  return dayjs(now).isoWeekday() - 1;
}

export function getCurrentWeekNumber(now = Date.now()): number {
  return dayjs(now).isoWeek();
}

/** The same local clock time `days` calendar days later. */
export function addDays(date: Date, days: number): Date {
  const later = new Date(date);
  later.setDate(later.getDate() + days);
  return later;
}
