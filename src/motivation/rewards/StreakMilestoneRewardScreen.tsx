import {useState} from 'react';
import {useLabels} from '@/ui/texts/useLabels';
import type {MilestoneReward} from '../streak/streakMilestones';
import {RewardScreen} from './RewardScreen';
import {getRewardConfigs} from './rewardCrates';

export type MilestoneHit = {milestoneDay: number; reward: MilestoneReward; achievement?: string};

type StreakMilestoneRewardScreenProps = {
  milestoneHit: MilestoneHit;
  /** After the last crate. */
  onContinue: () => void;
};

/** The crates of a milestone, one after the other. */
export function StreakMilestoneRewardScreen({
  milestoneHit,
  onContinue,
}: StreakMilestoneRewardScreenProps) {
  const labels = useLabels();
  const [shown, setShown] = useState({milestoneHit, index: 0});
  if (shown.milestoneHit !== milestoneHit) setShown({milestoneHit, index: 0});

  const crates = getRewardConfigs(milestoneHit.reward, labels);
  const crate = crates[shown.index];
  if (!crate) return null;
  const goOn = () => {
    if (shown.index + 1 < crates.length) setShown({milestoneHit, index: shown.index + 1});
    else onContinue();
  };
  return <RewardScreen isVisible {...crate} onContinue={goOn} />;
}
