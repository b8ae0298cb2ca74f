import {createReducer} from '@reduxjs/toolkit';
import {
  achievementsUpdated,
  clearUserData,
  clearUserProfile,
  languageStatsUpdated,
} from '../learnerActions';
import type {RootState} from '../rootReducer';

export type AchievementRecord = {name: string; earned: boolean};

export const DEFAULT_ACHIEVEMENTS: readonly Readonly<AchievementRecord>[] = [
  'BeginnerJourney',
  'Fireball',
  'Firework',
  'Comet',
  'Overachiever',
  'BananaChamp',
  'Royalty',
].map(name => ({earned: false, name}));

const copy = (achievements: readonly AchievementRecord[]): AchievementRecord[] =>
  achievements.map(achievement => ({...achievement}));

export const createDefaultAchievements = (): AchievementRecord[] => copy(DEFAULT_ACHIEVEMENTS);

export const ACHIEVEMENTS_INITIAL_STATE = createDefaultAchievements();

export const achievementsReducer = createReducer(ACHIEVEMENTS_INITIAL_STATE, on => {
  on.addCase(achievementsUpdated, (state, {payload}) =>
    Array.isArray(payload) ? copy(payload) : state,
  );
  on.addCase(languageStatsUpdated, (state, {payload}) =>
    Array.isArray(payload?.achievements) ? copy(payload.achievements) : state,
  );
  on.addCase(clearUserData, createDefaultAchievements);
  on.addCase(clearUserProfile, createDefaultAchievements);
});

export const selectAchievements = (state: RootState) => state.achievements;
