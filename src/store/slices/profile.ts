import {createSlice} from '@reduxjs/toolkit';
import {updatedUserData} from '../learnerActions';
import type {RootState} from '../rootReducer';
import {fieldSetter} from './fieldSetter';

/** Points are multiplied until `expiresAtUtc` (epoch milliseconds). */
export type BpBurst = {multiplier: number; expiresAtUtc: number};

type ProfileState = {
  bananas: number;
  coins: number;
  coinsSpent: number;
  /** The crowns that complete a unit. */
  progressModifier: number;
  activeBpBurst: BpBurst | null;
  currentUnit: number;
  transcription: boolean;
};

export const PROFILE_INITIAL_STATE: ProfileState = {
  bananas: 0,
  coins: 0,
  coinsSpent: 0,
  progressModifier: 15,
  activeBpBurst: null,
  currentUnit: 1,
  transcription: true,
};

const set = fieldSetter<ProfileState>();

const slice = createSlice({
  name: 'profile',
  initialState: PROFILE_INITIAL_STATE,
  reducers: {
    setBananas: set('bananas'),
    setCoins: set('coins'),
    setCoinsSpent: set('coinsSpent'),
    setProgressModifier: set('progressModifier'),
    setActiveBpBurst: set('activeBpBurst'),
    clearActiveBpBurst(state) {
      state.activeBpBurst = null;
    },
  },
  extraReducers: on => {
    on.addCase(updatedUserData, (state, {payload}) => {
      for (const field of ['bananas', 'coins'] as const) {
        const value = payload?.[field];
        if (typeof value === 'number') {
          state[field] = value;
        }
      }
    });
  },
});

export const profileReducer = slice.reducer;
export const profileActions = slice.actions;

export const profileSelectors = {
  selectBananas: (state: RootState) => state.profile.bananas,
  selectCoins: (state: RootState) => state.profile.coins,
  selectCoinsSpent: (state: RootState) => state.profile.coinsSpent,
  selectProgressModifier: (state: RootState) => state.profile.progressModifier,
  selectActiveBpBurst: (state: RootState) => state.profile.activeBpBurst ?? null,
  selectCurrentUnit: (state: RootState) => state.profile.currentUnit,
  selectTranscription: (state: RootState) => state.profile.transcription,
  selectProfileState: (state: RootState) => state.profile,
};
