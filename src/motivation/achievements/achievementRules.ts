import {RECURRING_BADGE, type RuleBadge} from '@/backend/sdk/wire';
import {ACHIEVEMENT_PROPERTIES} from '@/progress/achievements';
import {
  EXTENDED_YEAR_DAYS,
  getMilestoneReward,
  STREAK_MILESTONE_DAYS,
} from '@/progress/streak/streakMilestones';
import type {AchievementRecord} from '@/store/slices/achievements';

const DAYS_OF_MILESTONES: ReadonlyMap<string | undefined, number> = new Map(
  STREAK_MILESTONE_DAYS.map(day => [getMilestoneAchievementName(day, ''), day]),
);

export type RecurringKind = 'Days' | 'YearAnniversary';

/** The rows that such badges share. */
export const SHARED_ROWS = {
  Days: 'StreakMilestone',
  YearAnniversary: 'StreakAnniversary',
} as const satisfies Record<RecurringKind, string>;

export const getRecurringKind = (name: string): RecurringKind | undefined =>
  DAYS_OF_MILESTONES.has(name)
    ? undefined
    : (RECURRING_BADGE.exec(name)?.[2] as RecurringKind | undefined);

/** The streak that a badge stands for; infinite for badges of another kind and for shared rows. */
export function getStreakMilestoneValue(name: string): number {
  const day = DAYS_OF_MILESTONES.get(name);
  if (day) return day;
  const [, count, kind] = RECURRING_BADGE.exec(name) ?? [];
  return kind ? Number(count) * (kind === 'Days' ? 1 : EXTENDED_YEAR_DAYS) : Infinity;
}

export const isStreakAchievement = (name: string): boolean =>
  getStreakMilestoneValue(name) < Infinity || Object.values<string>(SHARED_ROWS).includes(name);

/** The points that earn a badge. */
const BANANA_TOTALS = {Overachiever: 5000, BananaChamp: 1500};

export const getBananaTotal = (name: string): number =>
  Object.hasOwn(BANANA_TOTALS, name) ? BANANA_TOTALS[name as keyof typeof BANANA_TOTALS] : Infinity;

const isEarned = (achievements: readonly AchievementRecord[], name: string) =>
  achievements.some(achievement => achievement.name === name && achievement.earned);

export const getIsEarnFireball = (streak: number) => streak >= getStreakMilestoneValue('Fireball');
export const getIsEarnFirework = (streak: number) => streak >= getStreakMilestoneValue('Firework');
export const getIsEarnComet = (streak: number) => streak >= getStreakMilestoneValue('Comet');
export const getIsEarnOverachiever = (bananas: number) => bananas >= BANANA_TOTALS.Overachiever;
export const getIsEarnBananaChamp = (bananas: number) => bananas >= BANANA_TOTALS.BananaChamp;
/** Once another unit has earned it, it stays. */
export const getIsEarnRoyalty = (
  achievements: readonly AchievementRecord[],
  unitCrownTotal: number | undefined,
  fullCrownCount: number,
) => isEarned(achievements, 'Royalty') || unitCrownTotal === fullCrownCount;

export const isBeginnerJourneyIsEarned = (achievements: readonly AchievementRecord[]): boolean =>
  isEarned(achievements, 'BeginnerJourney');

export type AchievementFacts = {
  bananas: number;
  streak: number;
  /** The crowns of one unit, and how many complete it. */
  unitCrowns?: number;
  fullCrowns: number;
};

type Rule = (facts: AchievementFacts, achievements: readonly AchievementRecord[]) => boolean;

/** What earns a badge whenever it holds. All other badges belong to a day of the streak. */
const RULES: Readonly<Record<string, Rule>> = {
  BeginnerJourney: () => true,
  Fireball: ({streak}) => getIsEarnFireball(streak),
  Firework: ({streak}) => getIsEarnFirework(streak),
  Comet: ({streak}) => getIsEarnComet(streak),
  Overachiever: ({bananas}) => getIsEarnOverachiever(bananas),
  BananaChamp: ({bananas}) => getIsEarnBananaChamp(bananas),
  Royalty: ({unitCrowns, fullCrowns}, achievements) =>
    getIsEarnRoyalty(achievements, unitCrowns, fullCrowns),
} satisfies Record<RuleBadge, Rule>;

export const LEGACY_ACHIEVEMENT_NAMES: ReadonlySet<string> = new Set(Object.keys(RULES));

/** Given for a day of the streak alone. */
export const isMilestoneAchievement = (name: string): boolean =>
  !LEGACY_ACHIEVEMENT_NAMES.has(name);

export const checkNewAchievements = (
  facts: AchievementFacts,
  achievements: readonly AchievementRecord[],
): string[] =>
  achievements
    .filter(({name, earned}) => !earned && RULES[name]?.(facts, achievements))
    .map(({name}) => name);

export function getMilestoneAchievementName(streak: number, uid: string): string | undefined {
  return getMilestoneReward(streak, uid)?.achievement;
}

/** The badges that the learner has earned but not been given yet. */
export function findNewAchievements(
  facts: AchievementFacts,
  achievements: readonly AchievementRecord[],
  uid: string,
): string[] {
  const found = checkNewAchievements(facts, achievements);
  const milestone = getMilestoneAchievementName(facts.streak, uid);
  return milestone && !isEarned(achievements, milestone)
    ? [...new Set([...found, milestone])]
    : found;
}

const RAREST_FIRST = ['Comet', 'Firework', 'Fireball', 'Royalty', 'Overachiever', 'BananaChamp'];

/** Several badges may come at once; only one is celebrated. */
export const getAchievementsByPrioritization = (names: readonly string[]): string | undefined =>
  RAREST_FIRST.find(name => names.includes(name)) ?? names[0];

/** What analytics hears of: counted anew, but for badges that one moment earns for good. */
export const getAchievementsState = (
  facts: AchievementFacts,
  achievements: readonly AchievementRecord[],
): Record<string, boolean> =>
  Object.fromEntries(
    Object.entries(ACHIEVEMENT_PROPERTIES).map(([name, property]) => [
      property,
      name === 'BeginnerJourney'
        ? isBeginnerJourneyIsEarned(achievements)
        : !!RULES[name]?.(facts, achievements),
    ]),
  );
