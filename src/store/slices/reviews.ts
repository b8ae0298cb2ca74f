import {createAction, createReducer} from '@reduxjs/toolkit';

export const REVIEW_REDUCER_ACTION = {
  SAVE_LAST_TARGET_LANGUAGE_UNITS: 'SAVE_LAST_TARGET_LANGUAGE_UNITS',
} as const;

/** Unit data of the courses that the learner left, so that it is there when they come back. */
type ReviewsState = {reviewUnits: Record<string, Record<string, unknown>> | null};

export const REVIEWS_INITIAL_STATE: ReviewsState = {reviewUnits: null};

export const saveLastTargetLanguageUnits = createAction<{
  targetLanguage: string;
  units: Record<string, unknown>;
}>(REVIEW_REDUCER_ACTION.SAVE_LAST_TARGET_LANGUAGE_UNITS);

export const reviewsReducer = createReducer(REVIEWS_INITIAL_STATE, on => {
  on.addCase(saveLastTargetLanguageUnits, (state, {payload}) => {
    state.reviewUnits = {...state.reviewUnits, [payload.targetLanguage]: payload.units};
  });
});
