import {isDeviceOnline} from '../connectivity';
import type {VantuDatabaseSDK} from './client';
import * as lifecycle from './lifecycle';
import {QUEUE_KEY} from './queueOwner';

const firebase = {currentUser: null as {uid: string; getIdToken(): Promise<string>} | null};

jest.mock('@/platform/storage/keyValue', () => {
  const texts = new Map<string, string>();
  return {
    createKeyValue: () => ({
      getString: (key: string) => texts.get(key),
      set: (key: string, text: string) => texts.set(key, text),
      delete: (key: string) => texts.delete(key),
    }),
  };
});
jest.mock('@/platform/localCloud', () => ({localCloudUrl: (name: string) => `http://${name}`}));
jest.mock('../connectivity', () => ({
  isDeviceOnline: jest.fn(),
  networkDetector: {isOnline: () => false, addListener: () => () => {}},
}));
jest.mock('../errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('../firebase/facade', () => ({getDatabaseService: {auth: {get: () => firebase}}}));

const {cleanupSdk, databaseSdkStorage, getIsSdkReady, initializeSdk, subscribeSdkReady} = lifecycle;
const signIn = (uid: string) => {
  firebase.currentUser = {uid, getIdToken: async () => `token of ${uid}`};
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  (isDeviceOnline as jest.Mock).mockResolvedValue(false);
  signIn('ann');
});
afterEach(() => {
  cleanupSdk();
  jest.restoreAllMocks();
});

test('there is one client per learner, and its readiness is told', async () => {
  const changes: boolean[] = [];
  const stop = subscribeSdkReady(() => changes.push(getIsSdkReady()));
  const [first, second] = await Promise.all([initializeSdk(), initializeSdk()]);
  expect(second).toBe(first);
  expect(lifecycle.sdk).toBe(first);
  cleanupSdk();
  cleanupSdk();
  expect(lifecycle.sdk).toBeNull();
  expect(changes).toEqual([true, false]);
  stop();
});

test('writes that wait stay with who made them, also without a sign-out in between', async () => {
  await initializeSdk();
  await lifecycle.sdk?.settings.updateVoiceSpeed(0.5);
  signIn('ben');
  await initializeSdk();
  expect(lifecycle.sdk?.offline.queueLength).toBe(0);
  await lifecycle.sdk?.settings.updateIsReminderOn(true);
  cleanupSdk();
  signIn('ann');
  await initializeSdk();
  expect(JSON.parse(databaseSdkStorage.getString(QUEUE_KEY) ?? '')).toMatchObject([
    {method: 'updateVoiceSpeed'},
  ]);
});

test('a start that waited too long for the network does nothing for a learner who left', async () => {
  let answer: (isOnline: boolean) => void = () => {};
  (isDeviceOnline as jest.Mock).mockReturnValue(
    new Promise(resolve => {
      answer = resolve;
    }),
  );
  const started = initializeSdk();
  const connect = jest.spyOn((lifecycle.sdk as VantuDatabaseSDK).websocket, 'connect');
  cleanupSdk();
  answer(true);
  await started;
  expect(connect).not.toHaveBeenCalled();
  expect(getIsSdkReady()).toBe(false);
});

test("a request never goes out with the next learner's token", async () => {
  const fetch = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new Error('no network'));
  const client = await initializeSdk();
  jest.useFakeTimers();
  signIn('ben');
  const read = expect(client.profile.getUserData()).rejects.toThrow('No user is signed in');
  await jest.runAllTimersAsync();
  await read;
  expect(fetch).not.toHaveBeenCalled();
  jest.useRealTimers();
});
