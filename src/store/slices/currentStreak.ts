import {createReducer} from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import {
  clearUserData,
  clearUserProfile,
  type LanguageStats,
  type LessonCompletion,
  languageStatsUpdated,
  updatedUserData,
} from '../learnerActions';
import type {RootState} from '../rootReducer';
import type {StreakSaverState} from './streakSaver';

/** What the backend's streak service last said. Readers take these values before the app's own. */
export type BackendStreaks = {
  currentStreak?: number;
  longestStreak?: number;
  dateLastPlayed?: number;
  streakRecords?: string[];
  streakSaver?: Partial<StreakSaverState>;
  [field: string]: unknown;
};

type CurrentStreakState = {
  currentStreak: number;
  currentStreakStartDate: null;
  /** Unix seconds. */
  dateLastPlayed: number;
  longestStreak: number;
  /** Date keys of the days played. */
  streakRecords: string[];
  streaks?: BackendStreaks;
};

export const createDefaultCurrentStreak = (): CurrentStreakState => ({
  currentStreak: 0,
  currentStreakStartDate: null,
  dateLastPlayed: dayjs().subtract(1, 'day').unix(),
  longestStreak: 0,
  streakRecords: [],
});

export const CURRENT_STREAK_INITIAL_STATE = createDefaultCurrentStreak();

function takeStreakFacts(
  state: CurrentStreakState,
  {payload}: {payload: LessonCompletion | LanguageStats},
) {
  for (const field of ['currentStreak', 'longestStreak', 'dateLastPlayed'] as const) {
    const value = payload?.[field];
    if (typeof value === 'number') {
      state[field] = value;
    }
  }
  if (Array.isArray(payload?.streakRecords)) {
    state.streakRecords = [...payload.streakRecords];
  }
  if (payload?.streaks && typeof payload.streaks === 'object') {
    state.streaks = payload.streaks;
  }
}

export const currentStreakReducer = createReducer(CURRENT_STREAK_INITIAL_STATE, on => {
  on.addCase(updatedUserData, takeStreakFacts);
  on.addCase(languageStatsUpdated, takeStreakFacts);
  on.addCase(clearUserData, createDefaultCurrentStreak);
  on.addCase(clearUserProfile, createDefaultCurrentStreak);
});

export const currentStreakSelectors = {
  selectCurrentStreakValue: (state: RootState) => state.currentStreak.currentStreak,
  selectRecordedLongestStreak: (state: RootState) => state.currentStreak.longestStreak,
  selectDateLastPlayedValue: (state: RootState) => state.currentStreak.dateLastPlayed,
  selectStreakRecordsValue: (state: RootState) => state.currentStreak.streakRecords,
  selectNewCurrentStreakValue: (state: RootState) => state.currentStreak.streaks?.currentStreak,
  selectNewRecordedLongestStreak: (state: RootState) => state.currentStreak.streaks?.longestStreak,
  selectNewDateLastPlayedValue: (state: RootState) => state.currentStreak.streaks?.dateLastPlayed,
  selectNewStreakRecords: (state: RootState) => state.currentStreak.streaks?.streakRecords,
  selectNewStreakSaver: (state: RootState) => state.currentStreak.streaks?.streakSaver,
};
