import {createSelector} from '@reduxjs/toolkit';
import type {RootState} from '../rootReducer';
import {selectCurrentUserID, selectTargetLanguage} from '../slices/auth';
import {UNIT_SIZE_MB, type UnitStatus} from '../slices/offlineMode';

export const getOfflineModeState = (state: RootState) => state.offlineMode;
export const selectNormalUnits = (state: RootState) => state.offlineMode.normalUnits;
export const selectUniqueUnits = (state: RootState) => state.offlineMode.uniqueUnits;
export const selectChatbotUnits = (state: RootState) => state.offlineMode.chatbotUnits;
/** Whether the learner wants the whole course on the device. */
export const selectIsDownloadAll = (state: RootState) => state.offlineMode.isDownloadAll;
export const selectOfflineModeAnalytics = (state: RootState) => state.offlineMode.analytics;
export const selectOfflineModeDatabaseOperations = (state: RootState) =>
  state.offlineMode.databaseOperations;
export const selectCurrentUserLeaderBoardOfflineMode = (state: RootState) =>
  state.offlineMode.currentUserLeaderBoard;
/** What the learner has finished in this course, and is still to get. */
export const selectUnrecordedResults = (state: RootState) =>
  state.offlineMode.unrecordedResults.filter(
    ({uid, targetLanguage}) =>
      uid === selectCurrentUserID(state) && targetLanguage === selectTargetLanguage(state),
  );
export const selectIsDownloadCompletedEventPending = (state: RootState) =>
  state.offlineMode.isDownloadCompletedEventPending;

export const selectAllUnitsState = createSelector(
  [selectChatbotUnits, selectNormalUnits, selectUniqueUnits],
  (chatbot, normal, unique) => ({chatbot, normal, unique}),
);

const selectCounts = createSelector([selectAllUnitsState], categories => {
  const entries = Object.values(categories).flatMap(units => Object.values(units));
  const count = (wanted: UnitStatus) => entries.filter(({status}) => status === wanted).length;
  return {all: entries.length, pending: count('pending'), completed: count('completed')};
});

/** No unit waits for its download any more; failed ones don't hold this back. */
export const selectIsDownloadCompleted = (state: RootState): boolean => {
  const {all, pending} = selectCounts(state);
  return all > 0 && pending === 0;
};

/** Whether the course is on its way; the learner's wish stands also when all of it has come. */
export const selectIsCourseDownloading = (state: RootState): boolean =>
  selectIsDownloadAll(state) && !selectIsDownloadCompleted(state);

/** Whole percent. */
export const selectOverallDownloadProgress = (state: RootState): number => {
  const {all, completed} = selectCounts(state);
  return all === 0 ? 0 : Math.round((completed * 100) / all);
};

/** Megabytes, estimated by the number of units. */
export const selectPendingDownloadSize = (state: RootState): number =>
  selectCounts(state).pending * UNIT_SIZE_MB;
export const selectCompletedDownloadSize = (state: RootState): number =>
  selectCounts(state).completed * UNIT_SIZE_MB;
