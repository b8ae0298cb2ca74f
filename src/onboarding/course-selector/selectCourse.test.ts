/** @jest-environment ./jest.browser.js */
import {createLearnerStore, signedIn} from '@/progress/testing';
import {selectCourse} from './selectCourse';
import {updateUserLanguage} from './updateUserLanguage';

const mockNotify = jest.fn();
const mockBackend = {
  offline: {isEmpty: true},
  profile: {updateTargetLanguage: async () => {}},
  progress: {getUserLanguageProgress: jest.fn(async () => ({}))},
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

test('a course whose progress cannot be read is changed to all the same', async () => {
  const failure = new Error('unavailable');
  mockBackend.progress.getUserLanguageProgress.mockRejectedValueOnce(failure);
  const store = createStore();
  await store.dispatch(selectCourse({langCode: 'es'}));
  expect(mockNotify).toHaveBeenCalledWith(failure);
  expect(store.getState().auth.targetLanguage).toBe('es');
  expect(store.getState().ui.isChangingLanguageCourse).toBe(true);
});
