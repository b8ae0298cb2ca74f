/** @jest-environment ./jest.browser.js */
import type {Place} from '@/backend/sdk/waitingWrites';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {uiActions} from '@/store/slices/ui';
import {selectWeakVocabItems, selectWeakVocabToAsk} from './weakVocab';
import {clearTermsToPractice, fetchTermsToPracticeCount, getWeakVocabCutoff} from './weakVocabSync';

const mockProgress = {getWeakVocab: jest.fn(), clearWeakVocab: jest.fn()};
let mockWaiting: {protects: Place[]}[] = [];
const mockOffline = {
  isEmpty: false,
  sendUntried: async () => {},
  getStatus: () => ({operations: mockWaiting}),
};
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return {progress: mockProgress, offline: mockOffline};
  },
}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/config/flags/featureFlagService', () => ({
  FeatureFlagService: {get: (name: string) => name === 'termsToPracticeEnabled'},
}));

const items = [{wordId: 'a0101001'}, {wordId: 'a0102001'}];
const createStore = () =>
  createLearnerStore({
    auth: signedIn(),
    ui: {isInternetReachable: true},
    termsToPractice: {items},
  });

beforeEach(() => {
  mockProgress.getWeakVocab.mockReset().mockResolvedValue({items: []});
  mockProgress.clearWeakVocab.mockReset();
});

test('the words of the course that was left do not become those of the new one', async () => {
  const store = createStore();
  const leave = () => store.dispatch({type: 'update_target_language', targetLanguage: 'es'});
  mockProgress.getWeakVocab.mockImplementationOnce(async () => {
    leave();
    return {items: []};
  });
  await store.dispatch(fetchTermsToPracticeCount());
  expect(store.getState().termsToPractice.items).toEqual(items);
  mockProgress.getWeakVocab.mockImplementationOnce(async () => {
    store.dispatch({type: 'update_target_language', targetLanguage: 'th'});
    throw new Error('late');
  });
  await store.dispatch(fetchTermsToPracticeCount());
  expect(store.getState().termsToPractice.items).toEqual(items);
});

test('words of a unique course are not on the list, but its exam asks for them again', async () => {
  const store = createStore();
  const missed = {wordId: 'enth0101001'};
  mockProgress.getWeakVocab.mockResolvedValueOnce({items: [missed, items[1]]});
  await store.dispatch(fetchTermsToPracticeCount());
  expect(selectWeakVocabItems(store.getState())).toEqual([items[1]]);
  store.dispatch(uiActions.setIsUniqueCourseSelected(true));
  expect(selectWeakVocabToAsk(store.getState(), '01')).toEqual([missed]);
});

test('without a network mastered words leave the list at once, a refused clear keeps them', async () => {
  const store = createStore();
  mockProgress.clearWeakVocab.mockRejectedValueOnce(new Error('refused'));
  expect(await store.dispatch(clearTermsToPractice(['a0101001']))).toBe(false);
  expect(store.getState().termsToPractice.items).toHaveLength(2);

  const wasReached = false;
  mockProgress.clearWeakVocab.mockResolvedValueOnce(wasReached);
  expect(await store.dispatch(clearTermsToPractice(['a0101001']))).toBe(true);
  expect(store.getState().termsToPractice.items).toEqual([items[1]]);
  expect(mockProgress.getWeakVocab).not.toHaveBeenCalled();
});

test('a list that fails, or still has cleared words, does not replace the known one', async () => {
  const store = createStore();
  mockProgress.getWeakVocab.mockRejectedValueOnce(new Error('down'));
  await store.dispatch(fetchTermsToPracticeCount());
  expect(store.getState().termsToPractice).toMatchObject({items, isLoading: false});

  mockWaiting = [{protects: ['weakVocab']}];
  await store.dispatch(fetchTermsToPracticeCount());
  expect(store.getState().termsToPractice.items).toEqual(items);
  mockWaiting = [];
  await store.dispatch(fetchTermsToPracticeCount());
  expect(store.getState().termsToPractice.items).toEqual([]);
});

test('mistakes count for ninety days, but not from before the start of the feature', () => {
  const now = Date.parse('2026-06-01T00:00:00Z');
  const floor = '2026-03-03T00:00:00.000Z';
  for (const since of ['', 'soon', '2025-01-01T00:00:00Z']) {
    expect(getWeakVocabCutoff(since, now)).toBe(floor);
  }
  expect(getWeakVocabCutoff('2026-05-01', now)).toBe('2026-05-01T00:00:00.000Z');
});
