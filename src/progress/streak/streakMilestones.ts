import type {BadgeName} from '@/backend/sdk/wire';

/** A streak year; its multiples are anniversaries. */
export const EXTENDED_YEAR_DAYS = 365;
export const EXTENDED_MILESTONE_INTERVAL = 30;
/** Sent with each day of learning, so that the backend counts by the same rules. */
export const MILESTONES_VERSION = 2;

const HUNDRED = 100;
/** So near to a hundred or an anniversary, a 30-day milestone would be one too many. */
const SKIP_WINDOW = 10;

export interface BananaPointsBurst {
  multiplier: number;
  durationMinutes: number;
}

export interface MilestoneReward {
  bananaPoints?: number;
  streakSavers?: number;
  bpBurst?: BananaPointsBurst;
}

export interface StreakMilestoneReward {
  day: number;
  achievement?: BadgeName;
  reward: MilestoneReward;
}

interface StreakMilestoneProgress {
  currentStreak: number;
  previousMilestone: number;
  nextMilestone: number;
  progressPercentage: number;
}

const burst = (multiplier: number, durationMinutes: number): MilestoneReward => ({
  bpBurst: {multiplier, durationMinutes},
});

/** The days of the first year's milestones and badges. The badges' texts name them, too. */
const FIXED_MILESTONES = [
  {day: 3, achievement: 'Fireball', reward: {bananaPoints: 1000}},
  {day: 7, achievement: 'Firework', reward: {bananaPoints: 2000}},
  {day: 14, achievement: 'Comet', reward: {bananaPoints: 3000}},
  {day: 30, achievement: 'Meteor', reward: {streakSavers: 1}},
  {day: 60, reward: burst(1.5, 10)},
  {day: 100, achievement: 'Lightning', reward: {streakSavers: 1, ...burst(1.5, 10)}},
  {day: 120, reward: {bananaPoints: 3000, ...burst(1.5, 10)}},
  {day: 150, reward: {streakSavers: 1, ...burst(1.5, 10)}},
  {day: 200, achievement: 'Aurora', reward: {bananaPoints: 4000, streakSavers: 2}},
  {day: 240, reward: {bananaPoints: 5000, ...burst(2, 10)}},
  {day: 270, reward: {bananaPoints: 6000, streakSavers: 1}},
  {day: 300, achievement: 'Nova', reward: {streakSavers: 3}},
  {day: 330, reward: {streakSavers: 3, ...burst(2, 10)}},
  {day: 365, achievement: '1YearAnniversary', reward: {bananaPoints: 10_000, streakSavers: 5}},
] as const satisfies readonly StreakMilestoneReward[];

type Days<Milestones> = {
  readonly [Place in keyof Milestones]: Milestones[Place] extends {day: infer Day} ? Day : never;
};
export const STREAK_MILESTONE_DAYS = FIXED_MILESTONES.map(({day}) => day) as unknown as Days<
  typeof FIXED_MILESTONES
>;

const INTERVAL_POOL: MilestoneReward[] = [
  burst(2, 20),
  {streakSavers: 1},
  {streakSavers: 2},
  {bananaPoints: 7000},
  {bananaPoints: 8000},
];
const HUNDREDS_POOL: MilestoneReward[] = [
  burst(2, 30),
  {streakSavers: 3},
  {bananaPoints: 10_000},
  {bananaPoints: 15_000},
];
const ANNIVERSARY_POOL: MilestoneReward[] = [
  burst(3, 20),
  burst(5, 10),
  {streakSavers: 5},
  {bananaPoints: 15_000},
  {bananaPoints: 20_000},
];

export function isExtendedAchievementDay(day: number): boolean {
  return day % HUNDRED === 0 || day % EXTENDED_YEAR_DAYS === 0;
}

export function isSkippedExtendedInterval(day: number): boolean {
  if (isExtendedAchievementDay(day)) return false;
  for (let near = day - SKIP_WINDOW; near <= day + SKIP_WINDOW; near += 1) {
    if (near > EXTENDED_YEAR_DAYS && isExtendedAchievementDay(near)) return true;
  }
  return false;
}

export function isMilestoneDay(day: number): boolean {
  if (day <= EXTENDED_YEAR_DAYS) return FIXED_MILESTONES.some(milestone => milestone.day === day);
  return isExtendedAchievementDay(day) || isIntervalDay(day);
}

/** The seed is the learner's id: the same learner gets the same reward on every device. */
export function getMilestoneReward(day: number, seed: string): StreakMilestoneReward | null {
  if (day <= EXTENDED_YEAR_DAYS) {
    return FIXED_MILESTONES.find(milestone => milestone.day === day) ?? null;
  }
  const key = `${seed}-${day}`;
  if (day % EXTENDED_YEAR_DAYS === 0) {
    const achievement = `${day / EXTENDED_YEAR_DAYS}YearAnniversary` as const;
    return {day, achievement, reward: buildRewardFromPool(ANNIVERSARY_POOL, 3, key)};
  }
  if (day % HUNDRED === 0) {
    return {day, achievement: `${day}Days`, reward: buildRewardFromPool(HUNDREDS_POOL, 2, key)};
  }
  return isIntervalDay(day) ? {day, reward: buildRewardFromPool(INTERVAL_POOL, 2, key)} : null;
}

export function getStreakMilestoneProgress(streak: number): StreakMilestoneProgress {
  const currentStreak = Math.max(0, Math.floor(streak));
  const next = STREAK_MILESTONE_DAYS.find(day => day > currentStreak);
  const {previousMilestone, nextMilestone} = next
    ? {
        previousMilestone: STREAK_MILESTONE_DAYS.findLast(day => day <= currentStreak) ?? 0,
        nextMilestone: next,
      }
    : getNextMilestoneAfterStaticRange(Math.max(currentStreak, EXTENDED_YEAR_DAYS + 1));
  // The day of a milestone already counts as the first step to the next one.
  const reachedToday = previousMilestone > 0 && currentStreak === previousMilestone;
  const done = reachedToday ? 1 : currentStreak - previousMilestone;
  const percentage = (done / (nextMilestone - previousMilestone)) * 100;
  return {
    currentStreak,
    previousMilestone,
    nextMilestone,
    progressPercentage: Math.min(100, Math.max(0, percentage)),
  };
}

export function getNextMilestoneAfterStaticRange(streak: number): {
  previousMilestone: number;
  nextMilestone: number;
} {
  if (streak <= EXTENDED_YEAR_DAYS) {
    throw new Error(
      `getNextMilestoneAfterStaticRange called with streak ${streak} ≤ ${EXTENDED_YEAR_DAYS}. ` +
        'Use STREAK_MILESTONE_DAYS for static-range streaks.',
    );
  }
  let previousMilestone = Math.floor(streak);
  while (!isMilestoneDay(previousMilestone)) previousMilestone -= 1;
  let nextMilestone = previousMilestone + 1;
  while (!isMilestoneDay(nextMilestone)) nextMilestone += 1;
  return {previousMilestone, nextMilestone};
}

function isIntervalDay(day: number): boolean {
  const dayOfYear = day % EXTENDED_YEAR_DAYS;
  return dayOfYear % EXTENDED_MILESTONE_INTERVAL === 0 && !isSkippedExtendedInterval(day);
}

/** Walks the pool from a place that the key gives and takes the first entry of each kind. */
function buildRewardFromPool(pool: MilestoneReward[], kinds: number, key: string): MilestoneReward {
  let hash = 0;
  for (let i = 0; i < key.length; i += 1) hash = (Math.imul(31, hash) + key.charCodeAt(i)) | 0;
  const start = (hash >>> 0) % pool.length;
  const reward: MilestoneReward = {};
  for (const entry of [...pool.slice(start), ...pool.slice(0, start)]) {
    const kind = Object.keys(entry)[0] as keyof MilestoneReward;
    if (Object.keys(reward).length < kinds && !(kind in reward)) Object.assign(reward, entry);
  }
  return reward;
}
