import {useQueryClient} from '@tanstack/react-query';
import {useEffect, useRef} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import {selectIsLanguageProgressSynced} from '@/progress/progressSyncKey';
import {syncUserLanguageProgress} from '@/progress/sync/syncUserLanguageProgress';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectCurrentUserID, selectTargetLanguage} from '@/store/slices/auth';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {uiSelectors} from '@/store/slices/ui';

/** The learner's data is on its way, so what the store has may soon change. */
export const selectIsLearnerLoading = (state: RootState): boolean =>
  uiSelectors.selectIsFetchingUserData(state) ||
  profileProgressSelectors.selectIsHydratingLanguageProgress(state);

/** Loads the learner's progress anew, unless that is done, under way or would lose waiting writes. */
export const resyncProgressIfIdle = (): AppThunk<boolean> => (dispatch, getState) => {
  const state = getState();
  const language = selectTargetLanguage(state);
  if (
    !selectCurrentUserID(state) ||
    !language ||
    selectIsLanguageProgressSynced(state) ||
    (sdk?.offline.queueLength ?? 0) > 0 ||
    selectIsLearnerLoading(state)
  ) {
    return false;
  }
  dispatch(syncUserLanguageProgress(language, null)).catch(error => BugTracker.notify(error));
  return true;
};

type Inputs = {
  enabled: boolean;
  isCurriculumSettled: boolean;
  isPresenceLoaded: boolean;
  isProgressSynced: boolean;
};

/** Asks anew for whatever the figures still wait for. */
export function useVantuWrappedResync({
  enabled,
  isCurriculumSettled,
  isPresenceLoaded,
  isProgressSynced,
}: Inputs): void {
  const dispatch = useAppDispatch();
  const queryClient = useQueryClient();
  const isReachable = useAppSelector(uiSelectors.selectIsInternetReachable);
  const isBusy = useAppSelector(selectIsLearnerLoading);
  // A sync that failed is tried again with the next connection, not at once and for ever.
  const requestedWith = useRef<unknown>(undefined);

  useEffect(() => {
    if (requestedWith.current !== isReachable) requestedWith.current = undefined;
    if (!enabled || !isReachable || isProgressSynced || isBusy || requestedWith.current) return;
    if (dispatch(resyncProgressIfIdle())) requestedWith.current = isReachable;
  }, [dispatch, enabled, isReachable, isProgressSynced, isBusy]);

  useEffect(() => {
    if (!enabled || !isReachable) return;
    const refetch = (name: string) =>
      void queryClient.refetchQueries(
        {queryKey: ['courseProgression', name], type: 'active'},
        {cancelRefetch: false},
      );
    if (!isCurriculumSettled) refetch('curriculum');
    if (!isPresenceLoaded) refetch('unitGrammarCulturePresence');
  }, [queryClient, enabled, isReachable, isCurriculumSettled, isPresenceLoaded]);
}
