import {useEffect, useRef} from 'react';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {type DateKey, getTodayDateKey} from '@/lib/dateKeys';
import {useTodayDateKey} from '@/lib/useTodayDateKey';
import {useChallengeAvatarGrant} from '@/motivation/challenges/challengeAvatarGrant';
import {resetHasUserLearnedToday} from '@/progress/learnedToday';
import {useHasUserLearnedToday} from '@/progress/streak/streakReaders';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectUnrecordedResults} from '@/store/selectors/downloads';
import {selectCurrentUserID, selectIsUserLoggedIn} from '@/store/slices/auth';
import {setActiveChallengeUser} from '@/store/slices/challenge';
import {updateIsStreakRedDotShown} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';
import {migrateWithRetries} from './migration';
import {syncStreak} from './syncStreak';

/** Keeps the streak in step with the backend whenever a learner has the app open and is online. */
export function StreakSyncService() {
  const dispatch = useAppDispatch();
  const userID = useAppSelector(selectCurrentUserID);
  const isUserLoggedIn = useAppSelector(selectIsUserLoggedIn);
  const isInternetReachable = useAppSelector(uiSelectors.selectIsInternetReachable) === true;
  const isActive = useAppSelector(uiSelectors.selectAppState) === 'active';
  const hasLearnedToday = useHasUserLearnedToday();
  const today = useTodayDateKey();
  const isSyncDue = !!userID && isUserLoggedIn && isActive && isInternetReachable;

  // A lesson before midnight whose review or whose mistakes last longer would count as a missed day.
  const isLessonOpen = useAppSelector(state => selectIsEarlierLessonOpen(state, today));

  // At the start of the app the learner is known before their client is ready.
  const canAskBackend = useIsSdkReady() && isSyncDue && !isLessonOpen;

  useStreakMigration({userID, isTargetedUser: canAskBackend, isInternetReachable});

  useEffect(() => {
    dispatch(setActiveChallengeUser(userID || null));
  }, [userID, dispatch]);

  useChallengeAvatarGrant();

  // biome-ignore lint/correctness/useExhaustiveDependencies: each day anew
  useEffect(() => {
    if (isSyncDue) dispatch(resetHasUserLearnedToday());
  }, [isSyncDue, today, dispatch]);

  useEffect(() => {
    if (isSyncDue && !hasLearnedToday) dispatch(updateIsStreakRedDotShown(true));
  }, [isSyncDue, hasLearnedToday, dispatch]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each day anew
  useEffect(() => {
    if (canAskBackend) void dispatch(syncStreak());
  }, [canAskBackend, today, dispatch]);

  return null;
}

const selectIsEarlierLessonOpen = (state: RootState, today: DateKey): boolean =>
  selectUnrecordedResults(state).some(({result}) => getTodayDateKey(result.finishedAtUtc) < today);

/** Runs once for each learner while the app lives, whatever comes of it. */
export function useStreakMigration({
  userID,
  isTargetedUser,
  isInternetReachable,
}: {
  userID: string;
  isTargetedUser: boolean;
  isInternetReachable: boolean;
}): void {
  const startedFor = useRef('');
  useEffect(() => {
    if (!isTargetedUser || !isInternetReachable || !userID || startedFor.current === userID) return;
    startedFor.current = userID;
    let isCancelled = false;
    void migrateWithRetries(() => isCancelled);
    return () => {
      isCancelled = true;
    };
  }, [userID, isTargetedUser, isInternetReachable]);
}
