import type {Streaks} from '@/backend/sdk/wire';
import {
  addDaysToDateKey,
  type DateKey,
  daysBetweenDateKeys,
  toLocalDateKeyUTC,
} from '@/lib/dateKeys';
import {DEFAULT_STREAK_SAVER} from '@/lib/streakSaver';
import {countStreak} from '@/progress/streak/countStreak';
import {
  getNewStreakSaverEarned,
  hasEarnedStreakSaver,
  STREAK_SAVER_PERIOD_DAYS,
  saversHeldBefore,
} from '@/progress/streak/streakSavers';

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
  if (saversHeldBefore(today, streakSaver) < missed) {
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
 * Counts a day of learning. It may arrive late, after days of learning without a network: it is judged
 * from the days before it, and those after it anew, so that the order of arrival does not matter.
 * @param checkedOn the days for which the streak was brought up to date
 */
export function recordDay(
  before: Streaks,
  day: {dateKey: DateKey; finishedAt: number},
  maximumSavers: number,
  checkedOn: DateKey[] = [],
): {streaks: Streaks; isNewDay: boolean; didEarnStreakSaver: boolean} {
  const dateLastPlayed = Math.max(before.dateLastPlayed, Math.floor(day.finishedAt / 1000));
  if (before.streakRecords.includes(day.dateKey)) {
    const streaks = {...before, dateLastPlayed};
    return {streaks, isNewDay: false, didEarnStreakSaver: false};
  }
  const streakRecords = [...before.streakRecords, day.dateKey].sort();
  const isLater = (date: DateKey) => date > day.dateKey && !isStillToCome(date);
  const later = [...streakRecords, ...checkedOn].filter(isLater).sort();
  let streaks = rewind(before, day.dateKey, streakRecords.filter(isLater));
  for (const date of new Set([day.dateKey, ...later])) {
    streaks = bringUpToDate(streaks, date).streaks;
    if (streakRecords.includes(date)) streaks = learnOn(streaks, date, maximumSavers);
  }
  return {
    isNewDay: true,
    didEarnStreakSaver:
      streaks.streakSaver.earnedDates.length > before.streakSaver.earnedDates.length,
    streaks: {...streaks, dateLastPlayed, streakRecords},
  };
}

/** The streak as it was before a day: without the days learned since, and what they earned and cost. */
function rewind(streaks: Streaks, dateKey: DateKey, learnedSince: DateKey[]): Streaks {
  const {streakSaver} = streaks;
  const streakRecords = streaks.streakRecords.filter(date => date < dateKey);
  const appliedDates = streakSaver.appliedDates.filter(date => date < dateKey);
  const spent = streakSaver.appliedDates.length - appliedDates.length;
  const realConsecutiveDays = streakSaver.realConsecutiveDays - learnedSince.length;
  const earnedSince = learnedSince.filter(
    (date, index) =>
      (realConsecutiveDays + index + 1) % STREAK_SAVER_PERIOD_DAYS === 0 &&
      streakSaver.earnedDates.includes(date),
  );
  return {
    ...streaks,
    currentStreak: countStreak(streakRecords, appliedDates),
    streakRecords,
    streakSaver: {
      appliedDates,
      earnedDates: streakSaver.earnedDates.filter(date => !earnedSince.includes(date)),
      earnedStreakSaver: streakSaver.earnedStreakSaver + spent - earnedSince.length,
      realConsecutiveDays,
    },
  };
}

function learnOn(streaks: Streaks, dateKey: DateKey, maximumSavers: number): Streaks {
  const {earnedDates, earnedStreakSaver: held} = streaks.streakSaver;
  const currentStreak = streaks.currentStreak + 1;
  const streakSaver = {
    ...streaks.streakSaver,
    realConsecutiveDays: streaks.streakSaver.realConsecutiveDays + 1,
  };
  if (hasEarnedStreakSaver(streakSaver, maximumSavers)) {
    streakSaver.earnedStreakSaver = getNewStreakSaverEarned(held, maximumSavers);
    streakSaver.earnedDates = [...earnedDates, dateKey];
  }
  return {
    ...streaks,
    currentStreak,
    longestStreak: Math.max(streaks.longestStreak, currentStreak),
    streakRecords: [...streaks.streakRecords, dateKey],
    streakSaver,
  };
}

/** A device whose clock was ahead may have sent such days. */
const isStillToCome = (date: DateKey): boolean =>
  date > toLocalDateKeyUTC(Date.now(), EARLIEST_TIMEZONE);

function lastCoveredDay({streakRecords, streakSaver}: Streaks, today: DateKey) {
  return [...streakRecords, ...streakSaver.appliedDates]
    .filter(date => date <= today || !isStillToCome(date))
    .sort()
    .at(-1);
}
