import {isKnownBadge, type RuleBadge} from '@/backend/sdk/wire';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {achievementsUpdated} from '@/store/learnerActions';
import type {AppThunk} from '@/store/rootReducer';
import {
  type AchievementRecord,
  createDefaultAchievements,
  selectAchievements,
} from '@/store/slices/achievements';
import {writeToBackend} from './backendWrite';

/** What analytics calls them. */
export const ACHIEVEMENT_PROPERTIES: Readonly<Record<string, string>> = {
  BananaChamp: 'is_banana_champ_earned',
  BeginnerJourney: 'is_beginner_journey_earned',
  Comet: 'is_comet_earned',
  Fireball: 'is_fireball_earned',
  Firework: 'is_firework_earned',
  Overachiever: 'is_overachiever_earned',
  Royalty: 'is_royalty_earned',
} satisfies Record<RuleBadge, string>;

/** Marks achievements, those of milestones included, which the list does not name from the start. */
export const updateAchievement =
  (names: string[], earned: boolean): AppThunk =>
  (dispatch, getState) => {
    const stored = selectAchievements(getState());
    const achievements = markAchievements(
      stored.length > 0 ? stored : createDefaultAchievements(),
      names,
      earned,
    );
    dispatch(achievementsUpdated(achievements));
    dispatch(sendAchievements());
    updateUserProperties(
      Object.fromEntries(
        achievements.flatMap(({name, earned: isEarned}) => {
          const property = ACHIEVEMENT_PROPERTIES[name];
          return property ? [[property, isEarned]] : [];
        }),
      ),
    );
  };

/** Those of a newer version stay here alone. */
const sendAchievements = (): AppThunk => (dispatch, getState) => {
  const known = selectAchievements(getState()).filter(isKnownBadge);
  dispatch(writeToBackend(({streak}) => streak.updateAchievements(known)));
};

const namesOfEarned = (achievements: AchievementRecord[]): string[] =>
  achievements.filter(({earned}) => earned).map(({name}) => name);

/**
 * Each device sends its whole list, and another one's may have replaced it on the backend. What the
 * learner has earned once stays.
 */
export const keepEarned = (
  received: AchievementRecord[],
  earlier: AchievementRecord[],
): AchievementRecord[] => markAchievements(received, namesOfEarned(earlier), true);

/** Brings back to the backend what its list has lost. */
export const sendLostAchievements =
  (received: AchievementRecord[]): AppThunk =>
  (dispatch, getState) => {
    const there = namesOfEarned(received);
    const here = namesOfEarned(selectAchievements(getState()).filter(isKnownBadge));
    if (here.some(name => !there.includes(name))) dispatch(sendAchievements());
  };

function markAchievements(
  known: AchievementRecord[],
  names: string[],
  earned: boolean,
): AchievementRecord[] {
  const knownNames = new Set(known.map(({name}) => name));
  return [
    ...known.map(entry => (names.includes(entry.name) ? {...entry, earned} : entry)),
    ...[...new Set(names)].filter(name => !knownNames.has(name)).map(name => ({name, earned})),
  ];
}
