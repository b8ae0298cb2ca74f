import {useEffect} from 'react';
import {selectLongestStreak} from '@/motivation/streak/streakReaders';
import {selectIsLanguageProgressSynced} from '@/progress/progressSyncKey';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentUserID, selectTargetLanguage} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {selectIsShowWelcomeModal, updateIsShowWelcomeModal} from '@/store/slices/localSettings';
import {profileProgressSelectors} from '@/store/slices/profileProgress';

const selectHasCourse = (state: RootState) =>
  selectTargetLanguage(state) in selectLanguageCourses(state);

/** In any language: every lesson makes a streak of at least one day. */
const selectHasEverLearnt = (state: RootState) =>
  selectLongestStreak(state) > 0 || profileProgressSelectors.selectHaveLearntSomeUnits(state);

/** Without an account there is nothing to wait for. */
const selectIsProgressKnown = (state: RootState) =>
  !selectCurrentUserID(state) || selectIsLanguageProgressSynced(state);

/** The welcome leads into a first lesson. On a new device only the backend knows who has had theirs. */
export function useIsWelcomeDue(): boolean {
  const dispatch = useAppDispatch();
  const isUnanswered = useAppSelector(selectIsShowWelcomeModal);
  const hasCourse = useAppSelector(selectHasCourse);
  const hasEverLearnt = useAppSelector(selectHasEverLearnt);
  const isProgressKnown = useAppSelector(selectIsProgressKnown);

  const isNeedless = isUnanswered && hasEverLearnt;
  useEffect(() => {
    if (isNeedless) dispatch(updateIsShowWelcomeModal(false));
  }, [isNeedless, dispatch]);

  return isUnanswered && !hasEverLearnt && hasCourse && isProgressKnown;
}
