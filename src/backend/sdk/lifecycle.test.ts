import {untilOnline} from '../connectivity';
import * as lifecycle from './lifecycle';

const firebase = {
  currentUser: null as {uid: string; getIdToken(): Promise<string>} | null,
  authStateReady: async () => {},
};

jest.mock('@/platform/storage/keptRecords', () => ({
  createKeptRecords: () => jest.requireActual('./testing').createMemoryStorage(),
}));
jest.mock('@/platform/localCloud', () => ({localCloudUrl: (name: string) => `http://${name}`}));
jest.mock('../connectivity', () => ({
  untilOnline: jest.fn(),
  networkDetector: {isOnline: () => false, addListener: () => () => {}},
}));
jest.mock('../errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('../firebase/facade', () => ({getDatabaseService: {auth: {get: () => firebase}}}));

const {cleanupSdk, getIsSdkReady, initializeSdk, subscribeSdkReady} = lifecycle;
const signIn = (uid: string) => {
  firebase.currentUser = {uid, getIdToken: async () => `token of ${uid}`};
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  (untilOnline as jest.Mock).mockReturnValue(new Promise(() => {}));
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
  await lifecycle.sdk?.offline.sendUntried();
  expect(lifecycle.sdk?.offline.getStatus().operations).toMatchObject([
    {method: 'updateVoiceSpeed'},
  ]);
});

test('a learner whom the app remembers has a client before the sign-in service knows them', async () => {
  firebase.currentUser = null;
  const client = await initializeSdk('ann');
  signIn('ann');
  expect(await initializeSdk()).toBe(client);
});

test('a start that waited too long for the network does nothing for a learner who left', async () => {
  let comeOnline = () => {};
  (untilOnline as jest.Mock).mockReturnValue(
    new Promise<void>(resolve => {
      comeOnline = resolve;
    }),
  );
  const client = await initializeSdk();
  const connect = jest.spyOn(client.websocket, 'connect');
  cleanupSdk();
  comeOnline();
  await Promise.resolve();
  expect(connect).not.toHaveBeenCalled();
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
