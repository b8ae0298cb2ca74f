/*
 * Keeps the learner's settings and the progress of the week in one slice of the Redux store. The
 * plain settings are overwritten one at a time by reducers made with `set`; the fields that come
 * in pairs, the learned flag with its date and the week's number with its graph, have reducers
 * that keep the two in step. Components read through the selectors, which expect the slice under
 * `userPreference` in the root state.
 */
import {createSelector, createSlice, type PayloadAction} from '@reduxjs/toolkit';
import dayjs from 'dayjs';
import {currentDateYYYYMMDD} from '@/lib/dates';
import type {RootState} from '../rootReducer';
import {fieldSetter} from './fieldSetter';

/**
 * Worked out at each call, so an app left open past midnight gets the new day. 5 March 2024 gives
 * "20240305".
 */
const today = () => dayjs().format('YYYYMMDD');

type UserPreferenceState = {
  isEffectEnabled: boolean;
  isSoundAutoPlayOn: boolean;
  isTranscriptOn: boolean;
  voiceSpeed: number;
  isReminderOn: boolean;
  isWeeklyProgressOn: boolean;
  isMarketingEmailOn: boolean;
  /**
   * Holds for the day in `userLearnedDate`; the passing of midnight does not change it by itself.
   */
  hasUserLearnedToday: boolean;
  /** The day that `hasUserLearnedToday` speaks of, "YYYYMMDD". */
  userLearnedDate: string;
  /** The ISO week that `weeklyGraph` belongs to. */
  weekNumber: number;
  /** Banana points of each day, Monday first. */
  weeklyGraph: number[];
  dailyGoal: number;
  isExtraContentAvailable: boolean;
  isFetchingUserData: boolean;
};

/**
 * Builds a new array at each call, so that no two states share one.
 */
const emptyWeek = () => [0, 0, 0, 0, 0, 0, 0];

export const USER_PREFERENCE_INITIAL_STATE: UserPreferenceState = {
  isEffectEnabled: true,
  isSoundAutoPlayOn: true,
  isTranscriptOn: true,
  voiceSpeed: 1,
  isReminderOn: false,
  isWeeklyProgressOn: false,
  isMarketingEmailOn: false,
  hasUserLearnedToday: false,
  userLearnedDate: currentDateYYYYMMDD,
  weekNumber: 0,
  weeklyGraph: emptyWeek(),
  dailyGoal: 0,
  isExtraContentAvailable: false,
  isFetchingUserData: false,
};

const set = fieldSetter<UserPreferenceState>();

const slice = createSlice({
  name: 'userPreference',
  initialState: USER_PREFERENCE_INITIAL_STATE,
  reducers: {
    setIsEffectEnabled: set('isEffectEnabled'),
    setIsSoundAutoPlayOn: set('isSoundAutoPlayOn'),
    setIsTranscriptOn: set('isTranscriptOn'),
    setVoiceSpeed: set('voiceSpeed'),
    setIsReminderOn: set('isReminderOn'),
    setWeeklyProgressOn: set('isWeeklyProgressOn'),
    setIsMarketingEmailOn: set('isMarketingEmailOn'),
    setHasUserLearnedToday: {
      // The clock is read here, while the action is made, because a reducer must give the same
      // result for the same action.
      prepare: (hasLearned: boolean) => ({payload: {hasLearned, date: today()}}),
      reducer(state, {payload}: PayloadAction<{hasLearned: boolean; date: string}>) {
        state.hasUserLearnedToday = payload.hasLearned;
        state.userLearnedDate = payload.date;
      },
    },
    resetHasUserLearnedToday(state) {
      state.hasUserLearnedToday = false;
      state.userLearnedDate = currentDateYYYYMMDD;
    },
    // A new week empties the graph, the same week leaves it alone: with week 12 stored, 12 changes
    // nothing, while 13 stores 13 and seven zeros. When both the number and the graph are new, set
    // the number first, or it wipes the graph just stored.
    setWeekNumber(state, {payload: weekNumber}: PayloadAction<number>) {
      if (state.weekNumber !== weekNumber) {
        state.weekNumber = weekNumber;
        state.weeklyGraph = emptyWeek();
      }
    },
    setWeeklyGraph(state, {payload}: PayloadAction<number[]>) {
      // A copy, so the state does not hold the caller's own array. The length is not checked.
      state.weeklyGraph = [...payload];
    },
  },
});

export const userPreferenceReducer = slice.reducer;
export const userPreferenceActions = slice.actions;

export const selectIsMarketingEmailOn = (state: RootState) =>
  state.userPreference.isMarketingEmailOn;

export const userPreferenceSelectors = {
  selectIsEffectEnabled: (state: RootState) => state.userPreference.isEffectEnabled,
  selectIsSoundAutoPlayOn: (state: RootState) => state.userPreference.isSoundAutoPlayOn,
  selectIsTranscriptOn: (state: RootState) => state.userPreference.isTranscriptOn,
  selectVoiceSpeed: (state: RootState) => state.userPreference.voiceSpeed,
  selectIsReminderOn: (state: RootState) => state.userPreference.isReminderOn,
  selectIsWeeklyProgressOn: (state: RootState) => state.userPreference.isWeeklyProgressOn,
  selectIsMarketingEmailOn,
  selectHasUserLearnedToday: (state: RootState) => state.userPreference.hasUserLearnedToday,
  selectUserLearnedDate: (state: RootState) => state.userPreference.userLearnedDate,
  // The graph as stored, of whatever length. The next selector evens it out: [3, 5] becomes [3, 5,
  // 0, 0, 0, 0, 0], and an eighth number is dropped. It also returns the same array until the
  // stored graph is replaced, which spares components a render.
  selectWeeklyGraph: (state: RootState) => state.userPreference.weeklyGraph,
  /** Always seven numbers, whatever the backend stored. */
  selectWeeklyGraphData: createSelector(
    [(state: RootState) => state.userPreference.weeklyGraph],
    graph => emptyWeek().map((none, day) => graph?.[day] || none),
  ),
  selectUserPreferenceState: (state: RootState) => state.userPreference,
};
