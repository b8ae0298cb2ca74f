import {ScreenNames} from '@/config/analytics/vocabulary';
import {namedImages} from '@/images/namedImages';
import {StreakMilestoneRewardScreen} from '@/motivation/rewards/StreakMilestoneRewardScreen';
import {StreakMilestonesProgressScreen} from '@/motivation/streak/after-lesson/StreakMilestonesProgressScreen';
import {StreakSaverEarned} from '@/motivation/streak/after-lesson/StreakSaverEarned';
import type {useResultStreakFlow} from '@/motivation/streak/after-lesson/useResultStreakFlow';
import {BottomSheetOptions} from '@/ui/sheets/BottomSheetOptions';
import {useText} from '@/ui/texts/useLabels';
import {RatingView} from './RatingView';
import type {useResultFlowHandlers} from './useResultFlowHandlers';

type ResultScreenModalsProps = {
  flow: Pick<
    ReturnType<typeof useResultFlowHandlers>,
    'rating' | 'onMainButtonPress' | 'onPressContinue' | 'onMilestoneRewardContinue'
  >;
  streak: ReturnType<typeof useResultStreakFlow>;
  showRestartModal: boolean;
  setShowRestartModal: (isShown: boolean) => void;
  onRetry: () => void;
};

/**
 * Everything that can come over a result; what stands later lies above. Each part is opened by the
 * piece that owns its state, and leads on to the next: streak, its crates, the streak saver, and
 * then the way out with its own questions.
 */
export function ResultScreenModals({
  flow,
  streak,
  showRestartModal,
  setShowRestartModal,
  onRetry,
}: ResultScreenModalsProps) {
  const text = useText();
  const {rating, onMainButtonPress, onPressContinue, onMilestoneRewardContinue} = flow;
  return (
    <>
      {rating.isShowRatingView ? (
        <RatingView
          source={ScreenNames.RATE_US}
          title={text('txt_rate_us_enjoying_vantu_title')}
          subTitle={text('txt_desc_rate_us_enjoying_vantu')}
          image={namedImages.IMAGE_VANTU_RATE}
          primaryButtonText={text('btn_rate_vantu')}
          secondaryButtonText={text('btn_rate_us_not_now')}
          onPrimaryButtonPress={rating.onRatingPrimary}
          onSecondaryButtonPress={rating.onRatingSecondary}
          onPressClose={rating.onRatingClose}
        />
      ) : null}
      <BottomSheetOptions
        testID="RestartLessonModal"
        variant="basic"
        isOpen={showRestartModal}
        onClose={() => setShowRestartModal(false)}
        title={text('txt_restartLesson_title')}
        content={text('txt_restartLesson_desc')}
        primaryBtnText={text('btn_restart')}
        onPrimaryBtnPress={onRetry}
        secondaryBtnText={text('btn_nextLesson')}
        onSecondaryBtnPress={onMainButtonPress}
      />
      {streak.isStreakSceneModal ? (
        <StreakMilestonesProgressScreen
          isOpen={streak.isStreakMilestonesProgressShown}
          setIsOpen={streak.setIsStreakMilestonesProgressShown}
          onMainButtonPress={onMainButtonPress}
          onEarnedStreakSaverMainButtonPress={streak.onEarnedStreakSaverMainButtonPress}
          onPressContinue={onPressContinue}
          onClaimReward={() => streak.setShowMilestoneReward(true)}
        />
      ) : null}
      {streak.showMilestoneReward && streak.milestoneHit ? (
        <StreakMilestoneRewardScreen
          milestoneHit={streak.milestoneHit}
          onContinue={onMilestoneRewardContinue}
        />
      ) : null}
      {streak.isShowStreakSaverEarnedModal ? (
        <StreakSaverEarned
          isOpen={streak.isEarnedStreakSaverModalShown}
          currentStreak={streak.currentStreak}
          setIsEarnedStreakSaverModalShown={streak.setIsEarnedStreakSaverModalShown}
          onMainButtonPress={onMainButtonPress}
        />
      ) : null}
    </>
  );
}
