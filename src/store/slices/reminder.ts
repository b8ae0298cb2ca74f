import {createAction, createReducer} from '@reduxjs/toolkit';
import {isDeepEqual} from '@/lib/isDeepEqual';
import {REMINDER_REDUCER_ACTION} from '../actionTypes';
import {clearUserData} from '../learnerActions';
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
  /** Changed on this device and not sent since: the learner's document may only have an older one. */
  isScheduleUnsent: boolean;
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
  isScheduleUnsent: false,
};

export const scheduledNotificationsToggled = createAction<boolean>(
  REMINDER_REDUCER_ACTION.TOGGLE_SCHEDULE_NOTIFICATION_MODAL,
);
export const reminderScheduleUpdated = createAction<Partial<ReminderSchedule> | undefined>(
  REMINDER_REDUCER_ACTION.SCHEDULE_NOTIFICATIONS_REMINDER,
);
/** The learner's document has this schedule. */
export const reminderScheduleSynced = createAction<ReminderSchedule>(
  REMINDER_REDUCER_ACTION.REMINDER_SCHEDULE_SYNCED,
);
export const updateAlarmsAndReminderPermission = createAction<boolean>(
  REMINDER_REDUCER_ACTION.UPDATE_ALARMS_AND_REMINDER_PERMISSION_REQUEST,
);

export const reminderReducer = createReducer(REMINDER_INITIAL_STATE, on => {
  on.addCase(scheduledNotificationsToggled, (state, {payload}) => {
    state.isScheduledNotificationsEnabled = payload;
  });
  on.addCase(reminderScheduleUpdated, (state, {payload}) => {
    const schedule = {...state.scheduleNotificationsReminder, ...payload};
    if (isDeepEqual(schedule, state.scheduleNotificationsReminder)) return;
    state.scheduleNotificationsReminder = schedule;
    state.isScheduleUnsent = true;
  });
  on.addCase(reminderScheduleSynced, (state, {payload}) => {
    // Meanwhile the learner may have chosen another one.
    if (isDeepEqual(payload, state.scheduleNotificationsReminder)) {
      state.isScheduleUnsent = false;
    }
  });
  // The schedule stays on the device, but it is none that the next learner has chosen.
  on.addCase(clearUserData, state => {
    state.isScheduleUnsent = false;
  });
  on.addCase(updateAlarmsAndReminderPermission, (state, {payload}) => {
    state.isAlarmsAndReminderPermissionRequested = payload;
  });
});

export const getReminderState = (state: RootState) => state.reminder;
export const selectIsScheduledNotificationsEnabled = (state: RootState) =>
  state.reminder.isScheduledNotificationsEnabled;
export const selectScheduleNotificationsReminder = (state: RootState) =>
  state.reminder.scheduleNotificationsReminder;
export const selectIsAlarmsAndReminderPermissionRequested = (state: RootState) =>
  state.reminder.isAlarmsAndReminderPermissionRequested;
