import {BugTracker} from '@/backend/errors/bugTracker';
import {toggleScheduledNotificationsModal} from '@/notifications/schedule/reminderThunks';
import type {AppThunk} from '@/store/rootReducer';
import {toggleTranscript} from './gameSettings';
import {areNotificationsAllowed} from './sync/syncUserProfile';

/**
 * After a sign-in: takes what was chosen on this device over to the account. The days and the time
 * of reminders follow with their next plan.
 */
export const updateUserSettings = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const {reminder, userPreference} = getState();
    const {isReminderOn, isTranscriptOn} = userPreference;
    dispatch(toggleTranscript(isTranscriptOn));
    if (isReminderOn && !(await areNotificationsAllowed())) return;
    if (isReminderOn || reminder.isScheduledNotificationsEnabled) {
      dispatch(toggleScheduledNotificationsModal(true));
    }
  } catch (error) {
    BugTracker.notify(error);
  }
};
