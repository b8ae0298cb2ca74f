import {replayDocumentOperations} from '@/backend/documentOperations';
import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import {replayQueuedEvent} from '@/config/analytics/logEvent';
import {updateAllLeaderBoards} from '@/motivation/leaderboard/leaderBoards';
import {syncUserProfile} from '@/progress/sync/syncUserProfile';
import type {AppThunk} from '@/store/rootReducer';
import {
  selectCurrentUserLeaderBoardOfflineMode,
  selectOfflineModeAnalytics,
  selectOfflineModeDatabaseOperations,
} from '@/store/selectors/downloads';
import {selectCurrentUserID, selectTargetLanguage} from '@/store/slices/auth';
import {resetAnalytics, updateCurrentUserLeaderBoardOfflineMode} from '@/store/slices/offlineMode';
import {uiSelectors} from '@/store/slices/ui';

let isFlushing = false;

/**
 * Sends what waited for the internet, in a fixed order: writes before the events that tell of them,
 * and the profile last, so that it is read as the writes have left it. What is queued meanwhile
 * stays for the next time.
 */
export const flushOfflineQueues = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (isFlushing) return;
  isFlushing = true;
  try {
    const isReachable = uiSelectors.selectIsInternetReachable(getState()) === true;
    const analytics = selectOfflineModeAnalytics(getState());
    const databaseOperations = selectOfflineModeDatabaseOperations(getState());
    if (isReachable) {
      await attempt('SDK offline queue sync failed', async () => {
        if (sdk?.offline.queueLength) await sdk.offline.sync();
      });
      await attempt('Document operations replay failed', () =>
        dispatch(replayDocumentOperations()),
      );
      dispatch(replayAnalytics());
      dispatch(sendWaitingLeaderBoardEntry());
    }
    leaveBreadcrumb(
      'OfflineModeService: queue flush complete',
      {analyticsCount: analytics.length, operationCount: databaseOperations.length},
      'process',
    );
    const targetLanguage = selectTargetLanguage(getState());
    if (isReachable && targetLanguage) {
      await attempt('Profile sync failed after queue flush', () =>
        dispatch(syncUserProfile(targetLanguage, null)),
      );
    }
  } finally {
    isFlushing = false;
  }
};

/** A step that fails must not hold back those behind it. */
async function attempt(description: string, step: () => Promise<unknown>): Promise<void> {
  try {
    await step();
  } catch (error) {
    BugTracker.notify(error instanceof Error ? error : new Error(description));
  }
}

/** An event that still can't be sent queues itself again. */
const replayAnalytics = (): AppThunk => (dispatch, getState) => {
  const analytics = selectOfflineModeAnalytics(getState());
  if (analytics.length === 0) return;
  dispatch(resetAnalytics());
  for (const record of analytics) dispatch(replayQueuedEvent(record));
};

const sendWaitingLeaderBoardEntry = (): AppThunk => (dispatch, getState) => {
  const entry = selectCurrentUserLeaderBoardOfflineMode(getState());
  if (!entry) return;
  const {targetLanguage, userName, bananas, photoURL, uid} = entry;
  // The points go to whoever is signed in, so another learner's wait for their owner.
  if (uid !== selectCurrentUserID(getState())) return;
  updateAllLeaderBoards(targetLanguage, userName, bananas, photoURL, uid);
  dispatch(updateCurrentUserLeaderBoardOfflineMode(null));
};
