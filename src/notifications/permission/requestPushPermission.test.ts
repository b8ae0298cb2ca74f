/** @jest-environment ./jest.browser.js */
import {logEventThroughStore} from '@/config/analytics/logEvent';
import {createLearnerStore} from '@/progress/testing';
import {markPushAskSource} from './pushAskMarks';
import {isAndroidPushBlocked} from './pushPermission';
import {requestPushNotificationsPermission} from './requestPushPermission';

jest.mock('@/backend/errors/bugTracker', () => ({
  BugTracker: {
    notify(error: unknown) {
      throw error;
    },
  },
}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEventThroughStore: jest.fn(),
  updateUserProperties: () => {},
}));
/** The learner thinks for two seconds. */
const mockQuestion = jest.fn((answer: () => void) => {
  jest.setSystemTime(Date.now() + 2000);
  answer();
});
let mockAnswer = 'Allow';
jest.mock('@/platform/system/alert', () => ({
  showAlert: (_: string, __: string, buttons: {text: string; onPress(): void}[]) =>
    mockQuestion(() => buttons.find(({text}) => text === mockAnswer)?.onPress()),
}));

declare const vantuDevice: {allowNotifications(isAllowed: boolean): void};
const createStore = () => createLearnerStore({reminder: {isScheduledNotificationsEnabled: true}});

/** What analytics are told of a question that a prompt has announced. */
async function ask() {
  jest.mocked(logEventThroughStore).mockClear();
  markPushAskSource('re_ask');
  await requestPushNotificationsPermission();
  return jest.mocked(logEventThroughStore).mock.lastCall?.[1];
}

beforeEach(() => {
  jest.useFakeTimers({doNotFake: ['queueMicrotask', 'nextTick']});
  localStorage.clear();
  mockQuestion.mockClear();
  mockAnswer = "Don't allow";
});

test('tells a refusal from a question that the system no longer shows', async () => {
  const outcome = {source: 're_ask', prompt_kind: 'ask', result: 'not_allowed'};
  expect(await ask()).toEqual({...outcome, prompt_shown: true});
  expect(isAndroidPushBlocked()).toBe(false);
  expect(await ask()).toEqual({...outcome, prompt_shown: true});
  expect(isAndroidPushBlocked()).toBe(true);
  expect(await ask()).toEqual({...outcome, prompt_shown: false});
  expect(mockQuestion).toHaveBeenCalledTimes(2);

  vantuDevice.allowNotifications(true);
  expect(await ask()).toEqual({...outcome, prompt_shown: false, result: 'allowed'});
  expect(isAndroidPushBlocked()).toBe(false);
});

test('a prompt answers for the question that follows it at once, not for a later one', async () => {
  jest.mocked(logEventThroughStore).mockClear();
  markPushAskSource('onboarding');
  jest.setSystemTime(Date.now() + 11_000);
  await requestPushNotificationsPermission();
  expect(logEventThroughStore).not.toHaveBeenCalled();
});

test.each([
  ['may switch reminders off', {isDenialRecorded: true}, true, false],
  ['may leave them on', {isDenialRecorded: true, isSwitchedOffOnDenial: false}, true, true],
  ['may go unrecorded', {}, false, true],
])('a refusal %s', async (_, request, isAsked, isOn) => {
  const store = createStore();
  await requestPushNotificationsPermission({...request, dispatch: store.dispatch});
  const {localSettings, reminder} = store.getState();
  expect(localSettings.isNotificationPermissionAsked).toBe(isAsked);
  expect(reminder.isScheduledNotificationsEnabled).toBe(isOn);
});

test('who asks while the question is open gets its answer', async () => {
  mockAnswer = 'Allow';
  const both = [requestPushNotificationsPermission(), requestPushNotificationsPermission()];
  expect(await Promise.all(both)).toEqual(['granted', 'granted']);
  expect(mockQuestion).toHaveBeenCalledTimes(1);
});
