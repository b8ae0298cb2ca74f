/** @jest-environment ./jest.browser.js */
import {act, render} from '@testing-library/react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {uiActions} from '@/store/slices/ui';
import {ProfileListener} from './ProfileListener';

let mockIsSdkReady = false;
jest.mock('@/backend/sdk/useIsSdkReady', () => ({useIsSdkReady: () => mockIsSdkReady}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));
const mockRead = jest.fn<Promise<void>, []>();
jest.mock('@/progress/sync/syncUserProfile', () => ({syncUserProfile: () => mockRead}));
const mockReadProgress = jest.fn<Promise<void>, []>();
jest.mock('@/progress/sync/syncUserLanguageProgress', () => ({
  syncUserLanguageProgress: () => async (dispatch: (action: object) => void) => {
    const {profileProgressActions} = jest.requireActual('@/store/slices/profileProgress');
    dispatch(profileProgressActions.setHydratingLanguageProgress(true));
    await mockReadProgress().finally(() =>
      dispatch(profileProgressActions.setHydratingLanguageProgress(false)),
    );
    const {uiActions} = jest.requireActual('@/store/slices/ui');
    dispatch(uiActions.setSyncedProgressKey('u1:th'));
  },
}));
jest.mock('../widget/widgetData', () => ({saveWidgetDataIfNeeded: () => () => {}}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

function openApp(profileProgress = {}) {
  const store = createLearnerStore({
    auth: signedIn(),
    ui: {isInternetReachable: true},
    profileProgress,
  });
  const ui = () => (
    <Provider store={store}>
      <ProfileListener />
    </Provider>
  );
  return {store, ui, ...render(ui())};
}

test('the profile is read once, but until that has succeeded', async () => {
  mockReadProgress.mockResolvedValue();
  const {ui, rerender} = openApp();
  await pass(60_000);
  expect(mockRead).not.toHaveBeenCalled();

  mockIsSdkReady = true;
  mockRead.mockRejectedValueOnce(new Error('Service unavailable')).mockResolvedValue();
  rerender(ui());
  await pass(1_000);
  expect(mockRead).toHaveBeenCalledTimes(1);
  await pass(600_000);
  expect(mockRead).toHaveBeenCalledTimes(2);
});

test('progress that could not be read is asked for again, and at once when the learner returns', async () => {
  mockIsSdkReady = true;
  mockRead.mockResolvedValue();
  mockReadProgress.mockReset().mockRejectedValue(new Error('Service unavailable'));
  const {store} = openApp({isHydratingLanguageProgress: false});
  await pass(600_000);
  expect(mockReadProgress).toHaveBeenCalledTimes(5);

  mockReadProgress.mockResolvedValue();
  act(() => void store.dispatch(uiActions.updateAppState('background')));
  act(() => void store.dispatch(uiActions.updateAppState('active')));
  await pass(1);
  expect(mockReadProgress).toHaveBeenCalledTimes(6);
  await pass(600_000);
  expect(mockReadProgress).toHaveBeenCalledTimes(6);
});
