/** @jest-environment ./jest.browser.js */
import {act, render} from '@testing-library/react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {ProfileListener} from './ProfileListener';

let mockIsSdkReady = false;
jest.mock('@/backend/sdk/useIsSdkReady', () => ({useIsSdkReady: () => mockIsSdkReady}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));
const mockRead = jest.fn<Promise<void>, []>();
jest.mock('@/progress/sync/syncUserProfile', () => ({syncUserProfile: () => mockRead}));
jest.mock('../widget/widgetData', () => ({saveWidgetDataIfNeeded: () => () => {}}));

test('the profile is read once, but until that has succeeded', async () => {
  jest.useFakeTimers();
  const store = createLearnerStore({auth: signedIn(), ui: {isInternetReachable: true}});
  const ui = () => (
    <Provider store={store}>
      <ProfileListener />
    </Provider>
  );
  const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
  const {rerender} = render(ui());
  await pass(60_000);
  expect(mockRead).not.toHaveBeenCalled();

  mockIsSdkReady = true;
  mockRead.mockRejectedValueOnce(new Error('Service unavailable')).mockResolvedValue();
  rerender(ui());
  await pass(9_000);
  expect(mockRead).toHaveBeenCalledTimes(1);
  await pass(600_000);
  expect(mockRead).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
