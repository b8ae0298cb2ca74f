import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName, AnalyticsParameterValue} from '@/config/analytics/vocabulary';
import type {PlayedRecipeName} from '@/lesson/recipes/chooseRecipe';
import {GAME_GRAMMAR_GYM_CODE, GAME_TYPES, VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import type {GrammarGymScene} from '@/navigation/routeParams';
import type {CompletedActivity} from '@/progress/completion/completedActivity';
import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {selectTargetLanguage} from '@/store/slices/auth';
import {lessonRecipeAnalytics} from './lessonBreadcrumbs';
import {getUnitAnalytics, type UnitAnalytics} from './lessonStart';

// What "lesson_end" tells of a lesson that the learner left, and "lesson_complete" of one that is done. It
// differs from one kind of lesson to the other.

type LeftLesson = {
  isCorrectMistakes: boolean;
  gameId?: string;
  isUniqueCourse: boolean;
  /** 0 for guests. */
  lessonId: number;
  lessonName: string | null;
  /** Of the very first lesson only; from 1. */
  stepIndex?: number;
  unitAnalytics: UnitAnalytics;
  recipe?: PlayedRecipeName;
  examEngine?: string;
};

export const logLessonEnd = (lesson: LeftLesson): AppThunk =>
  logEvent(AnalyticsEventName.LESSON_END, {
    correct_mistake: lesson.isCorrectMistakes,
    game_type: lesson.gameId,
    is_unique_course: lesson.isUniqueCourse,
    lesson_id: lesson.lessonId,
    lesson_type: lesson.lessonName,
    ...(lesson.stepIndex && {step_index: lesson.stepIndex}),
    ...lesson.unitAnalytics,
    ...lessonRecipeAnalytics(lesson.recipe),
    ...(lesson.examEngine && {exam_engine: lesson.examEngine}),
  });

type LessonTotals = {
  bananas: number;
  coins: number;
  completedLessons: number;
  usedLanguages: string[];
  isLanguageLearned: boolean;
};

export const logLessonComplete =
  (activity: CompletedActivity, totals: LessonTotals): AppThunk =>
  (dispatch, getState) => {
    const {unit, lesson, info, chatbotId, recommended, isUniqueCourse = false} = activity;
    const state = getState();
    const targetLanguage = selectTargetLanguage(state);
    const isFirstLesson = chatbotId || VOCABULARY_LESSON_CODES.includes(lesson ?? 0);
    dispatch(
      logEvent(
        AnalyticsEventName.LESSON_COMPLETE,
        {
          is_exam_passed: info.isModeExamSuccess,
          is_unique_course: isUniqueCourse,
          lesson_id: lesson ?? '',
          lesson_type: info.lessonName,
          ...(unit === null
            ? {unit_id: ''}
            : getUnitAnalytics(selectCurrentCurriculumUnitIds(state), String(unit))),
          ...(recommended !== undefined && {recommended}),
          ...activity.extraCompleteProperties,
        },
        {
          banana_points: totals.bananas,
          coins: totals.coins,
          complete_lesson_today: true,
          ...(isFirstLesson && {first_lesson_status: 'completed'}),
          fluency: info.currentFluency,
          [`lessons_completed_${targetLanguage}`]: totals.completedLessons,
          total_lesson_completed: totals.completedLessons,
          learned_languages: totals.isLanguageLearned ? totals.usedLanguages : info.usedLanguageIds,
          total_learned_languages: totals.usedLanguages.length,
          target_language: selectTargetLanguageData(state).lang,
          target_language_iso: targetLanguage,
        },
      ),
    );
  };

type GuestLesson = {
  unit: string;
  lesson: string;
  lessonName: string | null;
  isDialogue: boolean;
  recommended?: boolean;
  extraCompleteProperties?: Record<string, unknown>;
};

/** Guests have no progress that it could tell of. */
export const logGuestLessonComplete =
  ({unit, lesson, lessonName, isDialogue, recommended, ...more}: GuestLesson): AppThunk =>
  (dispatch, getState) => {
    const unitAnalytics = getUnitAnalytics(selectCurrentCurriculumUnitIds(getState()), unit);
    const isFirstLesson = isDialogue || VOCABULARY_LESSON_CODES.includes(Number(lesson));
    dispatch(
      logEvent(
        AnalyticsEventName.LESSON_COMPLETE,
        {
          ...unitAnalytics,
          lesson_id: Number(lesson),
          lesson_type: lessonName,
          ...(recommended !== undefined && {recommended}),
          ...more.extraCompleteProperties,
        },
        isFirstLesson ? {first_lesson_status: 'completed'} : undefined,
      ),
    );
  };

// What all events of these lessons have in common.

export const dialogueLessonProperties = (unit_id: number) => ({
  lesson_type: AnalyticsParameterValue.CHATBOT,
  unit_id,
});

export const aiTutorLessonProperties = (lesson_id: string, unit?: {unit_id?: number}) => ({
  lesson_id,
  lesson_type: 'ai_tutor',
  ...unit,
});

export const getGrammarGymLessonProperties = ({pathUnitId, source, unitId}: GrammarGymScene) => ({
  lesson_id: GAME_GRAMMAR_GYM_CODE,
  lesson_type: GAME_TYPES.GRAMMAR_GYM,
  source,
  unit_id: Number(pathUnitId),
  unit_storage_id: Number(unitId),
});
