import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {loginUserSuccess, logoutUserSuccess} from '@/store/learnerActions';
import type {RootState} from '@/store/rootReducer';
import type {RecordedResult} from './recordResult';
import {
  keepResult,
  recordKept,
  recordLeftResults,
  recordOnce,
  recordOpenResults,
} from './unrecordedResult';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));
const mockAttempts: unknown[] = [];
const mockClearedWords: string[] = [];
jest.mock('@/backend/sdk/lifecycle', () => ({
  sdk: {
    streak: {
      recordStreakActivity: async () => null,
      batchUpdateStreakData: async () => {},
      updateUserLastDayPlayed: async () => {},
      updateAchievements: async () => {},
    },
    progress: {
      batchUpdateProgressData: async (_: string, __: object, signals: {attemptId: string}) => {
        mockAttempts.push(signals.attemptId);
      },
      clearWeakVocab: async (_: string, wordIds: string[]) => {
        mockClearedWords.push(...wordIds);
        return false;
      },
      updateWeekNumber: async () => {},
    },
    profile: {updateUsedLanguagesIds: async () => {}},
  },
}));
jest.mock('@/backend/firebase/callables', () => ({
  getHttpsCallableFunctionName: () => async () => ({data: null}),
}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: () => ({type: 'event'}),
  updateUserProperties: () => {},
}));

const lesson: Omit<RecordedResult, 'finishedAtUtc' | 'attemptId'> = {
  gameType: 'lesson',
  mode: 'lesson-completed',
  unit: '02',
  lesson: '01',
  mistakes: 0,
  correctAnswers: [],
  incorrectAnswers: [],
  bananaPoints: 200,
  lessonName: 'lesson',
  signals: [],
};

/** The app starts with what the device has kept. */
const startWith = (
  kept: Pick<RootState, 'offlineMode'>,
  learner: Parameters<typeof createLearnerStore>[0] = {auth: signedIn()},
) => createLearnerStore({...learner, offlineMode: JSON.parse(JSON.stringify(kept.offlineMode))});

const earnedBadges = ({achievements}: RootState) =>
  achievements.flatMap(({name, earned}) => (earned ? name : []));

test('results that the app ended on count at the next start, once and for their own day', async () => {
  jest.useFakeTimers({now: new Date(2026, 4, 20, 23, 58), advanceTimers: true});
  FeatureFlagService.initialize({termsToPracticeEnabled: true});
  const first = createLearnerStore({auth: signedIn()});
  const keep = (attemptId: string, changes: Partial<RecordedResult> = {}) =>
    first.dispatch(keepResult({...lesson, attemptId, finishedAtUtc: Date.now(), ...changes}));
  keep('a1');
  // The pass over its mistakes belongs to it. The next lesson does not.
  keep('a1', {bananaPoints: 150});
  keep('a2', {lesson: '02', clearedWordIds: ['a0102001']});
  // Their own screens will record them.
  await first.dispatch(recordLeftResults());
  expect(first.getState().profile.bananas).toBe(0);

  const ofAnother = startWith(first.getState(), {auth: signedIn('u2')});
  await ofAnother.dispatch(recordLeftResults());
  expect(ofAnother.getState().profile.bananas).toBe(0);

  jest.setSystemTime(new Date(2026, 4, 21, 8));
  const store = startWith(first.getState());
  await Promise.all([store.dispatch(recordLeftResults()), store.dispatch(recordLeftResults())]);
  const after = store.getState();
  expect(after.profile.bananas).toBe(350);
  expect(after.profileProgress.unitCrowns).toEqual({2: {1: 3, 2: 3}});
  expect(after.currentStreak.streakRecords).toEqual(['2026-05-20']);
  expect(after.userPreference.hasUserLearnedToday).toBe(false);
  expect(after.offlineMode.unrecordedResults).toEqual([]);
  expect(earnedBadges(after)).toEqual(['BeginnerJourney']);
  expect(mockClearedWords).toEqual(['a0102001']);
  // By these the backend knows what it got before the app ended.
  expect(mockAttempts).toEqual(['a1', 'a2']);
});

test.each([
  ['in China results count, too, though nobody has an account', true, 200],
  ["a guest's results count for nothing", false, 0],
])('%s', async (_, isAppInChina, bananas) => {
  const learner = {auth: {isUserLoggedIn: isAppInChina}, localSettings: {isAppInChina}};
  const first = createLearnerStore(learner);
  first.dispatch(keepResult({...lesson, attemptId: 'a3', finishedAtUtc: Date.now()}));
  const next = startWith(first.getState(), learner);
  await next.dispatch(recordLeftResults());
  expect(next.getState().profile.bananas).toBe(bananas);
});

test('a result whose learner is signed out while it is open counts when they return', async () => {
  const store = createLearnerStore({auth: signedIn()});
  const result = {...lesson, attemptId: 'a4', finishedAtUtc: Date.now()};
  store.dispatch(keepResult(result));
  store.dispatch(logoutUserSuccess());
  await store.dispatch(recordOnce(result));
  store.dispatch(loginUserSuccess(signedIn().currentUser));
  await store.dispatch(recordLeftResults());
  expect(store.getState().profile.bananas).toBe(200);
});

test('a result whose learner is signed out while the backend is asked is not forgotten', async () => {
  const store = createLearnerStore({auth: signedIn()});
  store.dispatch(keepResult({...lesson, attemptId: 'a5', finishedAtUtc: Date.now()}));
  const recording = store.dispatch(recordKept('a5'));
  store.dispatch(logoutUserSuccess());
  await recording;
  const next = startWith(store.getState());
  await next.dispatch(recordLeftResults());
  expect(next.getState().profile.bananas).toBe(200);
});

test('a result that is drawn once more after it was recorded is not left to the next start', async () => {
  const store = createLearnerStore({auth: signedIn()});
  const result = {...lesson, attemptId: 'a7', finishedAtUtc: Date.now()};
  store.dispatch(keepResult(result));
  await store.dispatch(recordOnce(result));
  store.dispatch(keepResult(result));
  expect(store.getState().offlineMode.unrecordedResults).toEqual([]);
});

test('two results that are open at once both count', async () => {
  const store = createLearnerStore({auth: signedIn()});
  const results = ['a8', 'a9'].map(attemptId => ({
    ...lesson,
    attemptId,
    finishedAtUtc: Date.now(),
  }));
  for (const result of results) store.dispatch(keepResult(result));
  await store.dispatch(recordOpenResults());
  expect(store.getState().profile.bananas).toBe(400);
});

test('a result that fails at the next start holds up none of the others', async () => {
  const first = createLearnerStore({auth: signedIn()});
  const finishedAtUtc = Date.now();
  const broken = {...lesson, correctAnswers: null as never};
  first.dispatch(keepResult({...broken, attemptId: 'a10', finishedAtUtc}));
  first.dispatch(keepResult({...lesson, attemptId: 'a11', finishedAtUtc}));
  const next = startWith(first.getState());
  await next.dispatch(recordLeftResults());
  expect(next.getState().profile.bananas).toBe(200);
});

test('a result of the unique course counts there, also at the next start', async () => {
  const first = createLearnerStore({auth: signedIn()});
  const finishedAtUtc = Date.now();
  first.dispatch(keepResult({...lesson, attemptId: 'a6', finishedAtUtc, isUniqueCourse: true}));
  const next = startWith(first.getState());
  await next.dispatch(recordLeftResults());
  const {course, profileProgress} = next.getState();
  expect(course.courseCrowns).toEqual({2: {1: 3}});
  expect(profileProgress.unitCrowns).toEqual({});
});
