import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import {addDaysToDateKey, type DateKey, getTodayDateKey} from '@/lib/dateKeys';
import {isToday, isYesterday, toMilliseconds} from '@/lib/dates';
import type {StreakSaver} from '@/lib/streakSaver';
import {getNewStreakSaverEarned, hasEarnedStreakSaver} from '../streak/streakSavers';

export type StreakBefore = {
  currentStreak: number;
  longestStreak: number;
  /** Unix seconds, or milliseconds. */
  lastDayPlayed: number;
  daysPlayed: DateKey[];
  streakSaver: StreakSaver;
  mostSavers: number;
  isAppInChina: boolean;
  /** Milliseconds. */
  finishedAt: number;
  /** What the backend counts after this completion, when it has answered. */
  backendSavers?: number;
};

export type StreakUpdate = {
  /** This completion starts a new day of the streak. */
  isUpdateStreak: boolean;
  updatedCurrentStreak: number;
  updatedLongestStreak: number;
  /** Unix seconds. */
  updatedLastDayPlayed: number;
  updatedStreakRecords: DateKey[];
  updatedStreakSaver: StreakSaver;
  updatedEarnedStreakSaver: number;
  updatedRealConsecutiveDays: number;
  hasEarnedNewStreakSaver: boolean;
};

export function getNewStreak(
  currentStreak: number,
  lastDayPlayed: number,
  now = Date.now(),
): number {
  try {
    const goesOn = !!lastDayPlayed && (isYesterday(lastDayPlayed, now) || currentStreak === 0);
    return goesOn ? currentStreak + 1 : 1;
  } catch {
    return 1;
  }
}

const withOnce = (dates: DateKey[], date: DateKey) => [...new Set([...dates, date])];

/** In milliseconds; 0 for whoever has not learned yet. */
function lastTimePlayed({longestStreak, lastDayPlayed, daysPlayed}: StreakBefore): number {
  // A newcomer's last day is made up.
  if (longestStreak === 0) return 0;
  const lastTime = toMilliseconds(lastDayPlayed);
  if (lastTime <= Date.now() || isToday(lastTime)) return lastTime;
  // The clock was ahead. The days that have been count, not those that are still to come.
  const today = getTodayDateKey();
  const lastDay = daysPlayed
    .filter(day => day <= today)
    .sort()
    .at(-1);
  return lastDay ? new Date(`${lastDay}T12:00`).getTime() : 0;
}

/** The device's own view of the streak after a finished activity. */
export function updateStreak(before: StreakBefore): StreakUpdate {
  const {currentStreak, longestStreak, streakSaver, mostSavers, finishedAt} = before;
  const lastTime = lastTimePlayed(before);
  const today = getTodayDateKey(finishedAt);
  // The backend may have spent a saver on a missed yesterday.
  const wasRescued = streakSaver.appliedDates.includes(addDaysToDateKey(today, -1));
  const newStreak =
    wasRescued && currentStreak > 0
      ? currentStreak + 1
      : getNewStreak(currentStreak, lastTime, finishedAt);
  const isSameDay = isToday(lastTime, finishedAt);
  // Recorded after a later day: only the backend can tell what that does to the streak.
  const isLate = finishedAt < lastTime && !isSameDay;
  const isNewDay = !isLate && (!isSameDay || currentStreak === 0);

  const days = streakSaver.realConsecutiveDays + (isNewDay ? 1 : 0);
  const held = streakSaver.earnedStreakSaver;
  const hasEarned =
    isNewDay &&
    hasEarnedStreakSaver({earnedStreakSaver: held, realConsecutiveDays: days}, mostSavers);
  const savers = hasEarned ? getNewStreakSaverEarned(held, mostSavers) : held;

  return {
    isUpdateStreak: isNewDay,
    updatedCurrentStreak: isNewDay ? newStreak : currentStreak,
    updatedLongestStreak: isNewDay ? Math.max(newStreak, longestStreak) : longestStreak,
    updatedLastDayPlayed: Math.floor(Math.max(finishedAt, lastTime) / 1000),
    updatedStreakRecords: withOnce(before.daysPlayed, today),
    updatedStreakSaver: {
      appliedDates: streakSaver.appliedDates,
      earnedDates: hasEarned ? withOnce(streakSaver.earnedDates, today) : streakSaver.earnedDates,
      earnedStreakSaver: before.backendSavers ?? savers,
      realConsecutiveDays: days,
    },
    updatedEarnedStreakSaver: savers,
    updatedRealConsecutiveDays: days,
    hasEarnedNewStreakSaver: hasEarned,
  };
}

/** Also tells the backend, without waiting for it. */
export async function processUserStreakAtomically(before: StreakBefore): Promise<StreakUpdate> {
  const update = updateStreak(before);
  if (sdk && !before.isAppInChina) {
    const {updatedCurrentStreak, updatedLastDayPlayed} = update;
    const write = update.isUpdateStreak
      ? sdk.streak.batchUpdateStreakData({
          currentStreak: updatedCurrentStreak,
          dateLastPlayed: updatedLastDayPlayed,
          streakRecords: update.updatedStreakRecords,
          streakSaver: update.updatedStreakSaver,
          streakChallenge: {
            completedDate: null,
            counter: 0,
            isAccepted: false,
            isCompleted: false,
            isLostChallenge: false,
          },
          ...(updatedCurrentStreak > before.longestStreak && {longestStreak: updatedCurrentStreak}),
        })
      : sdk.streak.updateUserLastDayPlayed(updatedLastDayPlayed);
    write.catch(BugTracker.notify);
  }
  return update;
}
