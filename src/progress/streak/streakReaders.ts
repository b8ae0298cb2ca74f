import {createSelector} from '@reduxjs/toolkit';
import {useEffect} from 'react';
import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import type {DateKey} from '@/lib/dateKeys';
import {useTodayDateKey} from '@/lib/useTodayDateKey';
import {useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import type {StreakSaverState} from '@/store/slices/streakSaver';

// The backend's record comes first. The device's own values, which are older, stand in field by field.

export function selectCurrentStreak({currentStreak}: RootState): number {
  return currentStreak.streaks?.currentStreak ?? currentStreak.currentStreak;
}

/** The longest streak by the backend's record alone. */
export function selectNewLongestStreak({currentStreak: {streaks}}: RootState): number {
  return Math.max(streaks?.currentStreak ?? 0, streaks?.longestStreak ?? 0);
}

export function selectLongestStreak(state: RootState): number {
  const {currentStreak, longestStreak} = state.currentStreak;
  return selectNewLongestStreak(state) || Math.max(currentStreak, longestStreak);
}

/** Seconds or milliseconds. */
export function selectLastDayPlayed({currentStreak}: RootState): number {
  return currentStreak.streaks?.dateLastPlayed ?? currentStreak.dateLastPlayed;
}

export function selectStreakRecords({currentStreak}: RootState): DateKey[] {
  return currentStreak.streaks?.streakRecords ?? currentStreak.streakRecords;
}

export const selectStreakSaver = createSelector(
  [
    (state: RootState) => state.currentStreak.streaks?.streakSaver,
    (state: RootState) => state.streakSaver,
  ],
  // A finished lesson brings the counters alone; the device keeps the dates until the next reading.
  (known, own): StreakSaverState =>
    known
      ? {
          appliedDates: known.appliedDates ?? own.appliedDates,
          earnedDates: known.earnedDates ?? own.earnedDates,
          earnedStreakSaver: known.earnedStreakSaver ?? own.earnedStreakSaver,
          realConsecutiveDays: known.realConsecutiveDays ?? own.realConsecutiveDays,
        }
      : own,
);

/** Without any records the flag of older versions decides. */
export function hasLearnedOn(today: DateKey, records: DateKey[], legacyFlag: boolean): boolean {
  return records.length > 0 ? records.includes(today) : legacyFlag;
}

export const useCurrentStreak = () => useAppSelector(selectCurrentStreak);
export const useLongestStreak = () => useAppSelector(selectLongestStreak);
export const useStreakRecords = () => useAppSelector(selectStreakRecords);
export const useStreakSaver = () => useAppSelector(selectStreakSaver);

export function useHasUserLearnedToday(): boolean {
  const records = useStreakRecords();
  const legacyFlag = useAppSelector(state => !!state.userPreference.hasUserLearnedToday);
  const hasLearned = hasLearnedOn(useTodayDateKey(), records, legacyFlag);
  useEffect(() => {
    leaveBreadcrumb(
      'Streak state: learned today derived',
      {
        computedHasUserLearnedToday: hasLearned,
        legacyHasUserLearnedToday: legacyFlag,
        streakRecordsCount: records.length,
      },
      'state',
    );
  }, [hasLearned, legacyFlag, records]);
  return hasLearned;
}
