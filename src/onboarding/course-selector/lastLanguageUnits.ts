import {resetCourseData} from '@/store/resetCourseData';
import type {AppThunk} from '@/store/rootReducer';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {saveLastTargetLanguageUnits} from '@/store/slices/reviews';

/*
 * In China a course's units are too slow to fetch again each time the learner comes back to it, so
 * they are kept for every language.
 */

export const replaceLocalUnits =
  (units: Record<string, unknown>): AppThunk =>
  dispatch => {
    dispatch(offlineContentActions.replaceLocalUnits(units));
  };

export const fetchChineseReviewVocabularyContent =
  (targetLanguage: string): AppThunk =>
  (dispatch, getState) => {
    const units = getState().reviews.reviewUnits?.[targetLanguage];
    if (units) dispatch(replaceLocalUnits(units));
  };

/** `units` are those of the previous course, read before its content went. */
export const doSaveLastTargetLanguageUnits =
  (previousLanguage: string, newLanguage: string, units: Record<string, unknown>): AppThunk =>
  (dispatch, getState) => {
    dispatch(saveLastTargetLanguageUnits({targetLanguage: previousLanguage, units}));
    if (getState().reviews.reviewUnits?.[newLanguage]) {
      dispatch(fetchChineseReviewVocabularyContent(newLanguage));
    } else {
      dispatch(resetCourseData());
    }
  };
