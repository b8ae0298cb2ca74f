import {useNavigation} from '@react-navigation/native';
import {isInternetConnected} from '@/backend/connectivity';
import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {logEvent, updateUserProperties} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {
  leaveLessonBlockedOffline,
  leaveLessonPressed,
  leaveLessonStarted,
} from '@/curriculum/lessonBreadcrumbs';
import {getLessonType} from '@/curriculum/lessonStart';
import {GAME_TYPES, INTERNET_ONLY_GAME_TYPES} from '@/lib/gameTypes';
import {padToTwoDigits, unitNumber} from '@/lib/unitIds';
import type {LessonParams} from '@/navigation/routeParams';
import {useExamEngineForLessonStart} from '@/review/quiz-sessions/examEngine';
import {useAppStore} from '@/store/hooks';
import {selectLanguageState} from '@/store/slices/auth';
import {updateLatestPressedLesson} from '@/store/slices/localSettings';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {noteFirstLessonStart} from './firstLesson';
import type {ExtraGameType, UnitLesson} from './unitLessons';
import {getVocabularySize} from './vocabularySize';

/** Starts the lessons of a unit that is on the device. */
export function useStartUnitLesson(unit: string) {
  const navigation = useNavigation();
  const {dispatch, getState} = useAppStore();
  const getExamEngine = useExamEngineForLessonStart();
  const unit_id = unitNumber(unit);

  const openLesson = (params: LessonParams) =>
    navigation.navigate('games', {screen: 'games', params: {...params, unit}});

  function startVocabularyLesson(code: number) {
    const state = getState();
    const isUniqueCourse = uiSelectors.selectIsUniqueCourse(state);
    const lessonIndex = code - 1;
    const lesson = padToTwoDigits(code);
    const vocabulary = getVocabularySize(state, unit, code);
    const place = {formattedUnit: unit, lessonIndex};
    leaveBreadcrumb('Content: unit section pressed', {...place, isUniqueCourse});
    updateUserProperties({current_lesson: code, current_lesson_status: 'started'});
    dispatch(uiActions.updateCurrentSelectedLesson(lesson));
    if (!uiSelectors.selectIsDeepLinkClicked(state)) dispatch(updateLatestPressedLesson(lesson));
    dispatch(
      logEvent(AnalyticsEventName.LESSON_START, {
        is_unique_course: isUniqueCourse,
        lesson_id: code,
        lesson_type: GAME_TYPES.LESSON,
        unit_id,
      }),
    );
    dispatch(noteFirstLessonStart());
    const content = {hasContent: vocabulary > 0, vocabularySize: vocabulary};
    leaveBreadcrumb('Content: lesson navigation check', {...place, ...content}, 'process');
    openLesson({lesson, vocabulary});
  }

  async function handleLessonPress(gameType: ExtraGameType, code: number) {
    const isUniqueCourse = uiSelectors.selectIsUniqueCourse(getState());
    const trail = {
      ...selectLanguageState(getState()),
      gameType,
      isUniqueCourse,
      lesson: code,
      unit,
    };
    leaveLessonPressed(trail);
    dispatch(uiActions.updateCurrentSelectedLesson(padToTwoDigits(code)));
    updateUserProperties({current_lesson: code});
    if (!(await isInternetConnected()) && INTERNET_ONLY_GAME_TYPES.has(gameType)) {
      leaveLessonBlockedOffline({gameType, lesson: code, unit});
      dispatch(uiActions.setIsShowOfflineLearningModal(true));
      return;
    }
    const isExam = gameType === GAME_TYPES.EXAM;
    const exam_engine = isExam ? getExamEngine(unit) : undefined;
    updateUserProperties({current_lesson_status: 'started'});
    dispatch(
      logEvent(AnalyticsEventName.LESSON_START, {
        is_unique_course: isUniqueCourse,
        lesson_id: code,
        lesson_type: getLessonType(gameType),
        unit_id,
        ...(exam_engine && {exam_engine}),
      }),
    );
    leaveLessonStarted(trail);
    openLesson({gameType, ...(!isExam && {lesson: lessonParam(gameType, code)})});
  }

  return ({gameType, code}: UnitLesson) => {
    if (gameType) void handleLessonPress(gameType, code);
    else startVocabularyLesson(code);
  };
}

/** Grammar pages are filed under the first lesson. */
const lessonParam = (gameType: ExtraGameType, code: number) =>
  gameType === GAME_TYPES.GRAMMAR ? '01' : String(code);
