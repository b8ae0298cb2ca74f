import {useChallengePostLessonGate} from '@/motivation/challenges/challengeFlows';
import {useResultStreakFlow} from '@/motivation/streak/after-lesson/useResultStreakFlow';
import {usePushAskAfterLesson} from '@/notifications/ask/pushAskAfterLesson';
import {useAppSelector} from '@/store/hooks';
import {selectIsShowStreakSaverEarnedModal} from '@/store/slices/localSettings';
import type {ResultModeFlags} from '../modes/resultModeFlags';
import {useOrlunePromotion} from '../orlune/useOrlunePromotion';
import type {ResultScreenInput} from '../resultInput';
import {buildModalsProps} from './buildModalsProps';
import {useAfterLessonAction} from './useAfterLessonAction';
import {useAfterLessonContext} from './useAfterLessonContext';
import {useWayOut} from './useWayOut';

type ResultFlowInput = {
  session: Pick<ResultScreenInput, 'gameType' | 'unit' | 'lesson' | 'onPressContinue'>;
  flags: ResultModeFlags;
  hasReview: boolean;
  /** The badge to celebrate. */
  newAchievement?: string;
  isRecorded: boolean;
};

/** Gathers what the places on the way out ask for, and what their screens show. */
export function useResultFlowHandlers({
  session: {gameType, unit, lesson, onPressContinue},
  flags,
  hasReview,
  newAchievement,
  isRecorded,
}: ResultFlowInput) {
  const {isReviewTabGame, isReviewExam, isModeExamFail, isModeTrial} = flags;
  const streak = useResultStreakFlow();
  const hasEarnedSaver = useAppSelector(selectIsShowStreakSaverEarnedModal);
  const challenge = useChallengePostLessonGate(!isModeExamFail);
  const {isShowRating} = useAfterLessonContext({unit, lesson, isReviewExam});
  const promotion = useOrlunePromotion({
    unit: unit ?? '',
    isRegularLesson: flags.isLessonSection && !isReviewTabGame,
  });
  const pushAsk = usePushAskAfterLesson();

  const wayOut = useWayOut({
    facts: {
      hasReview,
      hasStreakGrown: streak.isStreakIncreased,
      hasReachedMilestone: streak.milestoneHit !== null,
      hasEarnedSaver,
      ...challenge,
      // Whoever has a way of their own goes it without a question.
      isRatingDue: isShowRating && !onPressContinue,
      isPromotionDue: promotion.isEligible,
      isPushAskDue: pushAsk.isDue && streak.isStreakIncreased && !isModeExamFail,
    },
    isRecorded,
    leave: useAfterLessonAction({isModeTrial, onPressContinue}),
    leavesAtOnce: isModeTrial || !!onPressContinue,
  });

  return {
    wayOut,
    orluneModalProps: {
      gameType,
      onPressRedeem() {
        promotion.onRedeem();
        wayOut.goOn();
      },
      onPressClose() {
        promotion.onClose();
        wayOut.goOn();
      },
    },
    modalsProps: buildModalsProps({
      wayOut,
      streak,
      hasEarnedSaver,
      newAchievement,
      pushAskKind: pushAsk.kind,
      unit,
      lesson,
    }),
  };
}
