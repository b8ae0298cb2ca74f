import {BugTracker} from '@/backend/errors/bugTracker';
import {
  scheduleNotificationsReminder,
  toggleScheduledNotificationsModal,
} from '@/notifications/schedule/reminderThunks';
import type {AppThunk} from '@/store/rootReducer';
import {scheduledNotificationsToggled} from '@/store/slices/reminder';
import {toggleTranscript} from './gameSettings';
import {areNotificationsAllowed} from './sync/syncUserProfile';

/** After a sign-in: takes what was chosen on this device over to the account. */
export const updateUserSettings = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  try {
    const {reminder, userPreference} = getState();
    const {isReminderOn, isTranscriptOn} = userPreference;
    const {scheduleNotificationsReminder: schedule} = reminder;
    dispatch(toggleTranscript(isTranscriptOn));
    if (!schedule || Object.keys(schedule).length === 0) return;
    if (isReminderOn && !(await areNotificationsAllowed())) return;

    const wasEnabled = reminder.isScheduledNotificationsEnabled;
    dispatch(scheduledNotificationsToggled(isReminderOn));
    if (isReminderOn || wasEnabled) {
      dispatch(scheduleNotificationsReminder(schedule));
      dispatch(toggleScheduledNotificationsModal(true));
    }
  } catch (error) {
    BugTracker.notify(error);
  }
};
