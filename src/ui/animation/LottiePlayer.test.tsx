/** @jest-environment ./jest.browser.js */
import {act, render} from '@testing-library/react';
import type {Animation} from '@/images/animations';
import {LottiePlayer} from './LottiePlayer';

jest.mock('./LottieView', () => ({LottieView: () => null}));

const finish = jest.fn();
const play = async (load: Animation['load'], milliseconds: number) => {
  render(
    <LottiePlayer source={{aspectRatio: 1, poster: 1, load}} autoPlay onAnimationFinish={finish} />,
  );
  await act(() => jest.advanceTimersByTimeAsync(milliseconds));
};

beforeEach(() => {
  jest.useFakeTimers();
  finish.mockClear();
});
afterEach(() => jest.useRealTimers());

test('an animation that cannot be loaded reports its end at once', async () => {
  await play(() => Promise.reject(new Error('offline')), 1);
  expect(finish).toHaveBeenCalledTimes(1);
});

test('one that does not come in time reports its end too, and only once', async () => {
  await play(() => new Promise(() => {}), 3999);
  expect(finish).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(finish).toHaveBeenCalledTimes(1);
});
