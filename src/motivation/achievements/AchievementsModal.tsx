import {useLongestStreak} from '@/progress/streak/streakReaders';
import {useAppSelector} from '@/store/hooks';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {AchievementModal} from './AchievementModal';
import {describeNewAchievement, selectAchievementsDetails} from './achievementDetails';

/** The sheet and the dimmed screen below it fade away first. */
const CLOSING_MS = 1000;

type AchievementsModalProps = {
  newAchievement: string;
  setIsShowAchievementsModal: (isShown: boolean) => void;
};

/** Congratulates on a new badge, and shows all of them to who wants to see. */
export function AchievementsModal({
  newAchievement,
  setIsShowAchievementsModal,
}: AchievementsModalProps) {
  const text = useText();
  const labels = useLabels();
  const longestStreak = useLongestStreak();
  const details = useAppSelector(state => selectAchievementsDetails(state, longestStreak));
  const {icon, modalIcon, modalSubtitle} = describeNewAchievement(newAchievement, details, labels);
  const all = details
    .map(detail => (detail.name === newAchievement ? {...detail, isAchieve: true} : detail))
    .sort((a, b) => Number(a.isAchieve) - Number(b.isAchieve) || a.progress - b.progress);
  return (
    <AchievementModal
      image={modalIcon ?? icon}
      title={text('promo_txt_congrats')}
      subtitle={modalSubtitle}
      primaryButtonText={text('btn_see_achievements')}
      secondaryButtonText={text('btn_close')}
      achievementsList={all}
      onClickClose={() => setTimeout(() => setIsShowAchievementsModal(false), CLOSING_MS)}
    />
  );
}
