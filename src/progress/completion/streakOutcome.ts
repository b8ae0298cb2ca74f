import {z} from 'zod';
import type {StreakActivityReply} from '@/backend/sdk/wire';
import type {StreakSaver} from '@/lib/streakSaver';
import {getMilestoneReward, type MilestoneReward} from '@/motivation/streak/streakMilestones';
import type {BpBurst} from '@/store/slices/profile';
import type {StreakUpdate} from './localStreak';

type StreakOutcome = {
  currentStreak: number;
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
  local,
  streakBefore,
  uid,
  isAppInChina,
}: {
  answer: Partial<StreakActivityReply> | null;
  local: StreakUpdate;
  streakBefore: number;
  uid: string;
  isAppInChina: boolean;
}): StreakOutcome {
  const currentStreak = toNumber(answer?.currentStreak) ?? local.updatedCurrentStreak;
  const hasNewDay = currentStreak > streakBefore && uid !== '';
  const reward: MilestoneReward = answer
    ? (rewardSchema.safeParse(answer.milestoneHit?.reward).data ?? {})
    : (hasNewDay && getMilestoneReward(currentStreak, uid)?.reward) || {};

  const rewardSavers = reward.streakSavers ?? 0;
  const isCountFromBackend = toNumber(answer?.earnedStreakSaverAfter) !== undefined;
  const saver = local.updatedStreakSaver;
  return {
    currentStreak,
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

export const toNumber = (value: unknown): number | undefined =>
  typeof value === 'number' ? value : undefined;
