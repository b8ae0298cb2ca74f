/** @jest-environment ./jest.browser.js */
import {act, render} from '@testing-library/react';
import type {Animation, LottieDocument} from '@/images/animations';
import {LottiePlayer} from './LottiePlayer';
import {LottieView} from './LottieView';

jest.mock('./LottieView', () => ({LottieView: jest.fn(() => null)}));

const DOCUMENT: LottieDocument = {fr: 30, ip: 0, op: 30, w: 1, h: 1, layers: []};
const finish = jest.fn();
const play = async (load: Animation['load'], milliseconds: number) => {
  render(
    <LottiePlayer source={{aspectRatio: 1, poster: 1, load}} autoPlay onAnimationFinish={finish} />,
  );
  await act(() => jest.advanceTimersByTimeAsync(milliseconds));
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

test('an animation that cannot be loaded reports its end at once', async () => {
  await play(() => Promise.reject(new Error('offline')), 1);
  expect(finish).toHaveBeenCalledTimes(1);
});

test('one that does not come in time reports its end too, and only once', async () => {
  await play(() => new Promise(resolve => setTimeout(resolve, 5000, DOCUMENT)), 3999);
  expect(finish).not.toHaveBeenCalled();
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(finish).toHaveBeenCalledTimes(1);
  expect(LottieView).not.toHaveBeenCalled();
});

test("one that a phone's player refuses after its start reports its end", async () => {
  await play(async () => DOCUMENT, 1);
  const view = () => jest.mocked(LottieView).mock.lastCall?.[0];
  act(() => view()?.onReady());
  act(() => view()?.onFailure());
  await act(() => jest.advanceTimersByTimeAsync(1));
  expect(finish).toHaveBeenCalledTimes(1);
});
