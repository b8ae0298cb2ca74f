import {addDaysToDateKey, type DateKey} from '@/lib/dateKeys';
import type {StreakSaverState} from '@/store/slices/streakSaver';

/** Days of learning for each streak saver. */
export const STREAK_SAVER_PERIOD_DAYS = 7;

/** Call it with the days after today's has been counted. */
export function hasEarnedStreakSaver(
  {
    earnedStreakSaver,
    realConsecutiveDays,
  }: Pick<StreakSaverState, 'earnedStreakSaver' | 'realConsecutiveDays'>,
  mostHeld: number,
): boolean {
  return (
    realConsecutiveDays >= STREAK_SAVER_PERIOD_DAYS * (earnedStreakSaver + 1) &&
    realConsecutiveDays % STREAK_SAVER_PERIOD_DAYS === 0 &&
    earnedStreakSaver <= mostHeld
  );
}

export function getNewStreakSaverEarned(held: number, mostHeld: number): number {
  return held < mostHeld ? held + 1 : mostHeld;
}

/** The day on which the learner earns the next saver by learning every day until then. */
export function get7thDateStringBasedOnStreak(
  daysIntoCycle: number | undefined,
  dateKey: DateKey,
): DateKey {
  const days = typeof daysIntoCycle === 'number' ? daysIntoCycle : 0;
  if (days < 0) return dateKey;
  if (Number.isNaN(Date.parse(dateKey))) throw new Error('Invalid dateString');
  const day = days > STREAK_SAVER_PERIOD_DAYS ? days % STREAK_SAVER_PERIOD_DAYS : days;
  return addDaysToDateKey(dateKey, STREAK_SAVER_PERIOD_DAYS - day);
}
