import {ACHIEVEMENT_PROPERTIES} from '@/progress/achievements';
import type {Achievement} from '@/store/slices/achievements';
import {
  EXTENDED_YEAR_DAYS,
  getMilestoneReward,
  STREAK_MILESTONE_DAYS,
} from '../streak/streakMilestones';

export type AchievementFacts = {
  bananas: number;
  streak: number;
  /** The crowns of one unit, and how many complete it. */
  unitCrowns?: number;
  fullCrowns: number;
};

/** What earns a badge whenever it holds. All other badges belong to a day of the streak. */
const RULES: Readonly<Record<string, (facts: AchievementFacts) => boolean>> = {
  BeginnerJourney: () => true,
  Fireball: ({streak}) => streak >= 3,
  Firework: ({streak}) => streak >= 7,
  Comet: ({streak}) => streak >= 14,
  Overachiever: ({bananas}) => bananas >= 5000,
  BananaChamp: ({bananas}) => bananas >= 1500,
  Royalty: ({unitCrowns, fullCrowns}) => unitCrowns === fullCrowns,
};

export const holdsNow = (name: string, facts: AchievementFacts): boolean =>
  RULES[name]?.(facts) ?? false;

/** The badges that the learner has earned but not been given yet. */
export function findNewAchievements(
  facts: AchievementFacts,
  achievements: readonly Achievement[],
  uid: string,
): string[] {
  const found = achievements
    .filter(({name, earned}) => !earned && holdsNow(name, facts))
    .map(({name}) => name);
  const milestone = getMilestoneReward(facts.streak, uid)?.achievement;
  const isKnown = achievements.some(({name, earned}) => earned && name === milestone);
  return milestone && !isKnown ? [...new Set([...found, milestone])] : found;
}

const RAREST_FIRST = ['Comet', 'Firework', 'Fireball', 'Royalty', 'Overachiever', 'BananaChamp'];

/** Several badges may come at once; only one is celebrated. */
export const getAchievementsByPrioritization = (names: readonly string[]): string | undefined =>
  RAREST_FIRST.find(name => names.includes(name)) ?? names[0];

const DAYS_OF_MILESTONES: ReadonlyMap<string | undefined, number> = new Map(
  STREAK_MILESTONE_DAYS.map(day => [getMilestoneReward(day, '')?.achievement, day]),
);

/** Badges that come again and again: "400Days", "2YearAnniversary". */
const RECURRING = /^(\d+)(Days|YearAnniversary)$/;

export type RecurringKind = 'Days' | 'YearAnniversary';

export const getRecurringKind = (name: string): RecurringKind | undefined =>
  DAYS_OF_MILESTONES.has(name)
    ? undefined
    : (RECURRING.exec(name)?.[2] as RecurringKind | undefined);

/** The streak that a badge stands for; nothing for badges of another kind. */
export function getStreakMilestoneValue(name: string): number | undefined {
  const [, count, kind] = RECURRING.exec(name) ?? [];
  return (
    DAYS_OF_MILESTONES.get(name) ??
    (kind ? Number(count) * (kind === 'Days' ? 1 : EXTENDED_YEAR_DAYS) : undefined)
  );
}

/** What analytics hears of: counted anew, but for badges that one moment earns for good. */
export function getAchievementsState(
  facts: AchievementFacts,
  achievements: readonly Achievement[],
): Record<string, boolean> {
  const isStored = (name: string) =>
    achievements.some(achievement => achievement.name === name && achievement.earned);
  return Object.fromEntries(
    Object.entries(ACHIEVEMENT_PROPERTIES).map(([name, property]) => {
      if (name === 'BeginnerJourney') return [property, isStored(name)];
      return [property, holdsNow(name, facts) || (name === 'Royalty' && isStored(name))];
    }),
  );
}
