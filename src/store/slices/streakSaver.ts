import {createReducer} from '@reduxjs/toolkit';
import {DEFAULT_STREAK_SAVER, type StreakSaver} from '@/lib/streakSaver';
import {clearUserData, clearUserProfile, updatedUserData} from '../learnerActions';
import type {RootState} from '../rootReducer';

export type StreakSaverState = StreakSaver;

const copyList = (dates: string[] | undefined) => (Array.isArray(dates) ? [...dates] : []);

/** A complete record of its own, with the defaults for what `known` lacks. */
export const completeStreakSaver = (
  known: Partial<StreakSaverState> | null | undefined,
): StreakSaverState => ({
  appliedDates: copyList(known?.appliedDates),
  earnedDates: copyList(known?.earnedDates),
  earnedStreakSaver: known?.earnedStreakSaver ?? DEFAULT_STREAK_SAVER.earnedStreakSaver,
  realConsecutiveDays: known?.realConsecutiveDays ?? DEFAULT_STREAK_SAVER.realConsecutiveDays,
});

export const createDefaultStreakSaver = () => completeStreakSaver(null);

export const STREAK_SAVER_INITIAL_STATE = createDefaultStreakSaver();

export const streakSaverReducer = createReducer(STREAK_SAVER_INITIAL_STATE, on => {
  on.addCase(updatedUserData, (state, {payload}) =>
    payload?.streakSaver === undefined ? state : completeStreakSaver(payload.streakSaver),
  );
  on.addCase(clearUserData, createDefaultStreakSaver);
  on.addCase(clearUserProfile, createDefaultStreakSaver);
});

export const streakSaverSelectors = {selectStreakSaver: (state: RootState) => state.streakSaver};
