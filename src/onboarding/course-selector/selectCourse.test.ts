/** @jest-environment ./jest.browser.js */
import {documentDirectory} from '@/platform/storage/files';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {keepResult} from '@/result/recording/unrecordedResult';
import {selectCourse} from './selectCourse';
import {updateUserLanguage} from './updateUserLanguage';

const mockNotify = jest.fn();
const mockBackend = {
  offline: {isEmpty: true},
  profile: {
    updateNativeLanguageDB: jest.fn(async () => {}),
    updateTargetLanguage: async () => {},
    updateUsedLanguagesIds: async () => {},
  },
  progress: {
    getUserLanguageProgress: jest.fn(async () => ({})),
    batchUpdateProgressData: jest.fn(async (_language: string) => {}),
    updateWeekNumber: async () => {},
  },
  streak: {
    recordStreakActivity: async () => null,
    batchUpdateStreakData: async () => {},
    updateAchievements: async () => {},
  },
  favorites: {
    getFavoriteWords: async (native: string, target: string) => ({
      favoriteWords: {[`${native}-${target}`]: true},
    }),
  },
};
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return mockBackend;
  },
}));
jest.mock('@/backend/errors/bugTracker', () => ({
  BugTracker: {notify: (error: unknown) => mockNotify(error)},
}));
const mockFolders = new Set<string>();
jest.mock('@/platform/storage/files', () => ({
  ...jest.requireActual('@/platform/storage/files'),
  exists: async (path: string) => mockFolders.has(path),
  remove: async (path: string) => void mockFolders.delete(path),
}));
jest.mock('@/backend/performanceSpans', () => ({startSpan: () => () => {}}));
jest.mock('@/account/restrictedContents', () => ({setRestrictedContents: () => () => {}}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: () => () => {},
  updateUserProperties: () => {},
}));

const createStore = () =>
  createLearnerStore({
    auth: signedIn(),
    ui: {isInternetReachable: true},
    offlineContent: {restrictedUnits: [4]},
    saveToFavorite: {favoriteWords: {'en-th': true}},
  });

test.each([
  ['course', selectCourse({langCode: 'es'}), 'en-es'],
  ['own language', updateUserLanguage({langCode: 'es'}), 'es-th'],
])('another %s brings its saved words, and withheld units stay so', async (_, change, word) => {
  const store = createStore();
  await store.dispatch(change);
  await new Promise(resolve => setTimeout(resolve));
  const {offlineContent, saveToFavorite} = store.getState();
  expect(Object.keys(saveToFavorite.favoriteWords)).toEqual([word]);
  expect(offlineContent.restrictedUnits).toEqual([4]);
});

test('the account learns once which language its learner speaks', async () => {
  const {updateNativeLanguageDB} = mockBackend.profile;
  updateNativeLanguageDB.mockClear();
  await createStore().dispatch(updateUserLanguage({langCode: 'es'}));
  expect(updateNativeLanguageDB.mock.calls).toEqual([['es']]);
});

test('the recordings of the old course go, for those of the new one have the same names', async () => {
  mockFolders.add(`${documentDirectory}/unit_sounds`);
  await createStore().dispatch(selectCourse({langCode: 'es'}));
  expect(mockFolders.size).toBe(0);
});

test('without an account the device keeps what the learner has in each course', async () => {
  const hello = {a6101001: true} as const;
  const store = createLearnerStore({
    auth: {isUserLoggedIn: true, nativeLanguage: 'en', targetLanguage: 'th'},
    localSettings: {isAppInChina: true},
    profile: {bananas: 200},
    profileProgress: {unitCrowns: {61: {1: 3}}, chatbotProgress: [1]},
    saveToFavorite: {favoriteWords: hello},
  });
  await store.dispatch(selectCourse({langCode: 'es'}));
  const {profile, profileProgress, saveToFavorite} = store.getState();
  expect(profileProgress).toMatchObject({unitCrowns: {}, chatbotProgress: [], learntUnits: {}});
  expect(saveToFavorite.favoriteWords).toEqual({});
  expect(profile.bananas).toBe(200);

  await store.dispatch(selectCourse({langCode: 'th'}));
  const back = store.getState();
  expect(back.profileProgress).toMatchObject({unitCrowns: {61: {1: 3}}, unitProgress: {61: 3}});
  expect(back.profileProgress.chatbotProgress).toEqual([1]);
  expect(back.saveToFavorite.favoriteWords).toEqual(hello);
});

test('without an account saved words outlast another own language', async () => {
  const store = createLearnerStore({
    auth: {isUserLoggedIn: true, nativeLanguage: 'en', targetLanguage: 'th'},
    saveToFavorite: {favoriteWords: {a6101001: true}},
  });
  await store.dispatch(updateUserLanguage({langCode: 'es'}));
  expect(store.getState().saveToFavorite.favoriteWords).toEqual({a6101001: true});
});

test('a course whose progress cannot be read is changed to all the same', async () => {
  const failure = new Error('unavailable');
  mockBackend.progress.getUserLanguageProgress.mockRejectedValueOnce(failure);
  jest.useFakeTimers();
  const store = createStore();
  const isChanged = jest.fn();
  void store.dispatch(selectCourse({langCode: 'es'})).then(isChanged);
  await jest.advanceTimersByTimeAsync(7_000);
  expect(isChanged).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(2_000);
  expect(isChanged).toHaveBeenCalled();
  expect(mockNotify).toHaveBeenCalledWith(failure);
  expect(store.getState().auth.targetLanguage).toBe('es');
  expect(store.getState().ui.isChangingLanguageCourse).toBe(true);
  jest.useRealTimers();
});

test.each([
  ['course', selectCourse({langCode: 'es'}), 0],
  ['own language', updateUserLanguage({langCode: 'es'}), 150],
])('before another %s an open result counts where it was earned', async (kind, change, bananas) => {
  mockBackend.progress.batchUpdateProgressData.mockClear();
  const store = createStore();
  const earned = {mistakes: 0, correctAnswers: [], incorrectAnswers: [], bananaPoints: 150};
  store.dispatch(
    keepResult({
      ...earned,
      attemptId: kind,
      gameType: 'lesson',
      mode: 'lesson-completed',
      unit: '02',
      lesson: '01',
      lessonName: 'lesson',
      finishedAtUtc: Date.now(),
    }),
  );
  await store.dispatch(change);
  const lessonCrowns = expect.objectContaining({unitId: 2, nativeLanguage: 'en'});
  expect(mockBackend.progress.batchUpdateProgressData.mock.calls).toEqual([
    ['th', expect.objectContaining({lessonCrowns}), null],
  ]);
  expect(store.getState().profile.bananas).toBe(bananas);
  expect(store.getState().currentStreak.currentStreak).toBe(1);
});
