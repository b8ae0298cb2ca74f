import type {AppThunk} from './rootReducer';
import {resetData} from './slices/chatbot';
import {resetDownloadedCourse} from './slices/course';
import {offlineContentActions} from './slices/offlineContent';

/** Empties what belongs to the learner's course besides its normal units: dialogues, old unit data, the unique course. */
export const resetCourseData = (): AppThunk => dispatch => {
  dispatch(resetData());
  dispatch(offlineContentActions.resetUnitData());
  dispatch(resetDownloadedCourse());
};
