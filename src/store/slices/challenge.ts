import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {ChallengeConfig} from '@/config/remote/challengeConfig';
import {addDaysToDateKey, type DateKey, getTodayDateKey} from '@/lib/dateKeys';
import {
  clearUserData,
  clearUserProfile,
  languageStatsUpdated,
  updatedUserData,
} from '../learnerActions';
import {
  advanceChallenge,
  type ChallengeRun,
  createDefaultChallengeUserState,
  getCoveredDateSet,
  hasStreakFacts,
  isRunInFlight,
  isWithinAcceptanceWindow,
  type StreakFacts,
} from './challengeRun';

export type ChallengeRuns = Record<string, ChallengeRun>;

export type ChallengeSliceState = {
  activeUserId: string | null;
  /** Every learner who used the device finds their runs again. */
  byUser: Record<string, {runs: ChallengeRuns}>;
  /** Whether the backend has confirmed the streak in this run of the app. Before, no missed day fails a run. */
  hasResolvedStreakSync: boolean;
  /** For which day. On the next one the backend may still spend a saver. */
  streakSyncDate: DateKey | null;
};

export const CHALLENGE_INITIAL_STATE: ChallengeSliceState = {
  activeUserId: null,
  byUser: {},
  hasResolvedStreakSync: false,
  streakSyncDate: null,
};

/** The runs of the learner who is signed in; an entry for them is made on first touch. */
function activeRuns(state: ChallengeSliceState): ChallengeRuns | undefined {
  if (!state.activeUserId) {
    return undefined;
  }
  state.byUser[state.activeUserId] ??= {runs: {}};
  return state.byUser[state.activeUserId]?.runs;
}

function updateRun(
  state: ChallengeSliceState,
  challengeId: string,
  change: (run: ChallengeRun) => void,
) {
  const runs = activeRuns(state);
  if (runs) {
    runs[challengeId] ??= createDefaultChallengeUserState(challengeId);
    change(runs[challengeId]);
  }
}

const completedRuns = (state: ChallengeSliceState) =>
  Object.values(activeRuns(state) ?? {}).filter(({completed}) => completed);

/** Case reducers that set one flag of a run. */
const latch =
  (flag: 'inviteShown' | 'completionLogged' | 'avatarGranted') =>
  (state: ChallengeSliceState, {payload}: PayloadAction<{challengeId: string}>) =>
    updateRun(state, payload.challengeId, run => {
      run[flag] = true;
    });

function advanceRuns(
  state: ChallengeSliceState,
  facts: StreakFacts | null | undefined,
  allowFailure: boolean,
) {
  const runs = state.activeUserId ? state.byUser[state.activeUserId]?.runs : undefined;
  if (!runs || !hasStreakFacts(facts)) {
    return;
  }
  const covered = getCoveredDateSet(facts);
  const today = getTodayDateKey();
  for (const [id, run] of Object.entries(runs)) {
    if (isRunInFlight(run)) {
      runs[id] = advanceChallenge(run, covered, today, {allowFailure});
    }
  }
}

const isStreakConfirmed = (state: ChallengeSliceState): boolean =>
  state.hasResolvedStreakSync && state.streakSyncDate === getTodayDateKey();

const signOut = (state: ChallengeSliceState) => {
  state.activeUserId = null;
};

type Acceptance = {
  config: ChallengeConfig;
  coveredDates?: string[];
  todayKey?: string;
  acceptedAt?: number;
};

const slice = createSlice({
  name: 'challenge',
  initialState: CHALLENGE_INITIAL_STATE,
  reducers: {
    setActiveChallengeUser(state, {payload}: PayloadAction<string | null | undefined>) {
      state.activeUserId = payload || null;
      state.hasResolvedStreakSync = false;
    },
    streakSyncResolved(
      state,
      {payload}: PayloadAction<{streakReset: {lastStreak: number} | null; todayKey?: DateKey}>,
    ) {
      const {streakReset, todayKey = getTodayDateKey()} = payload;
      state.hasResolvedStreakSync = true;
      state.streakSyncDate = todayKey;
      if (!streakReset) {
        return;
      }
      const yesterday = addDaysToDateKey(todayKey, -1);
      for (const run of Object.values(activeRuns(state) ?? {}).filter(isRunInFlight)) {
        const isFresh =
          (run.acceptedDateKey ?? '') > yesterday || (run.lastCountedDate ?? '') >= yesterday;
        run.failed = !isFresh;
      }
    },
    acceptChallenge(state, {payload}: PayloadAction<Acceptance>) {
      const {config, coveredDates, todayKey = getTodayDateKey(), acceptedAt = Date.now()} = payload;
      const runs = config?.id ? activeRuns(state) : undefined;
      const known = runs?.[config.id];
      if (!runs || known?.accepted || known?.completed || known?.failed) {
        return;
      }
      if (!config.enabled || !isWithinAcceptanceWindow(config, todayKey)) {
        return;
      }
      const run: ChallengeRun = {
        ...createDefaultChallengeUserState(config.id),
        accepted: true,
        acceptedAt,
        acceptedDateKey: todayKey,
        durationDays: config.durationDays,
        inviteShown: known?.inviteShown ?? false,
        rewardRevealShown: known?.rewardRevealShown ?? false,
      };
      runs[config.id] = advanceChallenge(run, new Set(coveredDates), todayKey, {nowMs: acceptedAt});
    },
    markInviteShown: latch('inviteShown'),
    markCompletionLogged: latch('completionLogged'),
    markAvatarGranted: latch('avatarGranted'),
    markRewardRevealShown(state) {
      for (const run of completedRuns(state)) {
        run.rewardRevealShown = true;
      }
    },
    markNewAvatarInteracted(state) {
      for (const run of completedRuns(state)) {
        run.newAvatarInteracted = true;
      }
    },
    advanceNewAvatarHint(state, {payload: step}: PayloadAction<number>) {
      for (const run of completedRuns(state)) {
        run.newAvatarHintStep = Math.max(run.newAvatarHintStep ?? 0, step);
      }
    },
    restoreAvatarOwnership(
      state,
      {payload}: PayloadAction<{challengeId: string; grantedAt: number | null}>,
    ) {
      updateRun(state, payload.challengeId, run => {
        if (run.completed) {
          return;
        }
        Object.assign(run, {
          accepted: true,
          acceptedAt: run.acceptedAt ?? payload.grantedAt,
          avatarGranted: true,
          completed: true,
          completedAt: run.completedAt ?? payload.grantedAt,
          completionLogged: true,
          currentDay: run.durationDays,
          failed: false,
          inviteShown: true,
          newAvatarInteracted: true,
          rewardRevealShown: true,
        });
      });
    },
  },
  extraReducers: on => {
    // A finished lesson knows only this device's days, so it never fails a run.
    on.addCase(updatedUserData, (state, {payload}) => advanceRuns(state, payload, false));
    on.addCase(languageStatsUpdated, (state, {payload}) =>
      advanceRuns(state, payload, isStreakConfirmed(state)),
    );
    on.addCase(clearUserData, signOut);
    on.addCase(clearUserProfile, signOut);
  },
});

export const challengeReducer = slice.reducer;
export const challengeActions = slice.actions;
export const {
  acceptChallenge,
  advanceNewAvatarHint,
  markAvatarGranted,
  markCompletionLogged,
  markInviteShown,
  markNewAvatarInteracted,
  markRewardRevealShown,
  restoreAvatarOwnership,
  setActiveChallengeUser,
  streakSyncResolved,
} = slice.actions;
