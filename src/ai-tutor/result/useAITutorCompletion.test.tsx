/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {ENTRANCE_MS, useAITutorCompletion} from './useAITutorCompletion';

jest.mock('@/exercise/sounds/playFile', () => ({playResultGameSound: jest.fn()}));

function finish(lessonId: string) {
  const store = createLearnerStore({auth: signedIn()});
  const {result, unmount} = renderHook(() => useAITutorCompletion(lessonId), {
    wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>,
  });
  return {
    canGoOn: () => result.current,
    leave: unmount,
    completed: () => store.getState().aiTutor.completedLessons,
    hasLearnedToday: () => store.getState().userPreference.hasUserLearnedToday,
  };
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the lesson is recorded before the learner can go on', () => {
  const {canGoOn, completed, hasLearnedToday} = finish('th-u01');
  expect(completed()).toEqual([]);
  act(() => jest.advanceTimersByTime(ENTRANCE_MS));
  expect(canGoOn()).toBe(true);
  expect(completed()).toEqual(['th-u01']);
  expect(hasLearnedToday()).toBe(true);
});

test('whoever leaves at once has finished it, too', () => {
  const {leave, completed} = finish('th-u01');
  leave();
  expect(completed()).toEqual(['th-u01']);
});

test('without a lesson nothing is recorded', () => {
  const {leave, completed, hasLearnedToday} = finish('');
  leave();
  expect(completed()).toEqual([]);
  expect(hasLearnedToday()).toBe(false);
});
