import type {Streaks, UserProfile} from '@/backend/sdk/wire';
import {addDaysToDateKey, type DateKey} from '@/lib/dateKeys';
import {DEFAULT_STREAK_SAVER} from '@/lib/streakSaver';

/** From what devices counted by themselves: their days may be fewer than the streak that they show. */
export function fromOlderStreak(older: Partial<UserProfile>): Streaks | null {
  const {currentStreak = 0, dateLastPlayed = 0, streakRecords = []} = older;
  if (currentStreak === 0 && streakRecords.length === 0) return null;
  const lastDay = [...streakRecords].sort().at(-1) ?? dayOf(dateLastPlayed);
  const days = Array.from({length: currentStreak}, (_, back) => addDaysToDateKey(lastDay, -back));
  return {
    currentStreak,
    longestStreak: Math.max(older.longestStreak ?? 0, currentStreak),
    dateLastPlayed,
    streakRecords: [...new Set([...streakRecords, ...days])].sort(),
    streakSaver: {...DEFAULT_STREAK_SAVER, ...older.streakSaver},
  };
}

function dayOf(seconds: number): DateKey {
  return new Date(seconds * 1000).toISOString().slice(0, 10);
}
