/** @jest-environment ./jest.browser.js */
import {QueryClient, QueryClientProvider} from '@tanstack/react-query';
import {act, renderHook, waitFor} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {fetchUnitCrowns} from '@/store/learnerActions';
import {buildCurriculumKey} from '@/store/slices/curriculum';
import {uiActions} from '@/store/slices/ui';
import {fetchWordsByUnit} from './fetchWordsByUnit';
import {useVantuWrappedStats} from './useVantuWrappedStats';
import type {WordsByUnit} from './wordsLearned';

jest.mock('./fetchWordsByUnit', () => ({fetchWordsByUnit: jest.fn()}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));

const curriculum = {
  version: 1,
  source: 'server',
  nativeLanguages: ['en'],
  updatedAt: '',
  levels: [{id: 'beginner', labelKey: '', units: ['1', '2']}],
};

test('the words of before stay while those of one more lesson are loading', async () => {
  const store = createLearnerStore({
    auth: signedIn(),
    curriculum: {curriculums: {[buildCurriculumKey('en', 'th')]: curriculum}} as never,
    profileProgress: {unitCrowns: {1: {1: 3}}, isHydratingLanguageProgress: false},
    ui: {isInternetReachable: true, syncedProgressKey: 'u1:th'},
  });
  const queryClient = new QueryClient({defaultOptions: {queries: {staleTime: Infinity}}});
  queryClient.setQueryData(['courseProgression', 'curriculum', 'en', 'th'], curriculum);
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>
      <QueryClientProvider client={queryClient}>{children}</QueryClientProvider>
    </Provider>
  );
  jest.mocked(fetchWordsByUnit).mockResolvedValueOnce({1: [{a: 1, b: 1}]});
  const {result} = renderHook(() => useVantuWrappedStats({loadWords: true}), {wrapper});
  expect(result.current.isReady).toBe(false);

  const [presence] = queryClient
    .getQueryCache()
    .findAll({queryKey: ['courseProgression', 'unitGrammarCulturePresence']});
  act(() => void queryClient.setQueryData(presence?.queryKey ?? [], {}));
  await waitFor(() => expect(result.current.wordsLearned).toBe(2));
  expect(result.current).toMatchObject({isReady: true, isWordsComplete: true, lessonsFinished: 1});

  let answer = (_words: WordsByUnit) => {};
  jest.mocked(fetchWordsByUnit).mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
  act(() => void store.dispatch(fetchUnitCrowns({1: {1: 3}, 2: {1: 1}}, true)));
  expect(result.current).toMatchObject({wordsLearned: 2, isWordsComplete: false});
  await act(async () => answer({1: [{a: 1, b: 1}], 2: [{c: 1}]}));
  await waitFor(() => expect(result.current.wordsLearned).toBe(3));

  act(() => void store.dispatch(uiActions.setSyncedProgressKey('another:th')));
  expect(result.current.isReady).toBe(false);
});
