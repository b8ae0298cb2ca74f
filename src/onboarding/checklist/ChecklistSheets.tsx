import {type NavigationProp, useNavigation} from '@react-navigation/native';
import {REVIEW} from '@/lib/reviewTypes';
import {RewardScreen} from '@/motivation/rewards/RewardScreen';
import {RiveAnimations} from '@/motivation/rewards/rewardCrates';
import type {MainTabRoutes, RootRoutes} from '@/navigation/routeParams';
import {useText} from '@/ui/texts/useLabels';
import {ONBOARDING_CHECKLIST_STREAK_SAVER_COUNT, type OnboardingChecklistItemId} from './checklist';
import {ModalOnboardingChecklist} from './ModalOnboardingChecklist';
import type {useOnboardingChecklistFloat} from './useOnboardingChecklistFloat';

/** The list of first tasks, and the crate that opens when all are done. */
export function ChecklistSheets({
  items,
  isModalOpen,
  closeModal,
  claimReward,
  isRewardScreenVisible,
  onRewardContinue,
}: ReturnType<typeof useOnboardingChecklistFloat>) {
  const navigation = useNavigation<NavigationProp<MainTabRoutes & RootRoutes>>();
  const text = useText();

  function openTask(id: OnboardingChecklistItemId) {
    closeModal();
    if (id === 'saveFavorite') {
      navigation.navigate('review-root', {
        screen: 'vocabulary-review-list',
        params: {title: text('txt_my_vocabulary'), type: REVIEW.VOCABULARY},
      });
    } else if (id === 'flashcards') {
      navigation.navigate('review-root', {
        screen: 'flash-card-review-list',
        params: {title: text('txt_review_flashcards'), type: REVIEW.FLASHCARD},
      });
    } else {
      navigation.navigate('learn_screen');
    }
  }

  return (
    <>
      <ModalOnboardingChecklist
        items={items}
        isOpen={isModalOpen}
        onClose={closeModal}
        onClaimReward={claimReward}
        onItemPress={openTask}
      />
      <RewardScreen
        isVisible={isRewardScreenVisible}
        animationName={RiveAnimations.CrateStreakSaverCounter}
        labels={{
          title: text('txt_reward_streak_saver_1', ONBOARDING_CHECKLIST_STREAK_SAVER_COUNT),
          description: text('txt_desc_reward_streak_saver_1'),
          continueButton: text('btn_continue'),
        }}
        onContinue={onRewardContinue}
      />
    </>
  );
}
