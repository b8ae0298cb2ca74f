import {addDaysToDateKey, type DateKey} from '@/lib/dateKeys';
import type {StreakSaver} from '@/lib/streakSaver';

/** Days of learning per earned streak saver. */
export const STREAK_SAVER_PERIOD_DAYS = 7;

/** Whoever already holds the maximum counts as earning one, too; the number then stays. */
export function hasEarnedStreakSaver(
  {earnedStreakSaver, realConsecutiveDays}: Omit<StreakSaver, 'appliedDates' | 'earnedDates'>,
  maximum: number,
): boolean {
  return (
    realConsecutiveDays >= STREAK_SAVER_PERIOD_DAYS * (earnedStreakSaver + 1) &&
    realConsecutiveDays % STREAK_SAVER_PERIOD_DAYS === 0 &&
    earnedStreakSaver <= maximum
  );
}

export function getNewStreakSaverEarned(held: number, maximum: number): number {
  return held < maximum ? held + 1 : maximum;
}

/** What was earned on a day or after it can't rescue the days before. */
export const saversHeldBefore = (
  day: DateKey,
  {earnedDates, earnedStreakSaver}: StreakSaver,
): number => earnedStreakSaver - earnedDates.filter(date => date >= day).length;

/** The day on which the next saver is earned if the learner learns every day until then. */
export function get7thDateStringBasedOnStreak(daysIntoCycle: number, dateKey: DateKey): DateKey {
  if (daysIntoCycle < 0) return dateKey;
  if (Number.isNaN(Date.parse(dateKey))) throw new Error('Invalid dateString');
  const given = typeof daysIntoCycle === 'number' ? daysIntoCycle : 0;
  const days = given > STREAK_SAVER_PERIOD_DAYS ? given % STREAK_SAVER_PERIOD_DAYS : given;
  return addDaysToDateKey(dateKey, STREAK_SAVER_PERIOD_DAYS - days);
}
