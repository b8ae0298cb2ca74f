import {useEffect} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {useIsSdkReady} from '@/backend/sdk/useIsSdkReady';
import {backendFor} from '@/progress/backendWrite';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {AppThunk} from '@/store/rootReducer';
import {markAvatarGranted, markCompletionLogged} from '@/store/slices/challenge';
import {logCompleteChallenge, setChallengeUserProperties} from './challengeAnalytics';
import {getChallengeEntry, toAvatarGrant} from './challengeCatalog';
import {
  selectIsAvatarGrantPending,
  selectOwedRun,
  selectReportedChallengeStatus,
} from './challengeSelectors';

/** Has the learner's profile keep what challenges have won them, and tells analytics how they stand. */
export function useChallengeAvatarGrant(): void {
  const dispatch = useAppDispatch();
  const isPending = useAppSelector(selectIsAvatarGrantPending);
  const isSdkReady = useIsSdkReady();
  const {challengeId, status} = useAppSelector(selectReportedChallengeStatus) ?? {};

  // A grant that failed is tried again with the next client.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the client that is ready sends it
  useEffect(() => {
    if (isPending) dispatch(grantChallengeAvatar()).catch(BugTracker.notify);
  }, [isPending, isSdkReady, dispatch]);

  useEffect(() => {
    if (challengeId && status) setChallengeUserProperties(challengeId, status);
  }, [challengeId, status]);
}

export const grantChallengeAvatar = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const state = getState();
  const owed = selectOwedRun(state);
  const entry = getChallengeEntry(owed?.challengeId);
  if (!owed || !entry || !selectIsAvatarGrantPending(state)) return;
  const {challengeId, run} = owed;
  if (!run.completionLogged) {
    dispatch(markCompletionLogged({challengeId}));
    dispatch(logCompleteChallenge(challengeId));
  }
  const client = backendFor(state);
  if (!client) return;
  await client.profile.updateUserInfo(toAvatarGrant(entry, run.completedAt ?? Date.now()));
  // Somebody else may have signed in meanwhile, who has won nothing.
  const isSameLearner = getState().challenge.activeUserId === state.challenge.activeUserId;
  if (isSameLearner) dispatch(markAvatarGranted({challengeId}));
};
