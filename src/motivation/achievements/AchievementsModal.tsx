import {useState} from 'react';
import {View} from 'react-native';
import {useAppSelector} from '@/store/hooks';
import {ButtonLarge} from '@/ui/buttons/ButtonLarge';
import {VUBottomSheet} from '@/ui/sheets/VUBottomSheet';
import {useLabels, useText} from '@/ui/texts/useLabels';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {JumpingPicture} from '../JumpingPicture';
import {useLongestStreak} from '../streak/streakReaders';
import {AchievementRows} from './AchievementRows';
import {describeNewAchievement, selectAchievementsDetails} from './achievementDetails';

/** Congratulates on a new badge, and shows all of them to who wants to see. */
export function AchievementsModal({newAchievement}: {newAchievement: string}) {
  const text = useText();
  const labels = useLabels();
  const {common} = useTheme().colors;
  const longestStreak = useLongestStreak();
  const details = useAppSelector(state => selectAchievementsDetails(state, longestStreak));
  const [isOpen, setIsOpen] = useState(true);
  const [isListShown, setIsListShown] = useState(false);
  const close = () => setIsOpen(false);
  const {icon, modalIcon, modalSubtitle} = describeNewAchievement(newAchievement, details, labels);
  const closeButton = (
    <ButtonLarge
      variant={isListShown ? 'primary' : 'secondary'}
      testID="AchievementModal.CloseButton"
      onPress={close}
    >
      {text('btn_close')}
    </ButtonLarge>
  );

  if (isListShown) {
    const all = details
      .map(detail => (detail.name === newAchievement ? {...detail, isAchieve: true} : detail))
      .sort((a, b) => Number(a.isAchieve) - Number(b.isAchieve) || a.progress - b.progress);
    return (
      <VUBottomSheet
        testID="AchievementModal"
        isOpen={isOpen}
        onClose={close}
        enablePanDownToClose={false}
        snapPoints={['85%']}
        scrollable
        contentStyle={{padding: spacing.md}}
        footerComponent={<View style={{padding: spacing.md}}>{closeButton}</View>}
      >
        <AchievementRows details={all} />
      </VUBottomSheet>
    );
  }
  return (
    <VUBottomSheet
      testID="AchievementModal"
      isOpen={isOpen}
      onClose={close}
      enablePanDownToClose={false}
      contentStyle={{alignItems: 'center', gap: spacing.sm, paddingHorizontal: spacing.md}}
    >
      <JumpingPicture image={modalIcon ?? icon} alt={text('promo_txt_congrats')} />
      <VUText variant="title.md" color={common[700]} accessibilityRole="header">
        {text('promo_txt_congrats')}
      </VUText>
      <VUText
        variant="body.lg.default"
        color={common[700]}
        style={{textAlign: 'center', marginBottom: spacing.md}}
      >
        {modalSubtitle}
      </VUText>
      <ButtonLarge testID="AchievementModal.ListButton" onPress={() => setIsListShown(true)}>
        {text('btn_see_achievements')}
      </ButtonLarge>
      {closeButton}
    </VUBottomSheet>
  );
}
