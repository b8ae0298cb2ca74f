import {useNavigation} from '@react-navigation/native';
import {useState} from 'react';
import {logEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {getDownloadedUnits} from '@/content/selectors/unitContent';
import {leaveLessonBlockedOffline} from '@/curriculum/lessonBreadcrumbs';
import {buildLessonStartPayload} from '@/curriculum/lessonStart';
import {GAME_TYPES, INTERNET_ONLY_GAME_TYPES} from '@/lib/gameTypes';
import {padUnitId, unitNumber} from '@/lib/unitIds';
import {DOWNLOAD_SCREEN} from '@/navigation/routeNames';
import {useExamEngineForLessonStart} from '@/review/quiz-sessions/examEngine';
import {useAppStore} from '@/store/hooks';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {selectIsCourseDownloading} from '@/store/selectors/downloads';
import {uiActions, uiSelectors} from '@/store/slices/ui';

/** Starts a lesson of the path by what the store knows at that moment, not when the path was drawn. */
export function useLessonNavigation() {
  const navigation = useNavigation();
  const store = useAppStore();
  const getExamEngine = useExamEngineForLessonStart();
  const [isDownloadModalShown, setIsDownloadModalShown] = useState(false);

  function onLessonPress(
    unitId: string,
    lesson: string | undefined,
    gameType: string | undefined,
    recommended: boolean,
  ) {
    const state = store.getState();
    const unitStorageId = unitNumber(unitId);
    const position = selectCurrentCurriculumUnitIds(state).indexOf(unitId) + 1;
    const unit = padUnitId(unitId);
    // The learner may come from the unique course.
    store.dispatch(uiActions.setIsUniqueCourseSelected(false));
    updateUserProperties({
      current_lesson_status: 'started',
      current_unit: position,
      ...(lesson && {current_lesson: Number(lesson)}),
    });

    const isReachable = uiSelectors.selectIsInternetReachable(state);
    if (isReachable === false && gameType && INTERNET_ONLY_GAME_TYPES.has(gameType)) {
      leaveLessonBlockedOffline({
        gameType,
        lesson: lesson ? Number(lesson) : null,
        unit: unitStorageId ? String(unitStorageId) : null,
      });
      store.dispatch(uiActions.setIsShowOfflineLearningModal(true));
      return;
    }

    const isOnDevice = getDownloadedUnits(state).includes(unit);
    const isCourseDownloading = selectIsCourseDownloading(state);
    if (!isOnDevice && isCourseDownloading && isReachable) {
      setIsDownloadModalShown(true);
      return;
    }
    const lessonStart = buildLessonStartPayload({
      gameType,
      lesson,
      recommended,
      unitId: position,
      unitStorageId,
      examEngine: gameType === GAME_TYPES.EXAM ? getExamEngine(unitId) : undefined,
    });
    store.dispatch(logEvent(AnalyticsEventName.LESSON_START, lessonStart));
    const params = {...(gameType && {gameType}), ...(lesson && {lesson}), recommended, unit};
    if (isOnDevice) {
      navigation.navigate('games', {screen: 'games', params});
    } else {
      navigation.navigate(DOWNLOAD_SCREEN, {...params, isLessonRelated: true});
    }
  }

  return {isDownloadModalShown, setIsDownloadModalShown, onLessonPress};
}
