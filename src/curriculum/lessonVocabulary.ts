import {useState} from 'react';
import {selectCourseCrowns} from '@/content/selectors/uniqueCourse';
import {selectSpecificTargetWords} from '@/content/selectors/unitContent';
import {RESULT_MODE} from '@/lib/constants';
import {VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import {isPlainRecord} from '@/lib/isPlainRecord';
import {useAppStore} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {uiSelectors} from '@/store/slices/ui';
import {resolveLessonCrowns} from './tiles/lessonCrowns';

type EndedLesson = {
  unit?: string;
  lesson?: string;
  mode: string;
  isReviewTabGame: boolean;
};

/** One of the lessons that teach new words. */
export const isVocabularyLesson = ({mode, lesson, isReviewTabGame}: Omit<EndedLesson, 'unit'>) =>
  mode === RESULT_MODE.LESSON_COMPLETED &&
  !isReviewTabGame &&
  VOCABULARY_LESSON_CODES.includes(Number(lesson));

/** `targetWords` has one map of words for each lesson. */
export function getLessonVocabularyCount(targetWords: unknown, lesson?: string): number {
  const words = Array.isArray(targetWords) ? targetWords[Number(lesson) - 1] : undefined;
  return isPlainRecord(words) ? Object.keys(words).length : 0;
}

/** The words that a lesson added to the learner's vocabulary; none when it is repeated. */
export function countNewWords(state: RootState, ended: EndedLesson): number | null {
  const {unit = '', lesson = ''} = ended;
  if (!isVocabularyLesson(ended)) return null;
  const isUniqueCourse = uiSelectors.selectIsUniqueCourse(state);
  const {crowns} = resolveLessonCrowns(
    isUniqueCourse ? selectCourseCrowns(state) : profileProgressSelectors.selectUnitCrowns(state),
    isUniqueCourse ? [] : profileProgressSelectors.selectEquivalentUnitGroups(state),
    String(Number(unit)),
    String(Number(lesson)),
    isUniqueCourse ? undefined : new Set(selectCurrentCurriculumUnitIds(state)),
  );
  if (crowns > 0) return null;
  return (
    getLessonVocabularyCount(selectSpecificTargetWords(state, unit, isUniqueCourse), lesson) || null
  );
}

/** Counted when the result opens: once the lesson is recorded it no longer is the first time. */
export function useLessonVocabularyCount(ended: EndedLesson): number | null {
  const store = useAppStore();
  return useState(() => countNewWords(store.getState(), ended))[0];
}
