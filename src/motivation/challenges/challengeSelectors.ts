import {createSelector} from '@reduxjs/toolkit';
import {selectLearnALanguageChallengeConfig} from '@/config/remote/challengeConfig';
import {getTodayDateKey} from '@/lib/dateKeys';
import type {RootState} from '@/store/rootReducer';
import {selectNativeLanguageCode, selectTargetLanguage} from '@/store/slices/auth';
import type {ChallengeRuns} from '@/store/slices/challenge';
import {
  type ChallengeRun,
  getCoveredDateSet,
  isRunInFlight,
  isWithinAcceptanceWindow,
} from '@/store/slices/challengeRun';
import {getChallengeEntry} from './challengeCatalog';
import {isChallengeEventOver, isInChallengeAudience} from './challengeEvent';

const NO_RUNS: ChallengeRuns = {};

/** The runs of the learner who is signed in. */
export const selectChallengeRuns = ({challenge}: RootState): ChallengeRuns =>
  (challenge.activeUserId && challenge.byUser[challenge.activeUserId]?.runs) || NO_RUNS;

/** The learner's run of the challenge that is on now. */
export const selectChallengeState = (state: RootState): ChallengeRun | undefined =>
  selectChallengeRuns(state)[selectLearnALanguageChallengeConfig(state).id];

export const selectHasInFlightChallenge = (state: RootState): boolean =>
  isRunInFlight(selectChallengeState(state));

export const selectChallengeInviteShown = (state: RootState): boolean =>
  selectChallengeState(state)?.inviteShown ?? false;

/** The challenge that is on now, as the app knows it. */
export const selectActiveChallengeEntry = (state: RootState) =>
  getChallengeEntry(selectLearnALanguageChallengeConfig(state).id);

export function selectCanAcceptChallenge(state: RootState, today = getTodayDateKey()): boolean {
  const config = selectLearnALanguageChallengeConfig(state);
  const run = selectChallengeState(state);
  return (
    // Without a learner, as after a tutorial, nobody could run it.
    !!state.challenge.activeUserId &&
    !!selectActiveChallengeEntry(state) &&
    config.enabled &&
    isWithinAcceptanceWindow(config, today) &&
    isInChallengeAudience(config, selectNativeLanguageCode(state), selectTargetLanguage(state)) &&
    !run?.accepted &&
    !run?.completed &&
    !run?.failed
  );
}

/** Who has accepted sees the run after the last day for others to join, until no run can be won. */
export function selectIsChallengeUiActive(state: RootState, today = getTodayDateKey()): boolean {
  const config = selectLearnALanguageChallengeConfig(state);
  return (
    !!selectActiveChallengeEntry(state) &&
    config.enabled &&
    !isChallengeEventOver(config, today) &&
    (isWithinAcceptanceWindow(config, today) || selectHasInFlightChallenge(state))
  );
}

const newestFirst = (runs: [string, ChallengeRun][], time: 'completedAt' | 'acceptedAt') =>
  runs.sort(([, a], [, b]) => (b[time] ?? 0) - (a[time] ?? 0));

/** The won run that still owes the learner something: first the avatar, then to see and choose it. */
export const selectOwedRun = createSelector([selectChallengeRuns], runs => {
  const won = newestFirst(
    Object.entries(runs).filter(([, run]) => run.completed),
    'completedAt',
  );
  const owed =
    won.find(([, run]) => !run.avatarGranted) ??
    won.find(([, run]) => !run.rewardRevealShown || !run.newAvatarInteracted);
  return owed && {challengeId: owed[0], run: owed[1]};
});

export const selectOwedChallengeEntry = (state: RootState) =>
  getChallengeEntry(selectOwedRun(state)?.challengeId);

export const selectIsAvatarGrantPending = (state: RootState): boolean =>
  selectOwedRun(state)?.run.avatarGranted === false;

export const selectShouldShowRewardReveal = (state: RootState): boolean =>
  selectOwedRun(state)?.run.rewardRevealShown === false;

/** The avatar that the learner has won and not chosen yet. */
export const selectNewAvatarName = (state: RootState): string | undefined =>
  selectOwedRun(state)?.run.newAvatarInteracted === false
    ? selectOwedChallengeEntry(state)?.avatarName
    : undefined;

export const selectShouldShowNewAvatarBadge = (state: RootState): boolean =>
  !!selectNewAvatarName(state);

/** One dot at a time leads to a new avatar. */
const selectHasAvatarDotAt = (step: number) => (state: RootState) =>
  selectShouldShowNewAvatarBadge(state) &&
  (selectOwedRun(state)?.run.newAvatarHintStep ?? 0) === step;

export const selectShowProfileTabAvatarDot = selectHasAvatarDotAt(0);
export const selectShowEditProfileAvatarDot = selectHasAvatarDotAt(1);
export const selectShowChangePictureAvatarDot = selectHasAvatarDotAt(2);

export const selectOwnedChallengeAvatarNames = createSelector([selectChallengeRuns], runs =>
  Object.entries(runs).flatMap(([challengeId, {completed}]) => {
    const entry = getChallengeEntry(challengeId);
    return completed && entry ? [entry.avatarName] : [];
  }),
);

/** The run that analytics hears of: the one accepted last. */
export const selectReportedChallengeStatus = createSelector([selectChallengeRuns], runs => {
  const [last] = newestFirst(
    Object.entries(runs).filter(([, run]) => run.accepted),
    'acceptedAt',
  );
  if (!last) return;
  const [challengeId, {completed, failed}] = last;
  return {challengeId, status: completed ? 'completed' : failed ? 'failed' : 'accepted'};
});

/** The days learned or kept by a streak saver. */
export const selectStreakCoveredDates = createSelector(
  [(state: RootState) => state.currentStreak, (state: RootState) => state.streakSaver],
  ({streakRecords, streaks}, streakSaver) => [
    ...getCoveredDateSet({streakRecords, streaks, streakSaver}),
  ],
);
