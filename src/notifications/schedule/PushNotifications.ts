import {useEffect, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {resolvePushAskVariant, selectPushAskVariant} from '@/config/experiments/pushAsk';
import {whenIdle} from '@/lib/whenIdle';
import {addAppStateListener} from '@/platform/app/appState';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectScheduleNotificationLabels} from '@/store/selectors/labels';
import {selectCurrentUserID, selectIsUserLoggedIn} from '@/store/slices/auth';
import {
  selectIsAlarmsAndReminderPermissionRequested,
  selectIsScheduledNotificationsEnabled,
  selectScheduleNotificationsReminder,
} from '@/store/slices/reminder';
import {requestPushNotificationsPermission} from '../permission/requestPushPermission';
import {useExactAlarms} from './exactAlarms';
import {cancelAllLocalNotifications, handleDailyReminderNotifications} from './localReminders';

/** Keeps the device's reminders in step with what the learner has chosen. */
export function PushNotifications() {
  useReminderPlan();
  usePushAskVariant();
  return null;
}

function useReminderPlan(): void {
  const dispatch = useAppDispatch();
  const isOn = useAppSelector(selectIsScheduledNotificationsEnabled);
  const isUserLoggedIn = useAppSelector(selectIsUserLoggedIn);
  const uid = useAppSelector(selectCurrentUserID);
  const isAlarmPromptAnswered = useAppSelector(selectIsAlarmsAndReminderPermissionRequested);
  // By its values: each write to the backend comes back as a new object that says the same.
  const schedule = useAppSelector(state => {
    const {reminderTime, weekDays} = selectScheduleNotificationsReminder(state);
    return JSON.stringify({reminderTime, weekDays});
  });
  // Each reminder keeps the text it was planned with.
  const texts = useAppSelector(state => selectScheduleNotificationLabels(state).join('\n'));
  const localDay = useLocalDay();
  const areExact = useExactAlarms();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the plan reads what has changed
  useEffect(() => {
    const plan = async () => {
      if (!isOn) await cancelAllLocalNotifications();
      else if (isUserLoggedIn) await dispatch(handleDailyReminderNotifications());
      else await requestPushNotificationsPermission({dispatch, isDenialRecorded: true});
    };
    return whenIdle(() => void plan().catch(BugTracker.notify));
  }, [
    isOn,
    isUserLoggedIn,
    uid,
    isAlarmPromptAnswered,
    schedule,
    texts,
    localDay,
    areExact,
    dispatch,
  ]);
}

/** Changes when the app comes to the front on another day or in another time zone. */
function useLocalDay(): string {
  const [day, setDay] = useState(readLocalDay);
  useEffect(() => addAppStateListener(() => setDay(readLocalDay())), []);
  return day;
}

function readLocalDay(): string {
  const now = new Date();
  return `${now.toDateString()} ${now.getTimezoneOffset()}`;
}

/** The arm follows the remote percentage, and each learner is told apart by it. */
function usePushAskVariant(): void {
  const dispatch = useAppDispatch();
  const uid = useAppSelector(selectCurrentUserID);
  const variant = useAppSelector(selectPushAskVariant);
  // biome-ignore lint/correctness/useExhaustiveDependencies: another learner is reported anew
  useEffect(() => {
    if (variant) dispatch(resolvePushAskVariant());
  }, [uid, variant, dispatch]);
}
