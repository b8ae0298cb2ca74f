import {createSelector} from '@reduxjs/toolkit';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {checkIfDateIsValid, isYesterdayOrPast} from '@/lib/dates';
import {cancelTodaysReminder} from '@/notifications/schedule/localReminders';
import type {AppThunk} from '@/store/rootReducer';
import {userPreferenceActions, userPreferenceSelectors} from '@/store/slices/userPreference';

/** Whoever has learned today needs no reminder any more. */
export const updateHasUserLearnedToday =
  (hasLearned: boolean): AppThunk =>
  dispatch => {
    updateUserProperties({complete_lesson_today: hasLearned});
    dispatch(userPreferenceActions.setHasUserLearnedToday(hasLearned));
    if (hasLearned) void cancelTodaysReminder();
  };

/** Whether the mark speaks of an earlier day. */
export const selectShouldResetUserHasLearnedToday = createSelector(
  // The day is part of the question, or yesterday's answer would be kept after midnight.
  [userPreferenceSelectors.selectUserLearnedDate, () => new Date().toDateString()],
  learnedDate => !checkIfDateIsValid(learnedDate) || isYesterdayOrPast(learnedDate),
);

export const resetHasUserLearnedToday = (): AppThunk => (dispatch, getState) => {
  if (!selectShouldResetUserHasLearnedToday(getState())) return;
  updateUserProperties({complete_lesson_today: false});
  dispatch(userPreferenceActions.resetHasUserLearnedToday());
};
