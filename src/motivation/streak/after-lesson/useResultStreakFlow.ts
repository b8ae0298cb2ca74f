import {useState} from 'react';
import {getMilestoneReward, type StreakMilestoneReward} from '@/progress/streak/streakMilestones';
import {useCurrentStreak} from '@/progress/streak/streakReaders';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentUserID} from '@/store/slices/auth';

/** What a lesson did to the streak, as far as its result has to celebrate it. */
export function useResultStreakFlow() {
  const currentStreak = useCurrentStreak();
  const userID = useAppSelector(selectCurrentUserID);
  // The result opens before the lesson is recorded, so this is the streak without it.
  const [previousStreak] = useState(currentStreak);
  // What has been reached is celebrated, whatever another device reports meanwhile.
  const [reached, setReached] = useState<{streak: number; milestone: StreakMilestoneReward | null}>(
    {streak: currentStreak, milestone: null},
  );
  if (currentStreak > reached.streak) {
    const milestone = userID ? getMilestoneReward(currentStreak, userID) : null;
    setReached({streak: currentStreak, milestone: milestone ?? reached.milestone});
  }
  return {
    currentStreak,
    previousStreak,
    isStreakIncreased: reached.streak > previousStreak,
    milestoneHit: reached.milestone,
  };
}
