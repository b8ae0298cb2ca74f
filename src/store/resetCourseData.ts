import type {AppThunk} from './rootReducer';
import {resetData, setRestrictedChatbotUnits} from './slices/chatbot';
import {contentDataActions} from './slices/contentData';
import {resetDownloadedCourse, resetUniqueCourse} from './slices/course';
import {grammarAndCultureActions} from './slices/grammarAndCulture';
import {offlineContentActions} from './slices/offlineContent';
import {downloadAllUnits, resetAllDownloadedUnits} from './slices/offlineMode';

/** For resets that would also empty the lists of what the learner's organisation withholds. */
export const keepingRestrictions =
  (reset: () => void): AppThunk =>
  (dispatch, getState) => {
    const {offlineContent, chatbot} = getState();
    reset();
    dispatch(offlineContentActions.setRestrictedUnits(offlineContent.restrictedUnits));
    dispatch(setRestrictedChatbotUnits(chatbot.restrictedChatbotUnits));
  };

/**
 * Empties what belongs to the learner's course besides its normal units: dialogues, old unit data, the unique course,
 * and what was done with the AI tutor, unless it is the same course that is fetched anew.
 */
export const resetCourseData =
  ({isSameCourse} = {isSameCourse: false}): AppThunk =>
  dispatch => {
    dispatch(keepingRestrictions(() => dispatch(resetData({isSameCourse}))));
    dispatch(offlineContentActions.resetUnitData());
    dispatch(resetDownloadedCourse());
  };

/** Another course has other units under the same numbers. */
export const dropCourseContent = (): AppThunk => dispatch => {
  dispatch(downloadAllUnits(false));
  dispatch(resetAllDownloadedUnits());
  dispatch(contentDataActions.resetContentData());
  dispatch(
    keepingRestrictions(() => {
      dispatch(offlineContentActions.resetOfflineContent());
      dispatch(resetData());
    }),
  );
  dispatch(resetUniqueCourse());
  dispatch(grammarAndCultureActions.clearWordpressData());
};
