import {useEffect, useEffectEvent, useRef} from 'react';
import {refreshUnitContentIfStaleWithoutRedirect} from '@/content/freshness/updateUnitContentIfNeeded';
import {playResultGameSound} from '@/exercise/sounds/playFile';
import {whenIdle} from '@/lib/whenIdle';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectIsCourseDownloading} from '@/store/selectors/downloads';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {userPreferenceSelectors} from '@/store/slices/userPreference';

type ResultScreenEffectsInput = {
  unit?: string;
  lessonName: string | null;
  isReviewTabGame: boolean;
  isModeTrial: boolean;
  isModeExamFail: boolean;
  showLessonReview: boolean;
  startInitialAnimation: (onComplete: () => void) => void;
  onEntranceComplete: () => void;
};

/** A good moment to look for newer content: nothing else needs the network or the unit now. */
const canCheckContent = (state: RootState) =>
  !getIsAppInChina(state) &&
  !uiSelectors.selectIsUniqueCourse(state) &&
  !selectIsCourseDownloading(state) &&
  uiSelectors.selectIsInternetReachable(state) === true &&
  !uiSelectors.selectIsDeepLinkClicked(state);

/** Tells the rest of the app that a lesson has ended, and lets the result come in after its review. */
export function useResultScreenEffects({
  unit,
  lessonName,
  isReviewTabGame,
  isModeTrial,
  isModeExamFail,
  showLessonReview,
  startInitialAnimation,
  onEntranceComplete,
}: ResultScreenEffectsInput) {
  const dispatch = useAppDispatch();
  const isEffectEnabled = useAppSelector(userPreferenceSelectors.selectIsEffectEnabled);
  const isCheckDue = useAppSelector(canCheckContent) && !isReviewTabGame;

  useEffect(() => {
    if (!unit || !isCheckDue) return;
    return whenIdle(() => void dispatch(refreshUnitContentIfStaleWithoutRedirect(unit)));
  }, [unit, isCheckDue, dispatch]);

  const isSettled = useRef(false);
  const complete = useEffectEvent(() => {
    if (isSettled.current) return;
    isSettled.current = true;
    onEntranceComplete();
  });
  const comeIn = useEffectEvent(() => {
    startInitialAnimation(complete);
    playResultGameSound(isModeExamFail, isEffectEnabled);
  });
  useEffect(() => {
    if (!isModeTrial) dispatch(uiActions.setIsAfterLesson(true));
    if (!showLessonReview) comeIn();
  }, [showLessonReview, isModeTrial, dispatch]);
  useEffect(() => {
    dispatch(offlineContentActions.setLastLessonType(lessonName));
  }, [lessonName, dispatch]);
  // A link or a notification may take the learner away before the result has come in.
  useEffect(() => complete, []);

  useEffect(() => {
    dispatch(uiActions.setIsResultFlowActive(true));
    return () => {
      dispatch(uiActions.setIsResultFlowActive(false));
    };
  }, [dispatch]);

  return {
    /** The activity goes on: what comes next has a result of its own, and this one doesn't count. */
    playOn: (run: () => void) => () => {
      isSettled.current = true;
      run();
    },
  };
}
