import {createReducer} from '@reduxjs/toolkit';
import type {AchievementRecord, RuleBadge} from '@/backend/sdk/wire';
import {
  achievementsUpdated,
  clearUserData,
  clearUserProfile,
  languageStatsUpdated,
} from '../learnerActions';
import type {RootState} from '../rootReducer';

export type {AchievementRecord};

/** A learner has them from the start. */
const TO_EARN: Readonly<Record<RuleBadge, false>> = {
  BeginnerJourney: false,
  Fireball: false,
  Firework: false,
  Comet: false,
  Overachiever: false,
  BananaChamp: false,
  Royalty: false,
};

export const DEFAULT_ACHIEVEMENTS: readonly Readonly<AchievementRecord>[] = Object.entries(
  TO_EARN,
).map(([name, earned]) => ({earned, name}));

const copy = (achievements: readonly AchievementRecord[]): AchievementRecord[] =>
  achievements.map(achievement => ({...achievement}));

export const createDefaultAchievements = (): AchievementRecord[] => copy(DEFAULT_ACHIEVEMENTS);

/** A list that was stored before a badge was thought of lacks it. */
export function completeAchievements(known: readonly AchievementRecord[]): AchievementRecord[] {
  const names = new Set(known.map(({name}) => name));
  return [...known, ...createDefaultAchievements().filter(({name}) => !names.has(name))];
}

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
