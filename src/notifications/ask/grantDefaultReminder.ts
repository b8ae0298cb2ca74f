import {isDeepEqual} from '@/lib/isDeepEqual';
import type {AppThunk} from '@/store/rootReducer';
import {
  REMINDER_INITIAL_STATE,
  type ReminderSchedule,
  selectScheduleNotificationsReminder,
} from '@/store/slices/reminder';
import {uiActions} from '@/store/slices/ui';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {formatClock} from '../picker/clock';
import {checkExactAlarms} from '../schedule/exactAlarms';
import {handleDailyReminderNotifications} from '../schedule/localReminders';
import {
  scheduleNotificationsReminder,
  toggleScheduledNotificationsModal,
} from '../schedule/reminderThunks';

const DEFAULTS = REMINDER_INITIAL_STATE.scheduleNotificationsReminder;

export const roundDownToQuarterHour = (date: Date): ReminderSchedule['reminderTime'] => ({
  hour: date.getHours(),
  minute: date.getMinutes() - (date.getMinutes() % 15),
});

/**
 * The permission has come without a choice of days and time. Who never chose any is reminded every
 * day at the time at which they are learning now. The toast that confirms it can change it.
 */
export const grantDefaultReminder = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const stored = selectScheduleNotificationsReminder(getState());
  const {reminderTime, weekDays} = stored;
  const isChosen =
    userPreferenceSelectors.selectIsReminderOn(getState()) ||
    !isDeepEqual(reminderTime, DEFAULTS.reminderTime) ||
    !isDeepEqual(weekDays, DEFAULTS.weekDays);
  const isOwn = isChosen && weekDays.some(({isSelected}) => isSelected);
  const time = isOwn ? reminderTime : roundDownToQuarterHour(new Date());

  dispatch(
    scheduleNotificationsReminder({
      ...stored,
      reminderTime: time,
      weekDays: isOwn ? weekDays : DEFAULTS.weekDays,
    }),
  );
  await dispatch(checkExactAlarms());
  dispatch(toggleScheduledNotificationsModal(true));
  await dispatch(handleDailyReminderNotifications());
  dispatch(uiActions.setReminderSnackbarTime(formatClock(time)));
};
