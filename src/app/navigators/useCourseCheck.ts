import {useFocusEffect} from '@react-navigation/native';
import {useCallback} from 'react';
import {whenIdle} from '@/lib/whenIdle';
import {navigationRef} from '@/navigation/navigationRef';
import {COURSE_SELECTOR_SCREEN} from '@/navigation/routeNames';
import {useAppDispatch, useAppSelector, useAppStore} from '@/store/hooks';
import {isCourseMissing} from '@/store/selectors/languages';
import {selectCurrentUserData, selectTargetLanguage} from '@/store/slices/auth';
import {selectLanguageCourses} from '@/store/slices/global';
import {updateIsTargetLanguageExists} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';

/**
 * Sends a learner without a course to choose one. Modals and links begin once there is one: in the
 * picker a tap already takes effect, but the learner may still take it back.
 */
export function useCourseCheck(): void {
  const dispatch = useAppDispatch();
  const store = useAppStore();
  const {uid, isAnonymous} = useAppSelector(selectCurrentUserData);
  const isFetchingUserData = useAppSelector(uiSelectors.selectIsFetchingUserData);
  const targetLanguage = useAppSelector(selectTargetLanguage);
  const courses = useAppSelector(selectLanguageCourses);

  useFocusEffect(
    useCallback(() => {
      if (!isCourseMissing(targetLanguage, courses)) {
        dispatch(updateIsTargetLanguageExists(true));
        return;
      }
      const isSettled =
        !!uid &&
        !isAnonymous &&
        !isFetchingUserData &&
        !uiSelectors.selectIsChangingLanguageCourse(store.getState());
      if (isSettled) return whenIdle(() => navigationRef.navigate(COURSE_SELECTOR_SCREEN));
    }, [uid, isAnonymous, isFetchingUserData, targetLanguage, courses, dispatch, store]),
  );
}
