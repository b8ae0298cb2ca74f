import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {getUnitAnalytics} from '@/curriculum/lessonStart';
import {VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {selectTargetLanguage} from '@/store/slices/auth';
import type {CompletedActivity} from './completedActivity';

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
    const {unit, lesson, info, chatbotId, recommended} = activity;
    const state = getState();
    const targetLanguage = selectTargetLanguage(state);
    const isFirstLesson = chatbotId || VOCABULARY_LESSON_CODES.includes(lesson ?? 0);
    dispatch(
      logEvent(
        AnalyticsEventName.LESSON_COMPLETE,
        {
          is_exam_passed: info.isModeExamSuccess,
          is_unique_course: state.ui.isUniqueCourse,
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
