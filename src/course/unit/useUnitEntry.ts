import {StackActions, useIsFocused, useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {updateUnitContentIfNeeded} from '@/content/freshness/updateUnitContentIfNeeded';
import {getCourseState, selectDownloadedCourses} from '@/content/selectors/uniqueCourse';
import {getDownloadedUnits} from '@/content/selectors/unitContent';
import {useOnMount} from '@/lib/useOnMount';
import {COURSE_DOWNLOAD_SCREEN, DOWNLOAD_SCREEN} from '@/navigation/routeNames';
import {useAppSelector, useAppStore} from '@/store/hooks';
import {selectIsCourseDownloading} from '@/store/selectors/downloads';
import {contentDataSelectors} from '@/store/slices/contentData';
import {removeSpecificDownloadedCourse} from '@/store/slices/course';
import {
  getIsAppInChina,
  getIsStartFirstLesson,
  updateIsStartFirstLesson,
} from '@/store/slices/localSettings';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {resetSpeakingGameUsage} from '@/store/slices/storage';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {noteFirstLessonStart} from './firstLesson';
import {isOpenUnitComplete} from './unitCheck';
import {getVocabularySize} from './vocabularySize';

/**
 * What happens when a unit opens: a damaged or stale one is fetched again, and a lesson that
 * something else asked for starts by itself. Nothing of it while another screen is in front, which
 * would be the one to go.
 */
export function useUnitEntry(unit: string): void {
  const navigation = useNavigation();
  const {dispatch, getState} = useAppStore();
  const isFocused = useIsFocused();

  function fetchAgain() {
    const isUniqueCourse = uiSelectors.selectIsUniqueCourse(getState());
    const [screen, params] = isUniqueCourse
      ? [COURSE_DOWNLOAD_SCREEN, {isLessonRelated: true, isUniqueCourse, unit}]
      : [DOWNLOAD_SCREEN, {isLessonRelated: true, unit}];
    navigation.dispatch(StackActions.replace(screen, params));
  }

  const startLesson = (lesson: string) =>
    navigation.navigate('games', {
      screen: 'games',
      params: {lesson, unit, vocabulary: getVocabularySize(getState(), unit, Number(lesson))},
    });

  const enter = useEffectEvent(() => {
    if (!navigation.isFocused()) return;
    const state = getState();
    const isUniqueCourse = uiSelectors.selectIsUniqueCourse(state);
    if (!isOpenUnitComplete(state, unit)) {
      const what = isUniqueCourse ? 'Unique course content' : 'Content';
      BugTracker.notify(new Error(`${what} missing for unit ${unit}`));
      dispatch(
        isUniqueCourse
          ? removeSpecificDownloadedCourse(unit)
          : offlineContentActions.removeDownloadedUnit(unit),
      );
      fetchAgain();
      return;
    }
    if (getIsStartFirstLesson(state)) {
      dispatch(noteFirstLessonStart());
      dispatch(updateIsStartFirstLesson(false));
      startLesson('01');
      return;
    }
    const lesson = uiSelectors.selectCurrentSelectedLesson(state);
    const onDevice = isUniqueCourse ? selectDownloadedCourses(state) : getDownloadedUnits(state);
    if (
      uiSelectors.selectIsDeepLinkClicked(state) &&
      Number(lesson) > 0 &&
      onDevice.includes(unit)
    ) {
      dispatch(uiActions.setIsDeepLinkClicked(false));
      startLesson(lesson);
    }
  });

  const contentData = useAppSelector(contentDataSelectors.selectContentDataState);
  const course = useAppSelector(getCourseState);
  const isLinkWaiting = useAppSelector(uiSelectors.selectIsDeepLinkClicked);
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of these may ask for a step
  useEffect(() => {
    if (isFocused) enter();
  }, [isFocused, unit, contentData, course, isLinkWaiting]);

  useOnMount(() => {
    const state = getState();
    if (getIsAppInChina(state)) return;
    dispatch(resetSpeakingGameUsage());
    if (
      uiSelectors.selectIsUniqueCourse(state) ||
      selectIsCourseDownloading(state) ||
      !uiSelectors.selectIsInternetReachable(state) ||
      uiSelectors.selectIsDeepLinkClicked(state)
    ) {
      return;
    }
    const onStale = () => {
      if (navigation.isFocused()) fetchAgain();
    };
    void dispatch(updateUnitContentIfNeeded(unit, onStale));
  });
}
