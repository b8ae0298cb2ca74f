import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {loginUserSuccess} from '@/store/learnerActions';
import {DEFAULT_AUTH_CURRENT_USER} from '@/store/slices/auth';
import {
  updateAnalytics,
  updateCurrentUserLeaderBoardOfflineMode,
  updateDatabase,
} from '@/store/slices/offlineMode';
import {uiActions} from '@/store/slices/ui';
import {store} from '@/store/store';
import {flushOfflineQueues} from './flushOfflineQueues';

const mockSent: string[] = [];
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));
jest.mock('@/backend/errors/breadcrumbs', () => ({leaveBreadcrumb: jest.fn()}));
jest.mock('@/backend/sdk/lifecycle', () => ({
  sdk: {
    offline: {
      queueLength: 1,
      sync: async () => {
        mockSent.push('writes');
        throw new Error('Cannot sync while offline');
      },
    },
  },
}));
jest.mock('@/backend/documentOperations', () => ({
  replayDocumentOperations: () => async () => mockSent.push('documents'),
}));
jest.mock('@/motivation/leaderboard/leaderBoards', () => ({
  updateAllLeaderBoards: () => mockSent.push('leaderboard'),
}));
jest.mock('@/progress/sync/syncUserProfile', () => ({
  syncUserProfile: () => async () => mockSent.push('profile'),
}));
jest.mock('@/config/analytics/logEvent', () => ({
  replayQueuedEvent:
    ({eventName}: {eventName: string}) =>
    () =>
      mockSent.push(eventName),
}));

const entry = {
  bananas: {allTime: 3, daily: 1},
  photoURL: '',
  targetLanguage: 'th',
  uid: 'ann',
  userName: 'Ann',
};

const signIn = (uid: string) =>
  store.dispatch(loginUserSuccess({...DEFAULT_AUTH_CURRENT_USER, uid}));

test('everything is sent once and in its order, whatever fails, as soon as the internet is there', async () => {
  signIn('ann');
  store.dispatch({type: 'update_target_language', targetLanguage: 'th'});
  store.dispatch(updateDatabase({operation: 'set', docPath: 'users/ann'}));
  store.dispatch(updateAnalytics({eventName: 'first'}));
  store.dispatch(updateAnalytics({eventName: 'second'}));
  store.dispatch(updateCurrentUserLeaderBoardOfflineMode(entry));

  await store.dispatch(flushOfflineQueues());
  expect(mockSent).toEqual([]);

  store.dispatch(uiActions.setIsInternetReachable(true));
  await Promise.all([store.dispatch(flushOfflineQueues()), store.dispatch(flushOfflineQueues())]);
  expect(mockSent).toEqual(['writes', 'documents', 'first', 'second', 'leaderboard', 'profile']);
  expect(leaveBreadcrumb).toHaveBeenLastCalledWith(
    'OfflineModeService: queue flush complete',
    {analyticsCount: 2, operationCount: 1},
    'process',
  );
  expect(store.getState().offlineMode).toMatchObject({analytics: [], currentUserLeaderBoard: null});
});

test('leaderboard points wait while another learner is signed in', async () => {
  mockSent.length = 0;
  store.dispatch(uiActions.setIsInternetReachable(true));
  store.dispatch(updateCurrentUserLeaderBoardOfflineMode(entry));

  signIn('ben');
  await store.dispatch(flushOfflineQueues());
  expect(mockSent).not.toContain('leaderboard');

  signIn('ann');
  await store.dispatch(flushOfflineQueues());
  expect(mockSent).toContain('leaderboard');
});
