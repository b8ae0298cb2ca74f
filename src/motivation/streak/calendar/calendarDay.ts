import type {DateKey} from '@/lib/dateKeys';
import type {StreakSaver} from '@/lib/streakSaver';
import {
  get7thDateStringBasedOnStreak,
  STREAK_SAVER_PERIOD_DAYS,
} from '@/progress/streak/streakSavers';

export type CalendarFacts = {
  today: DateKey;
  hasLearnedToday: boolean;
  learnedDays: DateKey[];
  streakSaver: StreakSaver;
  /** The most savers that a learner can hold. */
  streakSaverMaxEarned: number;
};

export type DayMarks = {
  isLearned: boolean;
  /** A streak saver kept the streak alive. */
  isRescued: boolean;
  /** A streak saver was earned, or will be if the learner goes on every day. */
  hasSaverReward: boolean;
  isToday: boolean;
};

/** What the calendar has to say about a day. */
export function createDayMarks({
  today,
  hasLearnedToday,
  learnedDays,
  streakSaver: {appliedDates, earnedDates, earnedStreakSaver, realConsecutiveDays},
  streakSaverMaxEarned,
}: CalendarFacts): (day: DateKey) => DayMarks {
  const daysIntoCycle =
    (realConsecutiveDays % STREAK_SAVER_PERIOD_DAYS) + (hasLearnedToday ? 0 : 1);
  const nextReward =
    earnedStreakSaver < streakSaverMaxEarned && get7thDateStringBasedOnStreak(daysIntoCycle, today);
  return day => {
    const isRescued = appliedDates.includes(day);
    const hasSaverReward = day === nextReward || earnedDates.includes(day);
    return {
      isLearned: learnedDays.includes(day) && !isRescued,
      isRescued,
      hasSaverReward,
      isToday: day === today && !isRescued && !hasSaverReward,
    };
  };
}
