import {z} from 'zod';
import type {StreakActivityReply} from '@/backend/sdk/wire';
import {daysBetweenDateKeys, getTodayDateKey} from '@/lib/dateKeys';
import {toMilliseconds} from '@/lib/dates';
import {isStreakSaved, type StreakSaver} from '@/lib/streakSaver';
import type {BpBurst} from '@/store/slices/profile';
import {countStreak} from '../streak/countStreak';
import {getMilestoneReward, type MilestoneReward} from '../streak/streakMilestones';
import {saversHeldBefore} from '../streak/streakSavers';
import type {StreakBefore, StreakUpdate} from './localStreak';

type StreakOutcome = {
  currentStreak: number;
  longestStreak: number;
  streakSaver: StreakSaver;
  /** Announced after the lesson. */
  hasEarnedStreakSaver: boolean;
  rewardPoints: number;
  burst: BpBurst | null;
};

const rewardSchema = z.object({
  bananaPoints: z.number().optional(),
  streakSavers: z.number().optional(),
  bpBurst: z.object({multiplier: z.number(), durationMinutes: z.number()}).optional(),
});

/**
 * Decides what the learner sees and gets. The backend's streak, savers and milestone each come before
 * the device's own, which stand in where it gave none: in China, offline and after a failure.
 */
export function resolveStreakOutcome({
  answer,
  before,
  local,
  uid,
}: {
  answer: Partial<StreakActivityReply> | null;
  before: StreakBefore;
  local: StreakUpdate;
  uid: string;
}): StreakOutcome {
  const {isAppInChina} = before;
  // Only the backend spends savers. Until it does, the learner sees what will come of it.
  const savedStreak =
    !answer && !isAppInChina && local.isUpdateStreak ? findStreakToSave(before) : 0;
  const ownStreak = Math.max(local.updatedCurrentStreak, savedStreak && savedStreak + 1);
  const currentStreak = toNumber(answer?.currentStreak) ?? ownStreak;
  const hasNewDay = currentStreak > before.currentStreak && uid !== '';
  const reward: MilestoneReward = answer
    ? (rewardSchema.safeParse(answer.milestoneHit?.reward).data ?? {})
    : (hasNewDay && getMilestoneReward(currentStreak, uid)?.reward) || {};

  const rewardSavers = reward.streakSavers ?? 0;
  const isCountFromBackend = toNumber(answer?.earnedStreakSaverAfter) !== undefined;
  const saver = local.updatedStreakSaver;
  return {
    currentStreak,
    longestStreak: Math.max(local.updatedLongestStreak, ownStreak),
    streakSaver:
      rewardSavers > 0 && !isCountFromBackend
        ? {...saver, earnedStreakSaver: saver.earnedStreakSaver + rewardSavers}
        : saver,
    // The crates of a milestone already show its savers.
    hasEarnedStreakSaver:
      rewardSavers === 0 &&
      (isAppInChina ? local.hasEarnedNewStreakSaver : answer?.didEarnStreakSaver === true),
    rewardPoints: reward.bananaPoints ?? 0,
    burst: reward.bpBurst
      ? {
          multiplier: reward.bpBurst.multiplier,
          expiresAtUtc:
            answer?.milestoneHit?.boosterExpiresAtUtc ??
            Date.now() + reward.bpBurst.durationMinutes * 60_000,
        }
      : null,
  };
}

/**
 * The streak before this day if there are savers enough: one for each day missed since it began, but for
 * those on which one has been spent. It may have ended for a later day only, before this one was known.
 */
function findStreakToSave(before: StreakBefore): number {
  const {daysPlayed, lastDayPlayed, streakSaver, finishedAt} = before;
  const today = getTodayDateKey(finishedAt);
  const sortPast = (days: string[]) => [...new Set(days)].filter(day => day < today).sort();
  const rescued = sortPast(streakSaver.appliedDates);
  const streak = before.currentStreak || countStreak(sortPast(daysPlayed), rescued);
  const learned = sortPast([...daysPlayed, getTodayDateKey(toMilliseconds(lastDayPlayed))]);
  const first = learned.at(-streak) ?? learned[0];
  if (!first || streak === 0) return 0;
  const covered = sortPast([...learned, ...rescued]).filter(day => day >= first);
  const missed = daysBetweenDateKeys(first, today) - covered.length;
  return isStreakSaved(missed, saversHeldBefore(today, streakSaver)) ? streak : 0;
}

export const toNumber = (value: unknown): number | undefined =>
  typeof value === 'number' ? value : undefined;
