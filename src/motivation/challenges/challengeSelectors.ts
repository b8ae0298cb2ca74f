import {selectLearnALanguageChallengeConfig} from '@/config/remote/selectors';
import type {RootState} from '@/store/rootReducer';
import type {ChallengeRuns} from '@/store/slices/challenge';
import {type ChallengeRun, isRunInFlight} from '@/store/slices/challengeRun';

const NO_RUNS: ChallengeRuns = {};

/** The runs of the learner who is signed in. */
export const selectChallengeRuns = ({challenge}: RootState): ChallengeRuns =>
  (challenge.activeUserId && challenge.byUser[challenge.activeUserId]?.runs) || NO_RUNS;

/** The learner's run of the challenge that is on now. */
export const selectChallengeState = (state: RootState): ChallengeRun | undefined =>
  selectChallengeRuns(state)[selectLearnALanguageChallengeConfig(state).id];

export const selectHasInFlightChallenge = (state: RootState): boolean =>
  isRunInFlight(selectChallengeState(state));
