/** @jest-environment ./jest.browser.js */
import {act, renderHook} from '@testing-library/react';
import {useHoldPledge} from './useHoldPledge';

const told = {
  onStartHolding: jest.fn(),
  onReleaseEarly: jest.fn(),
  onCompleted: jest.fn(),
  onAccessibilityTap: jest.fn(),
  onAdvance: jest.fn(),
};
const pledge = (isAccessibilityFallback = false) =>
  renderHook(props => useHoldPledge({...props, ...told}), {
    initialProps: {isAppActive: true, isAccessibilityFallback},
  });
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('a finger lifted early starts anew, one that stays commits once', () => {
  const {result} = pledge();
  act(() => result.current.beginHold());
  wait(62 * 50);
  act(() => result.current.releaseHold());
  expect(told.onReleaseEarly).toHaveBeenCalledWith(62);
  expect(result.current).toMatchObject({status: 'oops', progress: 0});

  act(() => result.current.beginHold());
  wait(3750);
  expect(result.current.status).toBe('almost');
  wait(1250);
  expect(result.current.status).toBe('committed');
  wait(10_000);
  expect(told.onAdvance).not.toHaveBeenCalled();
  act(() => result.current.releaseHold());
  expect(told.onCompleted).toHaveBeenCalledTimes(1);
  expect(told.onAdvance).toHaveBeenCalledTimes(1);
});

test('a quick tap does not hold on by itself', () => {
  const {result} = pledge();
  act(() => {
    result.current.beginHold();
    result.current.releaseHold();
  });
  wait(10_000);
  expect(told.onCompleted).not.toHaveBeenCalled();
});

test('who lets go earlier, or leaves the app, goes on a moment after the promise', () => {
  for (const lift of ['finger', 'app']) {
    told.onAdvance.mockClear();
    const {result, rerender} = pledge();
    act(() => result.current.beginHold());
    wait(5000);
    if (lift === 'finger') act(() => result.current.releaseHold());
    else rerender({isAppActive: false, isAccessibilityFallback: false});
    wait(1499);
    expect(told.onAdvance).not.toHaveBeenCalled();
    wait(1);
    expect(told.onAdvance).toHaveBeenCalledTimes(1);
  }
});

test('another app in front ends the hold', () => {
  const {result, rerender} = pledge();
  act(() => result.current.beginHold());
  wait(1000);
  rerender({isAppActive: false, isAccessibilityFallback: false});
  wait(10_000);
  expect(result.current).toMatchObject({status: 'idle', progress: 0});
});

test('with reduced motion a tap is enough', () => {
  const {result} = pledge(true);
  act(() => result.current.beginHold());
  wait(10_000);
  expect(result.current.status).toBe('accessibility');
  act(() => {
    result.current.releaseHold();
    result.current.triggerAccessibilityTap();
  });
  wait(1500);
  expect(told.onAdvance).toHaveBeenCalledTimes(1);
  expect(told.onCompleted).not.toHaveBeenCalled();
});

test('motion reduced in the middle of a hold leaves a tap to give the promise', () => {
  const {result, rerender} = pledge();
  act(() => result.current.beginHold());
  wait(1000);
  rerender({isAppActive: true, isAccessibilityFallback: true});
  wait(10_000);
  expect(result.current).toMatchObject({status: 'accessibility', progress: 0});
  rerender({isAppActive: true, isAccessibilityFallback: false});
  expect(result.current.status).toBe('idle');
});
