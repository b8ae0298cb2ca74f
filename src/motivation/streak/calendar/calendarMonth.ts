import {addDaysToDateKey, type DateKey} from '@/lib/dateKeys';

/** A month such as "2026-05". Like date keys, months can be compared as texts. */
export type MonthKey = string;

export const monthOf = (day: DateKey): MonthKey => day.slice(0, 7);

export function addMonths(month: MonthKey, count: number): MonthKey {
  const [year = 0, number = 0] = month.split('-').map(Number);
  return new Date(Date.UTC(year, number - 1 + count)).toISOString().slice(0, 7);
}

/** The month's days in weeks from Monday to Sunday, filled up with days of its neighbours. */
export function getWeeksOfMonth(month: MonthKey): DateKey[][] {
  const first = `${month}-01`;
  const daysSinceMonday = (new Date(first).getUTCDay() + 6) % 7;
  const weeks: DateKey[][] = [];
  let monday = addDaysToDateKey(first, -daysSinceMonday);
  while (monday < `${addMonths(month, 1)}-01`) {
    const start = monday;
    weeks.push(Array.from({length: 7}, (_, index) => addDaysToDateKey(start, index)));
    monday = addDaysToDateKey(monday, 7);
  }
  return weeks;
}
