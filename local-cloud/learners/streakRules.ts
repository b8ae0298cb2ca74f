import type {Streaks} from '@/backend/sdk/wire';
import {
  addDaysToDateKey,
  type DateKey,
  daysBetweenDateKeys,
  toLocalDateKeyUTC,
} from '@/lib/dateKeys';
import {DEFAULT_STREAK_SAVER, isStreakSaved} from '@/lib/streakSaver';
import {countStreak} from '@/progress/streak/countStreak';
import {
  getNewStreakSaverEarned,
  hasEarnedStreakSaver,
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
  if (!isStreakSaved(missed, saversHeldBefore(today, streakSaver))) {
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
 * Counts a day of learning. It may arrive late, after days of learning without a network: then the streak
 * becomes what it would be had the day arrived in time, so that the order of arrival does not matter.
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
  const isLate = [...before.streakRecords, ...checkedOn].some(date => date > day.dateKey);
  const streaks = isLate
    ? correct(
        before,
        replay(before.streakRecords, checkedOn, maximumSavers),
        replay(streakRecords, checkedOn, maximumSavers),
        streakRecords,
      )
    : learnOn(bringUpToDate(before, day.dateKey).streaks, day.dateKey, maximumSavers);
  return {
    isNewDay: true,
    didEarnStreakSaver:
      streaks.streakSaver.earnedDates.length > before.streakSaver.earnedDates.length,
    streaks: {...streaks, dateLastPlayed, streakRecords},
  };
}

/** The streak as it follows from its days alone. */
function replay(streakRecords: DateKey[], checkedOn: DateKey[], maximumSavers: number): Streaks {
  const days = [...streakRecords, ...checkedOn].filter(date => !isStillToCome(date)).sort();
  let streaks = NO_STREAK;
  for (const date of new Set(days)) {
    streaks = bringUpToDate(streaks, date).streaks;
    if (streakRecords.includes(date)) streaks = learnOn(streaks, date, maximumSavers);
  }
  return streaks;
}

/**
 * Changes in the known streak what a late day changes in the replayed one. The known one may have more, such
 * as the savers of milestones and days that these rescued, and a day more never takes any of it.
 */
function correct(
  known: Streaks,
  without: Streaks,
  withDay: Streaks,
  streakRecords: DateKey[],
): Streaks {
  const correctDates = (field: 'appliedDates' | 'earnedDates') => {
    const [old, next] = [without.streakSaver[field], withDay.streakSaver[field]];
    const kept = known.streakSaver[field].filter(
      date => next.includes(date) || !old.includes(date),
    );
    return [...new Set([...kept, ...next.filter(date => !old.includes(date))])].sort();
  };
  const appliedDates = correctDates('appliedDates').filter(date => !streakRecords.includes(date));
  const goesOn = Math.max(known.currentStreak, withDay.currentStreak);
  const currentStreak = goesOn && Math.max(goesOn, countStreak(streakRecords, appliedDates));
  const saversEverHeld = ({streakSaver}: Streaks) =>
    streakSaver.earnedStreakSaver + streakSaver.appliedDates.length;
  const earnedMore = saversEverHeld(withDay) - saversEverHeld(without);
  return {
    ...known,
    currentStreak,
    longestStreak: Math.max(known.longestStreak, withDay.longestStreak, currentStreak),
    streakSaver: {
      appliedDates,
      earnedDates: correctDates('earnedDates'),
      earnedStreakSaver: Math.max(0, saversEverHeld(known) + earnedMore - appliedDates.length),
      realConsecutiveDays: known.streakSaver.realConsecutiveDays + 1,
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
