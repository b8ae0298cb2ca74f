/** @jest-environment ./jest.browser.js */
import {updateHasUserLearnedToday} from '@/progress/learnedToday';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {reminderScheduleUpdated, scheduledNotificationsToggled} from '@/store/slices/reminder';
import {cancelAllLocalNotifications, handleDailyReminderNotifications} from './localReminders';

const mockSettings = {
  updateIsReminderOn: jest.fn(async () => {}),
  updateReminders: jest.fn(async () => {}),
};
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return {settings: mockSettings};
  },
  whenSdkReady: async () => {},
}));
jest.mock('@/backend/errors/bugTracker', () => ({
  BugTracker: {
    notify(error: unknown) {
      throw error;
    },
  },
}));
jest.mock('@/config/analytics/logEvent', () => ({updateUserProperties: () => {}}));
const mockRemoveMessages = jest.fn();
jest.mock('@/config/services/pushService', () => ({
  pushService: {removeMessages: () => mockRemoveMessages()},
}));
let mockAnswer = 'Allow';
jest.mock('@/platform/system/alert', () => ({
  showAlert: (_: string, __: string, buttons: {text: string; onPress(): void}[]) =>
    buttons.find(({text}) => text === mockAnswer)?.onPress(),
}));

type Pending = {id: string; timestamp: number};
declare const vantuDevice: {notifications: Pending[]};
/** "2 18": on the second of the month at six in the evening. */
const pending = () =>
  vantuDevice.notifications.map(({timestamp}) => {
    const date = new Date(timestamp);
    return `${date.getDate()} ${date.getHours()}`;
  });

const createStore = () =>
  createLearnerStore({auth: signedIn(), reminder: {isScheduledNotificationsEnabled: true}});
const onMondaysAt = (hour: number) =>
  reminderScheduleUpdated({
    reminderTime: {hour, minute: 0},
    weekDays: createStore()
      .getState()
      .reminder.scheduleNotificationsReminder.weekDays.map(({day}) => ({
        day,
        isSelected: day === 'Mon',
      })),
  });

beforeEach(() => {
  jest.useFakeTimers({now: new Date(2026, 2, 2, 9), doNotFake: ['queueMicrotask', 'nextTick']});
  localStorage.clear();
  mockAnswer = 'Allow';
  jest.clearAllMocks();
});

test('plans four weeks; a finished lesson takes the reminder of its day away', async () => {
  const store = createStore();
  store.dispatch(onMondaysAt(18));
  await store.dispatch(handleDailyReminderNotifications());
  expect(pending()).toEqual(['2 18', '9 18', '16 18', '23 18']);
  expect(vantuDevice.notifications[0]).toMatchObject({
    id: 'reminder_2026_2_2',
    title: 'Vantu',
    body: 'Time for your daily lesson!',
  });

  store.dispatch(updateHasUserLearnedToday(true));
  await turns(10);
  expect(pending()).toEqual(['9 18', '16 18', '23 18']);
  await store.dispatch(handleDailyReminderNotifications());
  expect(pending()).toEqual(['9 18', '16 18', '23 18']);
});

async function turns(count: number) {
  for (let turn = 0; turn < count; turn++) await Promise.resolve();
}

test('a schedule changed here is sent once; what was not changed is never sent', async () => {
  const store = createStore();
  await store.dispatch(handleDailyReminderNotifications());
  expect(mockSettings.updateIsReminderOn).not.toHaveBeenCalled();

  store.dispatch(onMondaysAt(7));
  await store.dispatch(handleDailyReminderNotifications());
  await store.dispatch(handleDailyReminderNotifications());
  expect(mockSettings.updateReminders.mock.calls).toEqual([
    [expect.objectContaining({reminderTime: {hour: 7, minute: 0}})],
  ]);
  expect(store.getState().reminder.isScheduleUnsent).toBe(false);
});

test.each([0, 5, 10, 15, 20, 25])('a plan overtaken after %i turns leaves nothing', async count => {
  const store = createStore();
  store.dispatch(onMondaysAt(7));
  const first = store.dispatch(handleDailyReminderNotifications());
  await turns(count);
  store.dispatch(onMondaysAt(20));
  await Promise.all([first, store.dispatch(handleDailyReminderNotifications())]);
  await turns(10);
  expect(pending()).toEqual(['2 20', '9 20', '16 20', '23 20']);
  expect(mockSettings.updateReminders).toHaveBeenCalledTimes(1);
  expect(store.getState().reminder.isScheduleUnsent).toBe(false);
});

test('the push service hears that its messages are gone, too', async () => {
  await cancelAllLocalNotifications();
  expect(mockRemoveMessages).toHaveBeenCalledTimes(1);
});

test('nothing is left when reminders are switched off during a plan', async () => {
  const store = createStore();
  store.dispatch(onMondaysAt(20));
  const plan = store.dispatch(handleDailyReminderNotifications());
  await turns(10);
  store.dispatch(scheduledNotificationsToggled(false));
  await Promise.all([plan, cancelAllLocalNotifications()]);
  expect(pending()).toEqual([]);
  expect(mockSettings.updateReminders).not.toHaveBeenCalled();
  expect(store.getState().reminder.isScheduledNotificationsEnabled).toBe(false);
});

test('a refusal switches reminders off on this device only', async () => {
  mockAnswer = "Don't allow";
  const store = createStore();
  store.dispatch(onMondaysAt(18));
  await store.dispatch(handleDailyReminderNotifications());
  expect(pending()).toEqual([]);
  expect(store.getState().reminder).toMatchObject({
    isScheduledNotificationsEnabled: false,
    isScheduleUnsent: true,
  });
  expect(mockSettings.updateIsReminderOn).not.toHaveBeenCalled();
});
