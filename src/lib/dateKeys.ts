import dayjs from 'dayjs';

/** A calendar date of the learner, such as "2026-05-01": streaks and day counters go by it. */
export type DateKey = string;

const DAY_MS = 86_400_000;

export function getDeviceTimezone(): string {
  return Intl.DateTimeFormat().resolvedOptions().timeZone;
}

/** The calendar date of an instant (milliseconds since 1970) in a zone such as "Asia/Bangkok". */
export function toLocalDateKeyUTC(instant: number, timezone: string): DateKey {
  const parts = new Intl.DateTimeFormat('en-US', {
    timeZone: timezone,
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
  }).formatToParts(instant);
  const part = (type: string) => parts.find(candidate => candidate.type === type)?.value;
  return `${part('year')}-${part('month')}-${part('day')}`;
}

/** The date of an instant (milliseconds since 1970) where the learner is. */
export function getTodayDateKey(instant = Date.now()): DateKey {
  return dayjs(instant).format('YYYY-MM-DD');
}

/** Tests the form only; "2026-02-30" passes. */
export function isValidDateKey(value: unknown): value is DateKey {
  return typeof value === 'string' && /^\d{4}-\d{2}-\d{2}$/.test(value);
}

/** Counts in calendar days, so no change of the clocks can shift the result. */
export function addDaysToDateKey(dateKey: DateKey, days: number): DateKey {
  return new Date(Date.parse(dateKey) + days * DAY_MS).toISOString().slice(0, 10);
}

/** How many days the second date lies after the first. */
export function daysBetweenDateKeys(from: DateKey, to: DateKey): number {
  return (Date.parse(to) - Date.parse(from)) / DAY_MS;
}
