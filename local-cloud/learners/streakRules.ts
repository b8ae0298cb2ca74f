import type {Streaks} from '@/backend/sdk/wire';
import {
  addDaysToDateKey,
  type DateKey,
  daysBetweenDateKeys,
  toLocalDateKeyUTC,
} from '@/lib/dateKeys';
import {DEFAULT_STREAK_SAVER, type StreakSaver} from '@/lib/streakSaver';
import {getNewStreakSaverEarned, hasEarnedStreakSaver} from '@/progress/streak/streakSavers';

/** Where each day begins first. */
const EARLIEST_TIMEZONE = 'Pacific/Kiritimati';

export const NO_STREAK: Streaks = {
  currentStreak: 0,
  longestStreak: 0,
  dateLastPlayed: 0,
  streakRecords: [],
  streakSaver: DEFAULT_STREAK_SAVER,
};

/** A seeded learner may have a part of it only. */
export function readStreaks(stored: Partial<Streaks>): Streaks {
  return {
    ...NO_STREAK,
    ...stored,
    streakSaver: {...DEFAULT_STREAK_SAVER, ...stored.streakSaver},
  };
}

/**
 * Spends savers for the days missed before today, or ends the streak when there are too few: a
 * saver is never spent on a streak that it can't keep.
 */
export function bringUpToDate(
  streaks: Streaks,
  today: DateKey,
): {streaks: Streaks; lostStreak: number | null} {
  const last = lastCoveredDay(streaks, today);
  const missed = last ? daysBetweenDateKeys(last, today) - 1 : 0;
  if (!last || missed <= 0 || streaks.currentStreak === 0) return {streaks, lostStreak: null};
  const {streakSaver, currentStreak} = streaks;
  if (streakSaver.earnedStreakSaver < missed) {
    return {streaks: {...streaks, currentStreak: 0}, lostStreak: currentStreak};
  }
  const rescued = Array.from({length: missed}, (_, index) => addDaysToDateKey(last, index + 1));
  return {
    streaks: {
      ...streaks,
      streakSaver: {
        ...streakSaver,
        appliedDates: [...streakSaver.appliedDates, ...rescued],
        earnedStreakSaver: streakSaver.earnedStreakSaver - missed,
      },
    },
    lostStreak: null,
  };
}

/**
 * Counts a day of learning. It may arrive late, after days of learning without a network: the
 * streak always follows from the days, so the order of arrival does not matter.
 */
export function recordDay(
  before: Streaks,
  day: {dateKey: DateKey; finishedAt: number},
  maximumSavers: number,
): {streaks: Streaks; isNewDay: boolean; didEarnStreakSaver: boolean} {
  const dateLastPlayed = Math.max(before.dateLastPlayed, Math.floor(day.finishedAt / 1000));
  if (before.streakRecords.includes(day.dateKey)) {
    const streaks = {...before, dateLastPlayed};
    return {streaks, isNewDay: false, didEarnStreakSaver: false};
  }
  const {streaks} = bringUpToDate(before, day.dateKey);
  const wasRescued = streaks.streakSaver.appliedDates.includes(day.dateKey);
  const appliedDates = streaks.streakSaver.appliedDates.filter(date => date !== day.dateKey);
  const streakRecords = [...streaks.streakRecords, day.dateKey].sort();
  const currentStreak = countStreak(streakRecords, appliedDates, day.dateKey);

  const held = streaks.streakSaver.earnedStreakSaver + (wasRescued ? 1 : 0);
  const realConsecutiveDays = streaks.streakSaver.realConsecutiveDays + 1;
  const didEarnStreakSaver = hasEarnedStreakSaver(
    {earnedStreakSaver: held, realConsecutiveDays},
    maximumSavers,
  );
  return {
    isNewDay: true,
    didEarnStreakSaver,
    streaks: {
      ...streaks,
      currentStreak,
      longestStreak: Math.max(streaks.longestStreak, currentStreak),
      dateLastPlayed,
      streakRecords,
      streakSaver: {
        appliedDates,
        realConsecutiveDays,
        earnedStreakSaver: didEarnStreakSaver ? getNewStreakSaverEarned(held, maximumSavers) : held,
        earnedDates: didEarnStreakSaver
          ? [...streaks.streakSaver.earnedDates, day.dateKey]
          : streaks.streakSaver.earnedDates,
      },
    },
  };
}

/** The days of learning up to the last one, across days that a saver rescued but without them. */
function countStreak(streakRecords: DateKey[], appliedDates: DateKey[], today: DateKey): number {
  const learned = new Set(streakRecords);
  const rescued = new Set(appliedDates);
  let day = lastCoveredDay({streakRecords, streakSaver: {appliedDates}}, today);
  let streak = 0;
  while (day && (learned.has(day) || rescued.has(day))) {
    if (learned.has(day)) streak += 1;
    day = addDaysToDateKey(day, -1);
  }
  return streak;
}

/** A device whose clock was ahead may have sent days that are still to come. */
function lastCoveredDay(
  days: {streakRecords: DateKey[]; streakSaver: Pick<StreakSaver, 'appliedDates'>},
  today: DateKey,
): DateKey | undefined {
  const latest = toLocalDateKeyUTC(Date.now(), EARLIEST_TIMEZONE);
  return [...days.streakRecords, ...days.streakSaver.appliedDates]
    .filter(day => day <= today || day <= latest)
    .sort()
    .at(-1);
}
