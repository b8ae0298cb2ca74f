import {
  getStreakMilestoneProgress,
  isMilestoneDay,
  STREAK_MILESTONE_DAYS,
} from '@/progress/streak/streakMilestones';

export type StreakProgressInputs = {
  streak: number;
  progressPct: number;
  milestonePrevious: number;
  milestoneCurrent: number;
  milestoneUpcoming: number;
  isPastFirstMilestone: boolean;
};

/** On a milestone day the bar still leads to that day, and is full. */
export function getStreakProgressInputs(streak: number): StreakProgressInputs {
  const progress = getStreakMilestoneProgress(streak);
  const isMilestone = isMilestoneDay(streak);
  const previous = isMilestone
    ? getStreakMilestoneProgress(Math.max(0, streak - 1)).previousMilestone
    : progress.previousMilestone;
  return {
    streak,
    progressPct: isMilestone ? 100 : progress.progressPercentage,
    milestonePrevious: previous || 1,
    milestoneCurrent: isMilestone ? streak : progress.nextMilestone,
    milestoneUpcoming: isMilestone
      ? progress.nextMilestone
      : getStreakMilestoneProgress(progress.nextMilestone).nextMilestone,
    isPastFirstMilestone: streak > STREAK_MILESTONE_DAYS[0],
  };
}
