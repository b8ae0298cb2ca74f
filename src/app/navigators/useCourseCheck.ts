import {useLayoutEffect} from 'react';
import {whenIdle} from '@/lib/whenIdle';
import {navigationRef} from '@/navigation/navigationRef';
import {COURSE_SELECTOR_SCREEN} from '@/navigation/routeNames';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {isCourseMissing} from '@/store/selectors/languages';
import {selectCurrentUserData, selectTargetLanguage} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {updateIsTargetLanguageExists} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';

/** Sends a learner without a course to choose one; otherwise the modals and links may begin. */
export function useCourseCheck(): void {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const {uid, isAnonymous} = useAppSelector(selectCurrentUserData);
  const isFetchingUserData = useAppSelector(uiSelectors.selectIsFetchingUserData);
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const courses = useAppSelector(selectLanguageCourses);

  useLayoutEffect(() => {
    const isSettled =
      !!uid &&
      !isAnonymous &&
      !isFetchingUserData &&
      !uiSelectors.selectIsChangingLanguageCourse(store.getState());
    if (isSettled && isCourseMissing(targetLanguage, courses)) {
      return whenIdle(() => navigationRef.navigate(COURSE_SELECTOR_SCREEN));
    }
    dispatch(updateIsTargetLanguageExists(true));
  }, [uid, isAnonymous, isFetchingUserData, targetLanguage, courses, dispatch, store]);
}
