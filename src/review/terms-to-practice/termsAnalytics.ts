import type {ExamEngine} from '../quiz-sessions/examEngine';
import {REVIEW_ANALYTICS} from '../reviewAnalytics';

const review_type = REVIEW_ANALYTICS.REVIEW_TYPE.TERMS_TO_PRACTICE;

export const termsToPracticeSessionProperties = (unit_id: number) => ({review_type, unit_id});

export const termsToPracticeCompleteProperties = (
  unit_id: number,
  cleared_word_count: number,
  remaining_word_count: number,
) => ({review_type, unit_id, cleared_word_count, remaining_word_count});

/** What an exam changed in the words to practise. */
export const buildExamCompleteProperties = ({
  engine,
  clearedCount,
  addedCount,
  weakBeforeCount,
}: {
  engine: ExamEngine;
  clearedCount: number;
  addedCount: number;
  weakBeforeCount: number;
}) => ({
  added_word_count: addedCount,
  exam_engine: engine,
  remaining_word_count: weakBeforeCount - clearedCount + addedCount,
  ...(engine === 'adaptive' && {cleared_word_count: clearedCount}),
});
