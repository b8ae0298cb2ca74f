import {addDaysToDateKey, type DateKey} from '@/lib/dateKeys';

/** The days of learning up to the last one, across days that a saver rescued but without them. */
export function countStreak(streakRecords: DateKey[], appliedDates: DateKey[]): number {
  const learned = new Set(streakRecords);
  const rescued = new Set(appliedDates);
  let day = [...learned, ...rescued].sort().at(-1);
  let streak = 0;
  while (day && (learned.has(day) || rescued.has(day))) {
    if (learned.has(day)) streak += 1;
    day = addDaysToDateKey(day, -1);
  }
  return streak;
}
