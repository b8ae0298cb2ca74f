/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {ENTRANCE_MS, useAITutorCompletion} from './useAITutorCompletion';

// The hook plays a sound as soon as it is mounted; the mock keeps the test from reaching the real
// player.
jest.mock('@/exercise/sounds/playFile', () => ({playResultGameSound: jest.fn()}));

/**
 * Mounts the hook over a store with a signed-in learner. It returns functions and not values, so
 * each call reads the state of that moment.
 */
function finish(lessonId: string) {
  const store = createLearnerStore({auth: signedIn()});
  const {result} = renderHook(() => useAITutorCompletion(lessonId), {
    wrapper: ({children}: {children: ReactNode}) => <Provider store={store}>{children}</Provider>,
  });
  return {
    canGoOn: () => result.current,
    completed: () => store.getState().aiTutor.completedLessons,
    hasLearnedToday: () => store.getState().userPreference.hasUserLearnedToday,
  };
}

// Before each test, since the hook sets its timer on mounting and a real one could not be
// advanced.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the lesson is recorded at once, before the learner can go on', () => {
  const {canGoOn, completed, hasLearnedToday} = finish('th-u01');
  expect(completed()).toEqual(['th-u01']);
  expect(hasLearnedToday()).toBe(true);
  expect(canGoOn()).toBe(false);
  // `act` lets React apply the state that the timer sets before the next line reads it.
  act(() => jest.advanceTimersByTime(ENTRANCE_MS));
  expect(canGoOn()).toBe(true);
});

// The hook still runs with an empty id, but returns before it dispatches the completion or marks
// the day.
test('without a lesson nothing is recorded', () => {
  const {completed, hasLearnedToday} = finish('');
  expect(completed()).toEqual([]);
  expect(hasLearnedToday()).toBe(false);
});
