/** @jest-environment ./jest.browser.js */
import {createLearnerStore} from '@/progress/testing';
import {REMINDER_INITIAL_STATE, type ReminderSchedule} from '@/store/slices/reminder';
import {isPushReaskDue} from './pushAskAfterLesson';
import {acceptPushAsk, dismissPushAsk} from './pushAskAnswers';
import {resolvePushAskKind} from './pushAskKind';

jest.mock('@/backend/errors/bugTracker', () => ({
  BugTracker: {
    notify(error: unknown) {
      throw error;
    },
  },
}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEventThroughStore: () => {},
  updateUserProperties: () => {},
}));
let mockAnswer = 'Allow';
jest.mock('@/platform/system/alert', () => ({
  showAlert: (_: string, __: string, buttons: {text: string; onPress(): void}[]) =>
    buttons.find(({text}) => text === mockAnswer)?.onPress(),
}));

const createStore = (schedule?: Partial<ReminderSchedule>) =>
  createLearnerStore({
    configs: {
      remoteConfigs: {
        ...createLearnerStore({}).getState().configs.remoteConfigs,
        pushReaskAfterLessonEnabled: {
          schema_version: 1,
          default_value: {enabled: true},
          rules: [],
        },
      },
    },
    reminder: {
      scheduleNotificationsReminder: {
        ...REMINDER_INITIAL_STATE.scheduleNotificationsReminder,
        ...schedule,
      },
    },
  });

const DAY_MS = 86_400_000;

beforeEach(() => {
  jest.useFakeTimers({
    now: new Date(2026, 2, 2, 14, 37),
    doNotFake: ['queueMicrotask', 'nextTick'],
  });
  localStorage.clear();
});

test('after two refusals only the system settings are left, and they are offered once', async () => {
  const store = createStore();
  const {dispatch, getState} = store;
  const findKind = () => {
    const {isNotificationPermissionAsked, isPushAskOsBlocked} = getState().localSettings;
    return resolvePushAskKind(isPushAskOsBlocked, isNotificationPermissionAsked);
  };
  mockAnswer = "Don't allow";
  for (const blocked of [false, true]) {
    expect(await findKind()).toBe('ask');
    expect(isPushReaskDue(getState(), 'ask')).toBe(true);
    await dispatch(acceptPushAsk('ask'));
    expect(getState().localSettings).toMatchObject({
      pushAskDismissCount: 1,
      isPushAskOsBlocked: blocked,
    });
    expect(isPushReaskDue(getState(), 'ask')).toBe(false);
    jest.setSystemTime(Date.now() + DAY_MS);
  }
  expect(await findKind()).toBe('settings');
  expect(isPushReaskDue(getState(), 'settings')).toBe(true);
  dispatch(dismissPushAsk('settings'));
  jest.setSystemTime(Date.now() + DAY_MS);
  expect(isPushReaskDue(getState(), 'settings')).toBe(false);
});

test('who says "later" three times is not asked again', () => {
  const {dispatch, getState} = createStore();
  for (let day = 1; day <= 3; day++) {
    expect(isPushReaskDue(getState(), 'ask')).toBe(true);
    dispatch(dismissPushAsk('ask'));
    jest.setSystemTime(Date.now() + DAY_MS);
  }
  expect(isPushReaskDue(getState(), 'ask')).toBe(false);
});

const {weekDays} = REMINDER_INITIAL_STATE.scheduleNotificationsReminder;
const onDays = (...days: string[]) =>
  weekDays.map(({day}) => ({day, isSelected: days.includes(day)}));

test.each([
  ['the time of the lesson', {}, {hour: 14, minute: 30}, 7],
  ['their own', {weekDays: onDays('Mon', 'Wed')}, {hour: 18, minute: 0}, 2],
  ['no empty week', {weekDays: onDays()}, {hour: 14, minute: 30}, 7],
])('a yes sets reminders up for %s', async (_, schedule, reminderTime, days) => {
  mockAnswer = 'Allow';
  const {dispatch, getState} = createStore(schedule);
  await dispatch(acceptPushAsk('ask'));
  const {isScheduledNotificationsEnabled, scheduleNotificationsReminder} = getState().reminder;
  expect(isScheduledNotificationsEnabled).toBe(true);
  expect(scheduleNotificationsReminder.reminderTime).toEqual(reminderTime);
  expect(scheduleNotificationsReminder.weekDays.filter(day => day.isSelected)).toHaveLength(days);
  expect(getState().ui.reminderSnackbarTime).toBe(days === 2 ? '6:00 pm' : '2:30 pm');
});
