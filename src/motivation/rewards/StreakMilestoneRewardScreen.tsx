import {useState} from 'react';
import type {StreakMilestoneReward} from '@/progress/streak/streakMilestones';
import {useLabels} from '@/ui/texts/useLabels';
import {RewardScreen} from './RewardScreen';
import {getRewardConfigs} from './rewardCrates';

type StreakMilestoneRewardScreenProps = {
  milestoneHit: StreakMilestoneReward;
  /** After the last crate. */
  onContinue: () => void;
};

/** The crates of a milestone, one after the other. */
export function StreakMilestoneRewardScreen({
  milestoneHit,
  onContinue,
}: StreakMilestoneRewardScreenProps) {
  const labels = useLabels();
  const [index, setIndex] = useState(0);
  const crates = getRewardConfigs(milestoneHit.reward, labels);
  const crate = crates[index];
  if (!crate) return null;
  const goOn = () => {
    if (index + 1 < crates.length) setIndex(index + 1);
    else onContinue();
  };
  return <RewardScreen isVisible {...crate} onContinue={goOn} />;
}
