/** @jest-environment ./jest.browser.js */
import {configureStore} from '@reduxjs/toolkit';
import {act, renderHook} from '@testing-library/react';
import type {ReactNode} from 'react';
import {Provider} from 'react-redux';
import {rootReducer} from '@/store/rootReducer';
import {uiActions} from '@/store/slices/ui';
import {GrammarGymTimerProvider, useGrammarGymTimer} from './GrammarGymTimerProvider';

function startTimer(seconds: number | null) {
  const store = configureStore({reducer: rootReducer});
  store.dispatch(uiActions.updateAppState('active'));
  const onTimeUp = jest.fn();
  const cover = {isCovered: false};
  const wrapper = ({children}: {children: ReactNode}) => (
    <Provider store={store}>
      <GrammarGymTimerProvider seconds={seconds} isCovered={cover.isCovered}>
        {children}
      </GrammarGymTimerProvider>
    </Provider>
  );
  const {result, rerender} = renderHook(() => useGrammarGymTimer(onTimeUp), {wrapper});
  const pass = (ms: number) => {
    act(() => jest.advanceTimersByTime(ms));
    return result.current.secondsLeft;
  };
  const control = (change: (timer: typeof result.current) => void) =>
    act(() => change(result.current));
  const setCovered = (isCovered: boolean) => {
    cover.isCovered = isCovered;
    rerender();
  };
  const setAppState = (state: 'active' | 'background') =>
    act(() => store.dispatch(uiActions.updateAppState(state)));
  return {control, onTimeUp, pass, result, setAppState, setCovered};
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('the time is up once, and a restart gives all of it back', () => {
  const {control, onTimeUp, pass} = startTimer(3);
  expect(pass(2999)).toBe(1);
  expect(pass(5000)).toBe(0);
  expect(onTimeUp).toHaveBeenCalledTimes(1);
  control(({restart}) => restart());
  expect(pass(0)).toBe(3);
  expect(pass(3000)).toBe(0);
  expect(onTimeUp).toHaveBeenCalledTimes(2);
});

test('each reason holds the countdown until it is resumed itself', () => {
  const {control, pass} = startTimer(60);
  control(({pause}) => {
    pause('panel');
    pause('panel');
    pause('rules');
  });
  control(({resume, restart}) => {
    resume('rules');
    resume('never paused');
    restart();
  });
  expect(pass(5000)).toBe(60);
  control(({resume}) => resume('panel'));
  expect(pass(1000)).toBe(59);
});

test('after each stop the next second is a whole one', () => {
  const {pass, setAppState, setCovered} = startTimer(60);
  expect(pass(1900)).toBe(59);
  setAppState('background');
  expect(pass(5000)).toBe(59);
  setAppState('active');
  expect(pass(999)).toBe(59);
  setCovered(true);
  expect(pass(5000)).toBe(59);
  setCovered(false);
  expect(pass(999)).toBe(59);
  expect(pass(1)).toBe(58);
});

test('without a limit nothing counts', () => {
  const {control, onTimeUp, pass, result} = startTimer(null);
  control(({restart}) => restart());
  expect(pass(99_000)).toBe(0);
  expect(result.current.totalSeconds).toBeNull();
  expect(onTimeUp).not.toHaveBeenCalled();
});
