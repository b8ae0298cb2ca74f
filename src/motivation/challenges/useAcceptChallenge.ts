import {selectLearnALanguageChallengeConfig} from '@/config/remote/challengeConfig';
import {useAppDispatch} from '@/store/hooks';
import type {AppThunk} from '@/store/rootReducer';
import {acceptChallenge} from '@/store/slices/challenge';
import {type ChallengeSource, logAcceptChallenge} from './challengeAnalytics';
import {selectChallengeState, selectStreakCoveredDates} from './challengeSelectors';

/** Starts the learner's run of the challenge that is on. A day already learned counts at once. */
export function useAcceptChallenge(source: ChallengeSource): () => void {
  const dispatch = useAppDispatch();
  return () => dispatch(startRun(source));
}

const startRun =
  (source: ChallengeSource): AppThunk =>
  (dispatch, getState) => {
    const isAccepted = () => !!selectChallengeState(getState())?.accepted;
    const wasAccepted = isAccepted();
    const config = selectLearnALanguageChallengeConfig(getState());
    dispatch(acceptChallenge({config, coveredDates: selectStreakCoveredDates(getState())}));
    if (!wasAccepted && isAccepted()) dispatch(logAcceptChallenge(config.id, source));
  };
