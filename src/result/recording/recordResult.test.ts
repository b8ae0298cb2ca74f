import {createLearnerStore, signedIn} from '@/progress/testing';
import {updateProfileData} from '@/progress/updateProfileData';
import {rootReducer} from '@/store/rootReducer';
import {type RecordedResult, recordResult} from './recordResult';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));
jest.mock('@/backend/sdk/lifecycle', () => ({sdk: null}));
const mockReports: unknown[] = [];
jest.mock('@/backend/firebase/callables', () => ({
  getHttpsCallableFunctionName: (name: string) => async (body: {bananas: unknown}) => {
    mockReports.push([name, body.bananas]);
    return {data: null};
  },
}));
const mockEvents: string[] = [];
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: (name: string) => {
    mockEvents.push(name);
    return {type: 'event'};
  },
  updateUserProperties: () => {},
}));
jest.mock('@/progress/updateProfileData', () => {
  const actual = jest.requireActual('@/progress/updateProfileData');
  return {...actual, updateProfileData: jest.fn(actual.updateProfileData)};
});

beforeEach(() => {
  jest.clearAllMocks();
  mockReports.length = 0;
  mockEvents.length = 0;
});

const lesson: RecordedResult = {
  attemptId: 'a1',
  gameType: 'lesson',
  mode: 'lesson-completed',
  unit: '02',
  lesson: '01',
  mistakes: 1,
  correctAnswers: [],
  incorrectAnswers: [],
  bananaPoints: 300,
  finishedAtUtc: Date.now(),
  lessonName: 'lesson',
};
type Parts = Parameters<typeof createLearnerStore>[0];
const createStore = (parts: Parts = {}) =>
  createLearnerStore({
    auth: signedIn(),
    profile: {bananas: 50},
    ui: {isInternetReachable: true},
    ...parts,
  });

test('a lesson earns its points, and the leaderboards get the same', async () => {
  const store = createStore();
  await store.dispatch(recordResult(lesson));
  const {profile, profileProgress, currentStreak, offlineMode} = store.getState();
  expect(profile).toMatchObject({bananas: 350, coins: 1});
  expect(profileProgress.unitCrowns).toEqual({2: {1: 3}});
  expect(currentStreak.currentStreak).toBe(1);
  expect(mockReports).toEqual([['updateLeaderBoard', {allTime: 350, daily: 300}]]);
  expect(offlineMode.currentUserLeaderBoard).toBeNull();
});

test('what a milestone brings counts in all, but not for the day', async () => {
  const yesterday = Date.now() / 1000 - 86_400;
  const store = createStore({
    currentStreak: {currentStreak: 6, longestStreak: 6, dateLastPlayed: yesterday},
  });
  await store.dispatch(recordResult(lesson));
  expect(store.getState().profile.bananas).toBe(2350);
  expect(mockReports).toEqual([['updateLeaderBoard', {allTime: 2350, daily: 300}]]);
});

test('offline the points for the leaderboards add up and wait', async () => {
  const store = createStore({ui: {isInternetReachable: false}});
  await store.dispatch(recordResult(lesson));
  await store.dispatch(recordResult({...lesson, lesson: '02', bananaPoints: 100}));
  expect(mockReports).toEqual([]);
  expect(store.getState().offlineMode.currentUserLeaderBoard).toMatchObject({
    uid: 'u1',
    targetLanguage: 'th',
    bananas: {allTime: 450, daily: 400},
  });
});

// A guest's start state says that a streak saver was earned.
test('a guest keeps nothing, and is promised nothing', async () => {
  const store = createStore({auth: rootReducer(undefined, {type: 'start'}).auth});
  await store.dispatch(recordResult(lesson));
  const {profile, localSettings} = store.getState();
  expect(profile.bananas).toBe(50);
  expect(localSettings.isShowStreakSaverEarnedModal).toBe(false);
  expect(mockEvents).toEqual(['lesson_complete']);
});

test.each<[string, Partial<RecordedResult>, object]>([
  ['a grammar lesson', {gameType: 'grammar', mode: 'grammar-lesson-completed'}, {2: {8: 3}}],
  ['a culture note', {gameType: 'culture_note', mode: 'culture-note-completed'}, {2: {9: 3}}],
  ['a passed exam', {gameType: 'exam', mode: 'exam-success', lesson: '7'}, {2: {7: 3}}],
  ['a failed exam', {gameType: 'exam', mode: 'exam-fail', lesson: '7', mistakes: 3}, {2: {7: 0}}],
  ['a review', {gameType: 'review-exam', mode: 'exam-success'}, {}],
  [
    'a dialogue',
    {gameType: 'chatbot', mode: 'chatbot', unit: undefined, lesson: undefined, chatbotID: '03'},
    {},
  ],
])('%s gets the crowns of its own place', async (_, ended, unitCrowns) => {
  const store = createStore();
  await store.dispatch(recordResult({...lesson, mistakes: 0, ...ended}));
  expect(store.getState().profileProgress.unitCrowns).toEqual(unitCrowns);
  expect(store.getState().profile.bananas).toBe(350);
});

test('a result brings its new badges once, and a review exam none', async () => {
  const store = createStore();
  const exam = {...lesson, gameType: 'review-exam', mode: 'exam-success'} as const;
  expect(await store.dispatch(recordResult(exam))).toEqual([]);
  expect(await store.dispatch(recordResult(lesson))).toEqual(['BeginnerJourney']);
  expect(await store.dispatch(recordResult(lesson))).toEqual([]);
});

test.each([
  ['flashcards and no exam', {1: 3, 2: 3, 3: 3, 4: 3, 10: 3}, false],
  ['flashcards beside every crown', {1: 3, 2: 3, 3: 3, 4: 3, 7: 3, 10: 3}, true],
])('the badge for a whole unit: %s', async (_, crowns, isEarned) => {
  const store = createStore({profileProgress: {unitCrowns: {2: crowns}}});
  const badges = await store.dispatch(recordResult({...lesson, mistakes: 0}));
  expect(badges.includes('Royalty')).toBe(isEarned);
});

test('a failed recording is known to the caller, and the leaderboards still hear of it', async () => {
  jest.mocked(updateProfileData).mockReturnValueOnce(async () => {
    throw new Error('full');
  });
  await expect(createStore().dispatch(recordResult(lesson))).rejects.toThrow('full');
  expect(mockReports).toHaveLength(1);
});
