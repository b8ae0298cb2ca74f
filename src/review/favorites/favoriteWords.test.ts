import type {Place} from '@/backend/sdk/waitingWrites';
import {readingWaitsFor} from '@/backend/sdk/writesOnTheWay';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {queryClient} from '@/store/queryClient';
import type {FavoriteWord} from '@/store/slices/saveToFavorite';
import {addFavoriteWord, fetchFavoriteWords, updateFavoriteWord} from './favoriteWords';

const mockFavorites = {addToFavoriteWords: jest.fn(), getFavoriteWords: jest.fn()};
const mockProfile = {updateOnboardingChecklist: jest.fn()};
let mockWaiting: {protects: Place[]}[] = [];
const mockOffline = {
  isEmpty: false,
  sendUntried: async () => {},
  getStatus: () => ({operations: mockWaiting}),
};
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return {favorites: mockFavorites, profile: mockProfile, offline: mockOffline};
  },
}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));

const TEXT = {name: 'a0301001', original: 'แมว', transcript: 'maew', translated: 'cat'};
const CAT: FavoriteWord = {
  assets: {one: TEXT, two: {original: '', transcript: '', translated: ''}},
  soundFiles: {soundFileOne: 'a0301001'},
};
const save = addFavoriteWord('a0301001', CAT.assets, CAT.soundFiles);
const settle = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  mockFavorites.addToFavoriteWords.mockReset().mockResolvedValue(undefined);
  mockProfile.updateOnboardingChecklist.mockReset().mockResolvedValue(undefined);
});

test('a saved word stays when the backend refuses it, the task of the first save does not', async () => {
  const store = createLearnerStore({
    auth: signedIn(),
    localSettings: {onboardingChecklistCreatedAt: 1},
  });
  queryClient.setQueryData(['onboardingChecklist'], {saveFavorite: false, firstLesson: true});
  mockFavorites.addToFavoriteWords.mockRejectedValue(new Error('refused'));
  mockProfile.updateOnboardingChecklist.mockRejectedValue(new Error('refused'));

  store.dispatch(save);
  expect(store.getState().onboardingChecklist.saveFavorite).toBe(true);
  await settle();
  expect(store.getState().saveToFavorite.favoriteWords).toEqual({a0301001: CAT});
  expect(store.getState().onboardingChecklist.saveFavorite).toBe(false);
  expect(queryClient.getQueryData(['onboardingChecklist'])).toEqual({
    saveFavorite: false,
    firstLesson: true,
  });
});

test('ids from the backend keep the texts that the device has; another course gets none of them', async () => {
  const store = createLearnerStore({auth: signedIn()});
  store.dispatch(save);
  mockFavorites.getFavoriteWords.mockResolvedValue({
    favoriteWords: {a0301001: true, a0401001: true},
  });
  await store.dispatch(fetchFavoriteWords());
  expect(store.getState().saveToFavorite.favoriteWords).toEqual({a0301001: CAT, a0401001: true});

  mockFavorites.getFavoriteWords.mockImplementation(async () => {
    store.dispatch({type: 'update_native_language', nativeLanguage: 'de'});
    return {favoriteWords: {}};
  });
  await store.dispatch(fetchFavoriteWords());
  expect(Object.keys(store.getState().saveToFavorite.favoriteWords)).toHaveLength(2);
});

/** Unit 3 as the device keeps it. */
const UNIT_3 = (() => {
  const lessons = (...content: object[]) => ({'03': {content}});
  return {
    // A word may stand in another lesson than its id says; its sentence doesn't.
    targetWords: lessons({a0302001: {original: 'หมา'}}, {a0301001: {original: 'แมว'}}),
    localeWords: lessons({a0301001: {original: 'cat'}}),
    targetSentences: lessons({
      a0301101: {original: 'ฉัน มี แมว.', transcript: 'chan', word: 'a0301001'},
    }),
    localeSentences: lessons({a0301101: {original: 'I have a cat', word: 'a0301001'}}),
  } as never;
})();
const DESCRIBED = {
  assets: {
    one: {name: 'a0301001', original: 'แมว', transcript: '', translated: 'cat'},
    two: {
      name: 'a0301101',
      original: ['ฉัน', 'มี', 'แมว'],
      transcript: 'chan',
      translated: 'I have a cat',
    },
  },
  soundFiles: {soundFileOne: 'a0301001', soundFileTwo: 'a0301101'},
};

test('the content of a unit gives its saved words their texts, and no others', () => {
  const others = {a0401001: true, enth0301001: true} as const;
  const store = createLearnerStore({
    auth: signedIn(),
    saveToFavorite: {favoriteWords: {a0301001: true, a0302001: true, ...others}},
    contentData: UNIT_3,
  });
  store.dispatch(updateFavoriteWord('03', false));
  expect(store.getState().saveToFavorite.favoriteWords).toEqual({
    a0301001: DESCRIBED,
    a0302001: expect.objectContaining({
      assets: expect.objectContaining({two: expect.objectContaining({name: '', original: ''})}),
    }),
    ...others,
  });
});

test('a word saved from a list without sentences has its sentence among the saved words', () => {
  const store = createLearnerStore({auth: signedIn(), contentData: UNIT_3});
  store.dispatch(save);
  expect(store.getState().saveToFavorite.favoriteWords).toEqual({a0301001: DESCRIBED});
});

test('a correction of the course reaches the saved words', () => {
  const old = {...DESCRIBED, assets: {...DESCRIBED.assets, one: {...TEXT, translated: 'dog'}}};
  const store = createLearnerStore({
    auth: signedIn(),
    saveToFavorite: {favoriteWords: {a0301001: old}},
    contentData: UNIT_3,
  });
  store.dispatch(updateFavoriteWord('03', false));
  expect(store.getState().saveToFavorite.favoriteWords).toEqual({a0301001: DESCRIBED});
});

test('words saved on another device get their texts at once when their unit is here', async () => {
  const store = createLearnerStore({
    auth: signedIn(),
    contentData: UNIT_3,
    offlineContent: {downloadedUnits: ['03']},
  });
  const favoriteWords = {a0301001: true, a0401001: true};
  mockFavorites.getFavoriteWords.mockResolvedValue({favoriteWords});
  await store.dispatch(fetchFavoriteWords());
  expect(store.getState().saveToFavorite.favoriteWords).toEqual({
    a0301001: DESCRIBED,
    a0401001: true,
  });
});

test('a word that is saved while the others are read stays saved', async () => {
  const store = createLearnerStore({auth: signedIn()});
  const onServer: Record<string, true> = {};
  mockFavorites.getFavoriteWords.mockImplementation(async () => {
    const favoriteWords = {...onServer};
    await settle();
    return {favoriteWords};
  });
  // The client has readings wait in the same way.
  mockFavorites.addToFavoriteWords.mockImplementation((_native, _target, id: string) =>
    readingWaitsFor(
      settle().then(() => {
        onServer[id] = true;
      }),
    ),
  );
  const reading = store.dispatch(fetchFavoriteWords());
  await Promise.resolve();
  store.dispatch(save);
  await reading;
  expect(store.getState().saveToFavorite.favoriteWords).toEqual({a0301001: CAT});
});

test('a word that still waits to be sent stays saved', async () => {
  const store = createLearnerStore({auth: signedIn()});
  store.dispatch(save);
  mockFavorites.getFavoriteWords.mockResolvedValue({favoriteWords: {}});
  mockWaiting = [{protects: ['favoriteWords.en.th.a0301001']}];
  await store.dispatch(fetchFavoriteWords());
  expect(store.getState().saveToFavorite.favoriteWords).toEqual({a0301001: CAT});
  mockWaiting = [];
  await store.dispatch(fetchFavoriteWords());
  expect(store.getState().saveToFavorite.favoriteWords).toEqual({});
});
