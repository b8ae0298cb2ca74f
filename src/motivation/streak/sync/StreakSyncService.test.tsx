/** @jest-environment ./jest.browser.js */
import {act, render} from '@testing-library/react';
import {Provider} from 'react-redux';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {type UnrecordedResult, unrecordedResultForgotten} from '@/store/slices/offlineMode';
import {StreakSyncService} from './StreakSyncService';

jest.mock('@/backend/sdk/useIsSdkReady', () => ({useIsSdkReady: () => true}));
jest.mock('./migration', () => ({migrateWithRetries: async () => {}}));
const mockSync = jest.fn(() => ({type: 'sync'}));
jest.mock('./syncStreak', () => ({syncStreak: () => mockSync()}));

test('the streak is not judged while the mistakes of a lesson from before midnight are corrected', () => {
  jest.useFakeTimers({now: new Date(2026, 4, 21, 0, 5)});
  const finishedAtUtc = new Date(2026, 4, 20, 23, 55).getTime();
  const result = {attemptId: 'a1', finishedAtUtc} as UnrecordedResult['result'];
  const store = createLearnerStore({
    auth: signedIn(),
    offlineMode: {unrecordedResults: [{uid: 'u1', targetLanguage: 'th', result}]},
    ui: {appState: 'active', isInternetReachable: true},
  });
  render(
    <Provider store={store}>
      <StreakSyncService />
    </Provider>,
  );
  expect(mockSync).not.toHaveBeenCalled();
  act(() => void store.dispatch(unrecordedResultForgotten('a1')));
  expect(mockSync).toHaveBeenCalledTimes(1);
});
