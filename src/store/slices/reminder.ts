import {createAction, createReducer} from '@reduxjs/toolkit';
import {REMINDER_REDUCER_ACTION} from '../actionTypes';
import type {RootState} from '../rootReducer';

export type ReminderSchedule = {
  /** The daily goal in banana points. */
  reminderGoal: number;
  /** Local time. */
  reminderTime: {hour: number; minute: number};
  /** Seven days, Monday first. */
  weekDays: {day: string; isSelected: boolean}[];
};

type ReminderState = {
  isAlarmsAndReminderPermissionRequested: boolean;
  isScheduledNotificationsEnabled: boolean;
  scheduleNotificationsReminder: ReminderSchedule;
};

export const REMINDER_INITIAL_STATE: ReminderState = {
  isAlarmsAndReminderPermissionRequested: false,
  isScheduledNotificationsEnabled: false,
  scheduleNotificationsReminder: {
    reminderGoal: 200,
    reminderTime: {hour: 18, minute: 0},
    weekDays: ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'].map(day => ({
      day,
      isSelected: true,
    })),
  },
};

export const scheduledNotificationsToggled = createAction<boolean>(
  REMINDER_REDUCER_ACTION.TOGGLE_SCHEDULE_NOTIFICATION_MODAL,
);
export const reminderScheduleUpdated = createAction<Partial<ReminderSchedule> | undefined>(
  REMINDER_REDUCER_ACTION.SCHEDULE_NOTIFICATIONS_REMINDER,
);
export const updateAlarmsAndReminderPermission = createAction<boolean>(
  REMINDER_REDUCER_ACTION.UPDATE_ALARMS_AND_REMINDER_PERMISSION_REQUEST,
);

export const reminderReducer = createReducer(REMINDER_INITIAL_STATE, on => {
  on.addCase(scheduledNotificationsToggled, (state, {payload}) => {
    state.isScheduledNotificationsEnabled = payload;
  });
  on.addCase(reminderScheduleUpdated, (state, {payload}) => {
    Object.assign(state.scheduleNotificationsReminder, payload);
  });
  on.addCase(updateAlarmsAndReminderPermission, (state, {payload}) => {
    state.isAlarmsAndReminderPermissionRequested = payload;
  });
});

export const selectReminderState = (state: RootState) => state.reminder;
