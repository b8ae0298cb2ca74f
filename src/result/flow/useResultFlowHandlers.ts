import {useNavigation} from '@react-navigation/native';
import {useEffect, useRef} from 'react';
import {useUnitAnalytics} from '@/curriculum/lessonStart';
import {
  type ExitInterceptor,
  wrapExitWithChallengeInvite,
} from '@/motivation/challenges/exitInterceptor';
import type {useResultStreakFlow} from '@/motivation/streak/after-lesson/useResultStreakFlow';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {useOrlunePromotion} from '../orlune/useOrlunePromotion';
import {planAfterLessonAction, runAfterLessonAction} from './afterLessonAction';
import {useFirstLessonStatusEvent} from './firstLessonStatus';
import {leaveTutorial} from './leaveTutorial';
import {useResultRating} from './useResultRating';

const RETURN_AFTER_PROMOTION_MS = 200;

export type ResultFlowInput = {
  unit?: string;
  lesson?: string;
  /** A lesson of the path. */
  isRegularLesson: boolean;
  isModeTrial: boolean;
  isShowRating: boolean;
  isUnitOneLessonOneCompleted: boolean;
  /** A question about reminders comes before the way home. */
  isPushAskDue?: boolean;
  /** Replaces the way out, where the caller has one of its own. */
  onPressContinue?: () => void;
  setShowRestartModal: (isShown: boolean) => void;
  streak: Pick<
    ReturnType<typeof useResultStreakFlow>,
    | 'isStreakSceneModal'
    | 'isShowStreakSaverEarnedModal'
    | 'onStreakMilestonesProgressPress'
    | 'onEarnedStreakSaverMainButtonPress'
    | 'setMilestoneHit'
    | 'setShowMilestoneReward'
  >;
  interceptAfterLessonExit?: ExitInterceptor;
  interceptBeforeHome?: ExitInterceptor;
};

/** The ways on from a result. Screens in between take the exit over and resume it. */
export function useResultFlowHandlers({
  unit = '',
  lesson,
  isRegularLesson,
  isModeTrial,
  isShowRating,
  isUnitOneLessonOneCompleted,
  isPushAskDue = false,
  onPressContinue,
  setShowRestartModal,
  streak,
  interceptAfterLessonExit,
  interceptBeforeHome,
}: ResultFlowInput) {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const navigation = useNavigation();
  const unitAnalytics = useUnitAnalytics(unit);
  const recordFirstLessonStatus = useFirstLessonStatusEvent();

  // Buttons, sheets and timers may all ask to leave. The learner leaves once, and not after the
  // result has gone: what is on the screen then would be closed instead.
  const hasLeft = useRef(false);
  const cancellations = useRef<(() => void)[]>([]);
  useEffect(
    () => () => {
      for (const cancel of cancellations.current) cancel();
    },
    [],
  );
  const leave = (go: () => void) => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    go();
  };
  const later = (run: () => void, milliseconds: number) => {
    const timer = setTimeout(run, milliseconds);
    cancellations.current.push(() => clearTimeout(timer));
  };

  const goBack = () => leave(() => navigation.goBack());
  const navigateUser = () => {
    if (!interceptBeforeHome?.(goBack)) goBack();
  };

  const orlune = useOrlunePromotion({
    unit,
    isRegularLesson,
    isBlocked: isShowRating || isPushAskDue,
    onAfterDismiss: () => later(navigateUser, RETURN_AFTER_PROMOTION_MS),
  });
  const rating = useResultRating({lesson, unitAnalytics, navigateUser, later});

  const proceedAfterLesson = () => {
    recordFirstLessonStatus();
    setShowRestartModal(false);
    const action = planAfterLessonAction({
      isModeTrial,
      isAppInChina: getIsAppInChina(store.getState()),
      isUnitOneLessonOneCompleted,
      isShowRating,
      isOrluneEligible: orlune.isEligible,
    });
    const cancel = runAfterLessonAction(action, {
      leaveTutorial: () => leave(() => dispatch(leaveTutorial())),
      navigateUser,
      setRatingVisible: rating.setIsRatingVisible,
      setOrluneShown: orlune.setIsShown,
    });
    if (cancel) cancellations.current.push(cancel);
  };
  const onMainButtonPress = () => {
    if (!interceptAfterLessonExit?.(proceedAfterLesson)) proceedAfterLesson();
  };
  const continueAction = wrapExitWithChallengeInvite(
    interceptAfterLessonExit,
    wrapExitWithChallengeInvite(
      interceptBeforeHome,
      onPressContinue && (() => leave(onPressContinue)),
    ),
  );
  const leaveResult = continueAction ?? onMainButtonPress;

  return {
    /** The caller's way out, if there is one. */
    onPressContinue: continueAction,
    navigateUser,
    orlune,
    rating,
    onMainButtonPress,
    onPrimaryButtonPress() {
      if (streak.isStreakSceneModal) streak.onStreakMilestonesProgressPress();
      else if (streak.isShowStreakSaverEarnedModal) streak.onEarnedStreakSaverMainButtonPress();
      else leaveResult();
    },
    onMilestoneRewardContinue() {
      streak.setMilestoneHit(null);
      streak.setShowMilestoneReward(false);
      if (streak.isShowStreakSaverEarnedModal) streak.onEarnedStreakSaverMainButtonPress();
      else leaveResult();
    },
    handleRestartButtonPress: () => setShowRestartModal(true),
  };
}
