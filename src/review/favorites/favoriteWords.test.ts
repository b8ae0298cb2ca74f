import {createLearnerStore, signedIn} from '@/progress/testing';
import {queryClient} from '@/store/queryClient';
import type {FavoriteWord} from '@/store/slices/saveToFavorite';
import {addFavoriteWord, fetchFavoriteWords, updateFavoriteWord} from './favoriteWords';

const mockFavorites = {addToFavoriteWords: jest.fn(), getFavoriteWords: jest.fn()};
const mockProfile = {updateOnboardingChecklist: jest.fn()};
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return {favorites: mockFavorites, profile: mockProfile};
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

test('the content of a unit gives its saved words their texts', async () => {
  const lessons = (...content: object[]) => ({'03': {content}});
  const store = createLearnerStore({
    auth: signedIn(),
    saveToFavorite: {favoriteWords: {a0301001: true, a0302001: true, a0401001: true}},
    contentData: {
      // A word may stand in another lesson than its id says; its sentence doesn't.
      targetWords: lessons({a0302001: {original: 'หมา'}}, {a0301001: {original: 'แมว'}}),
      localeWords: lessons({a0301001: {original: 'cat'}}),
      targetSentences: lessons({
        a0301101: {original: 'ฉัน มี แมว.', transcript: 'chan', word: 'a0301001'},
      }),
      localeSentences: lessons({a0301101: {original: 'I have a cat', word: 'a0301001'}}),
    } as never,
  });
  await store.dispatch(updateFavoriteWord('03', false));
  const {favoriteWords} = store.getState().saveToFavorite;
  expect(favoriteWords.a0301001).toEqual({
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
  });
  expect(favoriteWords.a0302001).toMatchObject({assets: {two: {name: '', original: ''}}});
  expect(favoriteWords.a0401001).toBe(true);
});
