import {useEffect, useState} from 'react';
import type {MilestoneHit} from '@/motivation/rewards/StreakMilestoneRewardScreen';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentUserID} from '@/store/slices/auth';
import {selectIsShowStreakSaverEarnedModal} from '@/store/slices/localSettings';
import {getMilestoneReward} from '../streakMilestones';
import {useCurrentStreak} from '../streakReaders';

/**
 * What the streak has to show before the learner leaves a result: the progress scene, the crates of
 * a milestone, the streak saver. The result screen opens them in this order.
 */
export function useResultStreakFlow({
  setIsResultsSceneVisible,
}: {
  setIsResultsSceneVisible: (isVisible: boolean) => void;
}) {
  const currentStreak = useCurrentStreak();
  const userID = useAppSelector(selectCurrentUserID);
  const isShowStreakSaverEarnedModal = useAppSelector(selectIsShowStreakSaverEarnedModal);
  // The result opens before the lesson is recorded, so this is the streak without it.
  const [previousStreak] = useState(currentStreak);
  const [isStreakSceneModal, setIsStreakSceneModal] = useState(false);
  const [isStreakMilestonesProgressShown, setIsStreakMilestonesProgressShown] = useState(false);
  const [milestoneHit, setMilestoneHit] = useState<MilestoneHit | null>(null);
  const [showMilestoneReward, setShowMilestoneReward] = useState(false);
  const [isEarnedStreakSaverModalShown, setIsEarnedStreakSaverModalShown] = useState(false);

  useEffect(() => {
    if (currentStreak <= previousStreak) return;
    setIsStreakSceneModal(true);
    const milestone = userID ? getMilestoneReward(currentStreak, userID) : null;
    if (milestone) {
      const {day, reward, achievement} = milestone;
      setMilestoneHit({milestoneDay: day, reward, achievement});
    }
  }, [currentStreak, previousStreak, userID]);

  return {
    currentStreak,
    previousStreak,
    isShowStreakSaverEarnedModal,
    isStreakSceneModal,
    isStreakMilestonesProgressShown,
    setIsStreakMilestonesProgressShown,
    isEarnedStreakSaverModalShown,
    setIsEarnedStreakSaverModalShown,
    milestoneHit,
    setMilestoneHit,
    showMilestoneReward,
    setShowMilestoneReward,
    onStreakMilestonesProgressPress() {
      setIsStreakMilestonesProgressShown(true);
      setIsResultsSceneVisible(false);
    },
    onEarnedStreakSaverMainButtonPress() {
      setIsEarnedStreakSaverModalShown(true);
      setIsResultsSceneVisible(false);
    },
  };
}
