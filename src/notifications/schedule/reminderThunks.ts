import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import type {AppThunk} from '@/store/rootReducer';
import {selectIsUserLoggedIn} from '@/store/slices/auth';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {reminderScheduleUpdated, scheduledNotificationsToggled} from '@/store/slices/reminder';
import {syncPushPermissionUserProperty} from '../permission/pushPermission';

export const scheduleNotificationsReminder = reminderScheduleUpdated;

/** Switches daily reminders on or off, here and on the learner's other devices. No window opens. */
export const toggleScheduledNotificationsModal =
  (isOn: boolean): AppThunk =>
  (dispatch, getState) => {
    dispatch(scheduledNotificationsToggled(isOn));
    void syncPushPermissionUserProperty();
    if (!getIsAppInChina(getState()) && selectIsUserLoggedIn(getState())) {
      sdk?.settings.updateIsReminderOn(isOn).catch(BugTracker.notify);
    }
  };
