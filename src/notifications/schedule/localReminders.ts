import dayjs from 'dayjs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk, whenSdkReady} from '@/backend/sdk/lifecycle';
import {removePushMessages} from '@/config/analytics/oneSignal';
import {
  cancelNotifications,
  createChannel,
  pendingNotifications,
  removeDisplayedNotifications,
  scheduleNotification,
} from '@/platform/system/notifications';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectScheduleNotificationLabels} from '@/store/selectors/labels';
import {selectIsUserLoggedIn} from '@/store/slices/auth';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {
  getReminderState,
  reminderScheduleSynced,
  scheduledNotificationsToggled,
  selectIsScheduledNotificationsEnabled,
  selectScheduleNotificationsReminder,
} from '@/store/slices/reminder';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {SPECIAL_MESSAGE, VANTU_DISPLAY_NAME, WEEKLY_REMINDER} from '../constants';
import {isPushPermissionGranted} from '../permission/pushPermission';
import {requestPushNotificationsPermission} from '../permission/requestPushPermission';
import {getReminderNotificationId, planReminderDates} from './reminderDates';
import {toggleScheduledNotificationsModal} from './reminderThunks';

let latestPlan = 0;
let lastChange: Promise<unknown> = Promise.resolve();

/** A change of the pending reminders waits for the one before it, or the two would mix. */
function inTurn(change: () => Promise<void>): Promise<void> {
  const turn = lastChange.then(change);
  lastChange = turn.catch(() => {});
  return turn;
}

/** Ends the plan that may still be under way, too. */
export function cancelAllLocalNotifications(): Promise<void> {
  latestPlan += 1;
  return inTurn(async () => {
    const pending = await pendingNotifications();
    await cancelNotifications(pending.map(({id}) => id));
    await removeDisplayedNotifications();
    removePushMessages();
  });
}

export async function cancelTodaysReminder(): Promise<void> {
  try {
    await inTurn(() => cancelNotifications([getReminderNotificationId(new Date())]));
  } catch (error) {
    BugTracker.notify(error);
  }
}

/**
 * Replaces all reminders by those of the next four weeks. It may have the system ask for the
 * permission; a refusal switches reminders off on this device. A newer plan ends this one.
 */
export const handleDailyReminderNotifications =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    const cancelled = cancelAllLocalNotifications();
    const plan = latestPlan;
    const isLatest = () => plan === latestPlan;
    await cancelled;
    if (!isLatest()) return;

    await requestPushNotificationsPermission({
      onGranted: async () => {
        await inTurn(() => scheduleReminders(getState, isLatest));
        if (isLatest()) dispatch(sendChosenSchedule(isLatest)).catch(BugTracker.notify);
      },
    });
    const isGranted = await isPushPermissionGranted();
    if (!isGranted && isLatest()) dispatch(scheduledNotificationsToggled(false));
  };

async function scheduleReminders(
  getState: () => RootState,
  isLatest: () => boolean,
): Promise<void> {
  await createNotificationChannel();
  const state = getState();
  const texts = selectScheduleNotificationLabels(state);
  const schedule = selectScheduleNotificationsReminder(state);
  const dates = planReminderDates(schedule, new Date(), selectHasLearnedToday(state));
  for (const [index, date] of dates.entries()) {
    if (!isLatest()) return;
    await scheduleLocalNotification(date, texts[index % texts.length] ?? '');
  }
}

export async function createNotificationChannel(): Promise<void> {
  try {
    await createChannel({id: WEEKLY_REMINDER, name: SPECIAL_MESSAGE});
  } catch (error) {
    BugTracker.notify(error);
  }
}

/** One for each day at most. For an instant that has passed there is none. */
export async function scheduleLocalNotification(
  date: Date,
  body: string,
  title?: string,
): Promise<void> {
  if (date.getTime() <= Date.now()) return;
  try {
    await scheduleNotification({
      id: getReminderNotificationId(date),
      title: title || VANTU_DISPLAY_NAME,
      body,
      channelId: WEEKLY_REMINDER,
      timestamp: date.getTime(),
    });
  } catch (error) {
    BugTracker.notify(error);
  }
}

const selectHasLearnedToday = (state: RootState): boolean =>
  userPreferenceSelectors.selectHasUserLearnedToday(state) &&
  userPreferenceSelectors.selectUserLearnedDate(state) === dayjs().format('YYYYMMDD');

/**
 * Tells the learner's other devices what was chosen on this one. What was not changed here stays
 * untold: another device may have something newer.
 */
const sendChosenSchedule =
  (isLatest: () => boolean): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isDue = () =>
      isLatest() &&
      getReminderState(getState()).isScheduleUnsent &&
      selectIsScheduledNotificationsEnabled(getState()) &&
      selectIsUserLoggedIn(getState()) &&
      !getIsAppInChina(getState());
    if (!isDue()) return;
    await whenSdkReady();
    if (!sdk || !isDue()) return;

    const schedule = selectScheduleNotificationsReminder(getState());
    dispatch(toggleScheduledNotificationsModal(true));
    await sdk.settings.updateReminders(schedule);
    dispatch(reminderScheduleSynced(schedule));
  };
