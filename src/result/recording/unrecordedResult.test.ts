import {createLearnerStore, signedIn} from '@/progress/testing';
import type {RootState} from '@/store/rootReducer';
import type {RecordedResult} from './recordResult';
import {keepResult, recordLeftResult} from './unrecordedResult';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));
jest.mock('@/backend/sdk/lifecycle', () => ({sdk: null}));
jest.mock('@/backend/firebase/callables', () => ({
  getHttpsCallableFunctionName: () => async () => ({data: null}),
}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: () => ({type: 'event'}),
  updateUserProperties: () => {},
}));

const lesson: Omit<RecordedResult, 'finishedAtUtc'> = {
  gameType: 'lesson',
  mode: 'lesson-completed',
  unit: '02',
  lesson: '01',
  mistakes: 0,
  correctAnswers: [],
  incorrectAnswers: [],
  bananaPoints: 200,
  lessonName: 'lesson',
};

/** The app starts with what the device has kept. */
const startWith = (kept: Pick<RootState, 'offlineMode'>, uid?: string) =>
  createLearnerStore({
    auth: signedIn(uid),
    offlineMode: JSON.parse(JSON.stringify(kept.offlineMode)),
  });

test('a result that the app ended on counts at the next start, once and for its own day', async () => {
  jest.useFakeTimers({now: new Date(2026, 4, 20, 23, 58), advanceTimers: true});
  const first = createLearnerStore({auth: signedIn()});
  first.dispatch(keepResult({...lesson, finishedAtUtc: Date.now()}));
  // Its own screen will record it.
  await first.dispatch(recordLeftResult());
  expect(first.getState().profile.bananas).toBe(0);

  const ofAnother = startWith(first.getState(), 'u2');
  await ofAnother.dispatch(recordLeftResult());
  expect(ofAnother.getState().profile.bananas).toBe(0);

  jest.setSystemTime(new Date(2026, 4, 21, 8));
  const store = startWith(first.getState());
  await Promise.all([store.dispatch(recordLeftResult()), store.dispatch(recordLeftResult())]);
  const after = store.getState();
  expect(after.profile.bananas).toBe(200);
  expect(after.profileProgress.unitCrowns).toEqual({2: {1: 3}});
  expect(after.currentStreak.streakRecords).toEqual(['2026-05-20']);
  expect(after.userPreference.hasUserLearnedToday).toBe(false);
  expect(after.offlineMode.unrecordedResult).toBeNull();
});
