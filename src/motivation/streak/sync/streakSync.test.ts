import type {VantuDatabaseSDK} from '@/backend/sdk/client';
import {repeatReadings} from '@/backend/sdk/writesOnTheWay';
import {selectLearnALanguageChallengeConfig} from '@/config/remote/challengeConfig';
import {readAfterWrites} from '@/progress/sync/readAfterWrites';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {loginUserSuccess, targetLanguageUpdated} from '@/store/learnerActions';
import {acceptChallenge} from '@/store/slices/challenge';
import {migrateWithRetries} from './migration';
import {syncStreak} from './syncStreak';

const mockStreak = {
  syncStreakState: jest.fn<Promise<unknown>, []>(),
  checkMigrationStatus: jest.fn<Promise<unknown>, []>(),
  triggerUserMigration: jest.fn<Promise<unknown>, []>(),
};
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return {offline: {isEmpty: true}, streak: mockStreak};
  },
}));
const mockNotify = jest.fn();
jest.mock('@/backend/errors/bugTracker', () => ({
  BugTracker: {notify: (error: unknown) => mockNotify(error)},
}));
const mockEvents = jest.fn();
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: (...event: unknown[]) => {
    mockEvents(...event);
    return {type: 'event'};
  },
  updateUserProperties: () => {},
}));

beforeEach(() => {
  jest.resetAllMocks();
  jest.spyOn(console, 'debug').mockImplementation(() => {});
});

test.each([
  ['language', targetLanguageUpdated('es'), 1],
  ['learner', loginUserSuccess(signedIn('u2').currentUser), 0],
])('whether a lost streak still counts after a change of %s', async (_, change, reports) => {
  let answer = (_reply: unknown) => {};
  mockStreak.syncStreakState.mockReturnValue(
    new Promise(resolve => {
      answer = resolve;
    }),
  );
  const store = createLearnerStore({auth: signedIn()});
  const sync = store.dispatch(syncStreak());
  store.dispatch(change);
  answer({streakReset: {lastStreak: 12}});
  await sync;
  expect(mockEvents).toHaveBeenCalledTimes(reports);
  expect(store.getState().challenge.hasResolvedStreakSync).toBe(reports === 1);
});

test('a lost streak is not forgotten when the question has to be repeated', async () => {
  mockStreak.syncStreakState.mockResolvedValue({streakReset: null});
  mockStreak.syncStreakState.mockImplementationOnce(async () => {
    repeatReadings();
    return {streakReset: {lastStreak: 12}};
  });
  await createLearnerStore({auth: signedIn()}).dispatch(syncStreak());
  expect(mockStreak.syncStreakState).toHaveBeenCalledTimes(2);
  expect(mockEvents).toHaveBeenCalledTimes(1);
});

test('a running challenge is judged only by what is read after the streak was brought up to date', async () => {
  mockStreak.syncStreakState.mockResolvedValue({streakReset: null});
  const store = createLearnerStore({auth: signedIn(), challenge: {activeUserId: 'u1'}});
  const config = selectLearnALanguageChallengeConfig(store.getState());
  store.dispatch(acceptChallenge({config, todayKey: config.acceptanceStartDate}));

  let answer = () => {};
  const read = jest.fn(async () => {});
  read.mockReturnValueOnce(
    new Promise<void>(resolve => {
      answer = resolve;
    }),
  );
  const client = {offline: {isEmpty: true}} as VantuDatabaseSDK;
  const reading = readAfterWrites(client, read);
  await store.dispatch(syncStreak());
  answer();
  await reading;
  expect(read).toHaveBeenCalledTimes(2);
});

test('a migration is tried three times and its last failure reported, unless it was cancelled', async () => {
  jest.useFakeTimers();
  mockStreak.checkMigrationStatus.mockResolvedValue({migrated: false, shouldMigrate: true});
  mockStreak.triggerUserMigration.mockResolvedValue({success: false, reason: 'busy'});
  const run = async (isCancelled: () => boolean) => {
    const migration = migrateWithRetries(isCancelled);
    await jest.advanceTimersByTimeAsync(2000);
    await migration;
  };
  await run(() => false);
  expect(mockStreak.triggerUserMigration).toHaveBeenCalledTimes(3);
  expect(mockNotify.mock.calls).toEqual([[new Error('busy')]]);

  mockNotify.mockClear();
  await run(() => mockStreak.triggerUserMigration.mock.calls.length > 3);
  expect(mockStreak.triggerUserMigration).toHaveBeenCalledTimes(4);
  expect(mockNotify).not.toHaveBeenCalled();
});
