import type {AppThunk} from './rootReducer';
import {resetData, setRestrictedChatbotUnits} from './slices/chatbot';
import {resetDownloadedCourse} from './slices/course';
import {offlineContentActions} from './slices/offlineContent';

/** For resets that would also empty the lists of what the learner's organisation withholds. */
export const keepingRestrictions =
  (reset: () => void): AppThunk =>
  (dispatch, getState) => {
    const {offlineContent, chatbot} = getState();
    reset();
    dispatch(offlineContentActions.setRestrictedUnits(offlineContent.restrictedUnits));
    dispatch(setRestrictedChatbotUnits(chatbot.restrictedChatbotUnits));
  };

/** Empties what belongs to the learner's course besides its normal units: dialogues, old unit data, the unique course. */
export const resetCourseData = (): AppThunk => dispatch => {
  dispatch(keepingRestrictions(() => dispatch(resetData())));
  dispatch(offlineContentActions.resetUnitData());
  dispatch(resetDownloadedCourse());
};
