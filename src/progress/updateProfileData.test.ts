import type {StreakActivityReply} from '@/backend/sdk/wire';
import {loginUserSuccess} from '@/store/learnerActions';
import {createLearnerStore, signedIn} from './testing';
import {recountAfterLessons} from './unitProgress';
import {updateProfileData} from './updateProfileData';

const mockBackend = {
  streak: {
    recordStreakActivity: jest.fn<Promise<unknown>, [unknown]>(),
    batchUpdateStreakData: jest.fn(async () => {}),
    updateUserLastDayPlayed: jest.fn(async () => {}),
  },
  progress: {
    batchUpdateProgressData: jest.fn(async () => {}),
    updateWeekNumber: jest.fn(async () => {}),
  },
  profile: {updateUsedLanguagesIds: jest.fn(async () => {})},
};
let mockSdk: typeof mockBackend | null = mockBackend;
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return mockSdk;
  },
}));
const mockNotify = jest.fn();
jest.mock('@/backend/errors/bugTracker', () => ({
  BugTracker: {notify: (e: unknown) => mockNotify(e)},
}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: () => ({type: 'event'}),
  updateUserProperties: () => {},
}));

recountAfterLessons();

const NOW = new Date(2026, 4, 20, 10);
const seconds = (day: number) => new Date(2026, 4, day, 20).getTime() / 1000;
const INFO = {
  lessonName: 'Lesson',
  isModeExamSuccess: false,
  currentFluency: 0,
  usedLanguageIds: [],
  completedUnitLessonIds: [],
  streakRecords: [],
};

beforeEach(() => {
  jest.useFakeTimers({now: NOW, doNotFake: ['nextTick', 'setImmediate']});
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  mockSdk = mockBackend;
  mockBackend.streak.recordStreakActivity.mockResolvedValue(null);
});

const answer = (reply: Partial<StreakActivityReply>) =>
  mockBackend.streak.recordStreakActivity.mockResolvedValue(reply);

type Parts = Parameters<typeof createLearnerStore>[0];
const createStore = (parts: Parts = {}) =>
  createLearnerStore({
    auth: signedIn(),
    currentStreak: {currentStreak: 6, longestStreak: 10, dateLastPlayed: seconds(19)},
    ...parts,
  });
type Store = ReturnType<typeof createStore>;

const finishLesson = (store: Store) =>
  store.dispatch(
    updateProfileData({info: INFO, addedPoints: 200, addedCoins: 1, unit: 2, lesson: 1}),
  );
const finishExam = (
  store: Store,
  wrongAnswers: number,
  isModeExamSuccess: boolean,
  isUniqueCourse = false,
) => {
  const exam = {wrongAnswers, unit: 2, lesson: 7, isExam: true, isUniqueCourse};
  return store.dispatch(updateProfileData({...exam, info: {...INFO, isModeExamSuccess}}));
};

test('a finished lesson is stored, and its numbers go to the backend', async () => {
  answer({currentStreak: 8, didEarnStreakSaver: true, earnedStreakSaverAfter: 2});
  const store = createStore({profile: {bananas: 100, coins: 3}});
  await finishLesson(store);

  const {profile, profileProgress, currentStreak, streakSaver, localSettings} = store.getState();
  expect(profile).toMatchObject({bananas: 300, coins: 4});
  expect(profileProgress.unitCrowns).toEqual({2: {1: 3}});
  expect(profileProgress.lastCompletedLesson).toEqual({unit: 2, lesson: 1});
  // The backend's streak is shown; the device still computes its own longest and last day.
  expect(currentStreak).toMatchObject({
    currentStreak: 8,
    longestStreak: 10,
    dateLastPlayed: NOW.getTime() / 1000,
    streakRecords: ['2026-05-20'],
    streaks: {currentStreak: 8},
  });
  expect(streakSaver.earnedStreakSaver).toBe(2);
  expect(localSettings.isShowStreakSaverEarnedModal).toBe(true);
  expect(mockBackend.progress.batchUpdateProgressData).toHaveBeenCalledWith(
    'th',
    expect.objectContaining({
      bananaPoints: {addedPoints: 200, currentPoints: 100},
      coins: {addedCoins: 1, currentCoins: 3},
      weeklyGraph: {addedPoints: 200, currentDayPoints: 0, dayNumber: 2},
      lessonCrowns: expect.objectContaining({unitId: 2, lessonId: 1, crowns: 3}),
    }),
    null,
  );
});

test.each([
  ['goes on while savers are held for them', 17, {currentStreak: 7, longestStreak: 7}, 2200],
  ['ends when there are too few', 16, {currentStreak: 1, longestStreak: 6}, 200],
])('offline the streak over missed days %s', async (_, lastDay, currentStreak, bananas) => {
  const store = createStore({
    currentStreak: {currentStreak: 6, longestStreak: 6, dateLastPlayed: seconds(lastDay)},
    streakSaver: {earnedStreakSaver: 2},
  });
  await finishLesson(store);
  expect(store.getState().currentStreak).toMatchObject(currentStreak);
  expect(store.getState().profile.bananas).toBe(bananas);
});

test('offline a saver counts for one missed day only', async () => {
  const store = createStore({
    currentStreak: {
      currentStreak: 3,
      longestStreak: 3,
      dateLastPlayed: seconds(18),
      // The saver is for the 17th.
      streakRecords: ['2026-05-15', '2026-05-16', '2026-05-18'],
    },
  });
  await finishLesson(store);
  expect(store.getState().currentStreak.currentStreak).toBe(1);
});

test.each([
  [19, 4],
  [20, 1],
])(
  'offline a lesson of the %dth goes by the days before it, though the streak ended on the 20th',
  async (day, streak) => {
    const streakRecords = ['2026-05-15', '2026-05-16', '2026-05-17'];
    const store = createStore({
      currentStreak: {
        currentStreak: 0,
        longestStreak: 3,
        dateLastPlayed: seconds(17),
        streakRecords,
      },
    });
    const info = {...INFO, finishedAtUtc: seconds(day) * 1000};
    await store.dispatch(updateProfileData({info, addedPoints: 200, unit: 2, lesson: 1}));
    expect(store.getState().currentStreak.currentStreak).toBe(streak);
  },
);

describe('who decides on the milestone and the saver', () => {
  const sevenDays = {bananas: 2200, savers: 1, modal: false};
  test.each<[string, () => void, Partial<typeof sevenDays>]>([
    ['offline, the device grants the seventh day', () => {}, sevenDays],
    [
      'a failed call, too',
      () => mockBackend.streak.recordStreakActivity.mockRejectedValue(new Error('down')),
      sevenDays,
    ],
    [
      'an answer without a milestone grants none',
      () => answer({currentStreak: 7}),
      {bananas: 200, savers: 1, modal: false},
    ],
    [
      'savers of a milestone are added where the backend counts none, and need no announcement',
      () => answer({didEarnStreakSaver: true, milestoneHit: {reward: {streakSavers: 2}}}),
      {bananas: 200, savers: 3, modal: false},
    ],
    [
      'savers that the backend has counted are not added again',
      () => answer({earnedStreakSaverAfter: 2, milestoneHit: {reward: {streakSavers: 1}}}),
      {savers: 2, modal: false},
    ],
  ])('%s', async (_, prepare, expected) => {
    prepare();
    const store = createStore();
    await finishLesson(store);
    const {profile, streakSaver, localSettings} = store.getState();
    expect({
      bananas: profile.bananas,
      savers: streakSaver.earnedStreakSaver,
      modal: localSettings.isShowStreakSaverEarnedModal,
    }).toMatchObject(expected);
  });
});

test('a backend that does not answer holds nobody up', async () => {
  mockBackend.streak.recordStreakActivity.mockReturnValue(new Promise(() => {}));
  const store = createStore();
  const finished = finishLesson(store);
  await jest.advanceTimersByTimeAsync(5000);
  await finished;
  expect(store.getState().profile.bananas).toBe(2200);
  expect(mockBackend.progress.batchUpdateProgressData).toHaveBeenCalledTimes(1);
});

test('a burst ends when the backend says, else after its minutes', async () => {
  const burst = {multiplier: 2, durationMinutes: 10};
  answer({milestoneHit: {reward: {bpBurst: burst}, boosterExpiresAtUtc: 77}});
  const store = createStore();
  await finishLesson(store);
  expect(store.getState().profile.activeBpBurst).toEqual({multiplier: 2, expiresAtUtc: 77});
  answer({milestoneHit: {reward: {bpBurst: burst}}});
  await finishLesson(store);
  expect(store.getState().profile.activeBpBurst?.expiresAtUtc).toBe(NOW.getTime() + 600_000);
});

test('a failed exam earns no crowns and takes none; a passed one never lowers them', async () => {
  const store = createStore();
  const examCrowns = () => store.getState().profileProgress.unitCrowns[2]?.[7];
  await finishExam(store, 9, false);
  expect(examCrowns()).toBe(0);
  await finishExam(store, 1, true);
  expect(examCrowns()).toBe(2);
  await finishExam(store, 2, true);
  await finishExam(store, 9, false);
  expect(examCrowns()).toBe(2);
  expect(store.getState().profileProgress.unitProgress).toEqual({2: 2});

  const unique = createStore({course: {courseCrowns: {2: {7: 3}}}});
  await finishExam(unique, 9, false, true);
  expect(unique.getState().course).toMatchObject({
    courseCrowns: {2: {7: 3}},
    shapedCourseCrownsProgress: {2: 3},
  });
  expect(unique.getState().profileProgress.unitCrowns).toEqual({});
});

test('an answer that comes after a change of learner is dropped', async () => {
  let reply = (_: unknown) => {};
  mockBackend.streak.recordStreakActivity.mockReturnValue(
    new Promise(resolve => {
      reply = resolve;
    }),
  );
  const store = createStore();
  const finished = finishLesson(store);
  store.dispatch(loginUserSuccess(signedIn('u2').currentUser));
  reply({currentStreak: 30});
  await finished;
  expect(store.getState().profile.bananas).toBe(0);
  expect(store.getState().currentStreak.currentStreak).toBe(6);
});

test('in China the device keeps everything to itself', async () => {
  const store = createStore({
    localSettings: {isAppInChina: true},
    streakSaver: {earnedStreakSaver: 1, realConsecutiveDays: 13},
  });
  await finishLesson(store);
  expect(store.getState().currentStreak.currentStreak).toBe(7);
  expect(store.getState().streakSaver.earnedStreakSaver).toBe(2);
  expect(store.getState().localSettings.isShowStreakSaverEarnedModal).toBe(true);
  expect(mockBackend.streak.recordStreakActivity).not.toHaveBeenCalled();
  expect(mockBackend.progress.batchUpdateProgressData).not.toHaveBeenCalled();
});
