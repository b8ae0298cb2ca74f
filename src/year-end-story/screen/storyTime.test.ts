/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import {useStoryLoadError} from './useStoryLoadError';
import {useStoryTimer} from './useStoryTimer';

// The fake clock moves Date.now as well, which the story timer uses to work out the time left.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
/**
 * Runs the state updates that the timers cause before the next check.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

test('after a pause a slide goes on with the rest of its time, and every slide has all of it', () => {
  const onElapsed = jest.fn();
  const {rerender, result} = renderHook(useStoryTimer, {
    initialProps: {isPaused: false, onElapsed, slideIndex: 3},
  });
  // 12 of the slide's 30 seconds are used, so the pause has to hold 18.
  pass(12_000);
  rerender({isPaused: true, onElapsed, slideIndex: 3});
  expect(result.current).toEqual({isRunning: false, remainingMs: 18_000});
  // A pause longer than the time left must not use any of it up.
  pass(60_000);
  rerender({isPaused: false, onElapsed, slideIndex: 3});
  pass(17_999);
  expect(onElapsed).not.toHaveBeenCalled();
  pass(1);
  expect(onElapsed).toHaveBeenCalledTimes(1);

  // Slide 1 is left after 10 seconds; on the way back through slide 0 it must start at 30 again,
  // not at 20.
  rerender({isPaused: false, onElapsed, slideIndex: 1});
  pass(10_000);
  for (const slideIndex of [0, 1]) rerender({isPaused: false, onElapsed, slideIndex});
  expect(result.current).toEqual({isRunning: true, remainingMs: 30_000});

  // This slide has no timer, so twice the usual time adds no second call.
  rerender({isPaused: false, onElapsed, slideIndex: 6});
  pass(60_000);
  expect(onElapsed).toHaveBeenCalledTimes(1);
});

test('a load that takes too long can be tried again, and has as much time once more', () => {
  const loading = {isError: false, isLoading: true, isOffline: false};
  const {rerender, result} = renderHook(useStoryLoadError, {initialProps: loading});
  pass(14_999);
  expect(result.current.error).toBeUndefined();
  pass(1);
  expect(result.current.error).toBe('failed');
  // isLoading stays true here, so it is the retry alone that starts a new wait.
  act(() => result.current.retry());
  expect(result.current.error).toBeUndefined();
  pass(15_000);
  expect(result.current.error).toBe('failed');
  rerender({...loading, isLoading: false});
  expect(result.current.error).toBeUndefined();
  // Being offline shows at once, without the 15 second wait.
  rerender({isError: true, isLoading: true, isOffline: true});
  expect(result.current.error).toBe('offline');
});
