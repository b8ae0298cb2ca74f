/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import {Provider} from 'react-redux';
import {createLearnerStore} from '@/progress/testing';
import {termsToPracticeActions} from '@/store/slices/termsToPractice';
import {useRandomizedIDs} from './useRandomizedIDs';

jest.mock('@/backend/errors/breadcrumbs', () => ({leaveBreadcrumb: jest.fn()}));

const content = (items: object) => ({'01': {content: [items], hash: 'x'}});

function startExam({hasSentences = true, isLoading = false}) {
  const store = createLearnerStore({
    contentData: {
      targetWords: content({a0101001: {original: 'ไก่'}, a0101002: {original: 'ไข่'}}),
      targetSentences: content(hasSentences ? {b0101001: {word: 'a0101001'}} : {}),
    },
    termsToPractice: {isLoading},
  });
  const {result} = renderHook(() => useRandomizedIDs(0, 'exam', '01'), {
    wrapper: ({children}) => <Provider store={store}>{children}</Provider>,
  });
  return {store, result};
}

beforeEach(() => {
  jest.useFakeTimers();
});

test('an exam waits for the list of weak words on its way, and then stays as it is', () => {
  const {store, result} = startExam({isLoading: true});
  expect(result.current).toMatchObject({isWaiting: true, quizSlots: undefined});
  const items = [{wordId: 'a0101002'}];
  act(() => void store.dispatch(termsToPracticeActions.fetchSucceeded({items})));
  expect(result.current).toMatchObject({isWaiting: false, examEngine: 'adaptive'});
  const drawn = result.current.quizSlots;
  act(() => void store.dispatch(termsToPracticeActions.fetchSucceeded({items: []})));
  expect(result.current.quizSlots).toBe(drawn);
});

test('an exam does without a list that takes long', () => {
  const {result} = startExam({isLoading: true});
  act(() => jest.advanceTimersByTime(3000));
  expect(result.current).toMatchObject({isWaiting: false, examEngine: 'random'});
  expect(result.current.quizSlots).toHaveLength(14);
});

test('an exam without sentences has nothing to ask', () => {
  expect(startExam({hasSentences: false}).result.current.isEmptySession).toBe(true);
  expect(startExam({}).result.current.isEmptySession).toBe(false);
});
