import {useEffect} from 'react';
import {selectLongestStreak} from '@/progress/streak/streakReaders';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectTargetLanguage} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {selectIsShowWelcomeModal, updateIsShowWelcomeModal} from '@/store/slices/localSettings';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {uiSelectors} from '@/store/slices/ui';

const selectHasCourse = (state: RootState) =>
  selectTargetLanguage(state) in selectLanguageCourses(state);

/** In any language: every lesson makes a streak of at least one day. */
const selectHasEverLearnt = (state: RootState) =>
  selectLongestStreak(state) > 0 || profileProgressSelectors.selectHaveLearntSomeUnits(state);

/**
 * The welcome leads into a first lesson, so it goes again when the backend knows of an earlier one. It
 * does not wait for that unseen: it would come over the lesson that the learner has opened meanwhile.
 */
export function useIsWelcomeDue(): boolean {
  const dispatch = useAppDispatch();
  const isUnanswered = useAppSelector(selectIsShowWelcomeModal);
  const hasCourse = useAppSelector(selectHasCourse);
  const hasEverLearnt = useAppSelector(selectHasEverLearnt);
  const isCovered = useAppSelector(uiSelectors.selectSpinnerVisible);

  const isNeedless = isUnanswered && hasEverLearnt;
  useEffect(() => {
    if (isNeedless) dispatch(updateIsShowWelcomeModal(false));
  }, [isNeedless, dispatch]);

  return isUnanswered && !hasEverLearnt && hasCourse && !isCovered;
}
