import {clearUserData, languageStatsUpdated, updatedUserData} from '../learnerActions';
import {challengeActions as actions, CHALLENGE_INITIAL_STATE, challengeReducer} from './challenge';
import {createDefaultChallengeUserState} from './challengeRun';

const config = {
  id: 'year_end_challenge',
  enabled: true,
  acceptanceStartDate: '2026-11-23',
  acceptanceEndDate: '2026-12-21',
  durationDays: 3,
};

const at = (date: string) => jest.useFakeTimers({now: new Date(`${date}T12:00:00`)});
const run = (...steps: {type: string}[]) => steps.reduce(challengeReducer, CHALLENGE_INITIAL_STATE);
const runOf = (state: ReturnType<typeof run>) => state.byUser.ann?.runs[config.id];

const signIn = actions.setActiveChallengeUser('ann');
const accept = actions.acceptChallenge({config, todayKey: '2026-12-01', acceptedAt: 1});
const synced = actions.streakSyncResolved({streakReset: null, todayKey: '2026-12-03'});
const learned = (...streakRecords: string[]) => ({streakRecords});

test('counts consecutive days and completes once', () => {
  at('2026-12-03');
  const won = run(
    signIn,
    accept,
    updatedUserData(learned('2026-12-01', '2026-12-02', '2026-12-03')),
  );
  expect(runOf(won)).toMatchObject({currentDay: 3, completed: true, completedAt: Date.now()});
  expect(challengeReducer(won, languageStatsUpdated(learned()))).toBe(won);
});

test.each([
  ['a lesson never fails a run', [synced, updatedUserData(learned('2026-12-01'))], false],
  [
    'nor does the profile before the streak is confirmed',
    [languageStatsUpdated(learned('2026-12-01'))],
    false,
  ],
  ['after that a missed day does', [synced, languageStatsUpdated(learned('2026-12-01'))], true],
  [
    'unless a streak saver covers it',
    [
      synced,
      languageStatsUpdated({...learned('2026-12-01'), streakSaver: {appliedDates: ['2026-12-02']}}),
    ],
    false,
  ],
])('%s', (_, steps, failed) => {
  at('2026-12-03');
  expect(runOf(run(signIn, accept, ...steps))?.failed).toBe(failed);
});

test('the next day a missed day fails nothing until the backend has had its say on savers', () => {
  at('2026-12-02');
  const before = run(signIn, accept, actions.streakSyncResolved({streakReset: null}));
  at('2026-12-03');
  const read = languageStatsUpdated(learned('2026-12-01'));
  const waiting = challengeReducer(before, read);
  expect(runOf(waiting)?.failed).toBe(false);
  const steps = [actions.streakSyncResolved({streakReset: null}), read];
  expect(runOf(steps.reduce(challengeReducer, waiting))?.failed).toBe(true);
});

test.each([
  ['2026-12-05', null, false],
  ['2026-12-03', '2026-12-04', false],
  ['2026-12-02', '2026-12-03', true],
  ['2026-12-04', null, true],
])(
  'a streak reset on 2026-12-05, accepted %s, counted up to %s',
  (acceptedDateKey, lastCountedDate, failed) => {
    at('2026-12-05');
    const stored = {
      ...createDefaultChallengeUserState(config.id),
      accepted: true,
      acceptedDateKey,
      lastCountedDate,
    };
    const state = {
      ...CHALLENGE_INITIAL_STATE,
      activeUserId: 'ann',
      byUser: {ann: {runs: {[config.id]: stored}}},
    };
    const next = challengeReducer(
      state,
      actions.streakSyncResolved({streakReset: {lastStreak: 4}}),
    );
    expect(runOf(next)?.failed).toBe(failed);
  },
);

test('accepting keeps that the invite was seen, and works once', () => {
  at('2026-12-01');
  const state = run(signIn, actions.markInviteShown({challengeId: config.id}), accept);
  expect(runOf(state)).toMatchObject({
    accepted: true,
    inviteShown: true,
    acceptedAt: 1,
    durationDays: 3,
  });
  expect(challengeReducer(state, actions.acceptChallenge({config, todayKey: '2026-12-02'}))).toBe(
    state,
  );
  const late = run(signIn, actions.acceptChallenge({config, todayKey: '2026-12-22'}));
  expect(runOf(late)).toBeUndefined();
});

test('runs wait for their learner to come back', () => {
  at('2026-12-01');
  const away = run(signIn, accept, clearUserData());
  expect(away.activeUserId).toBeNull();
  expect(challengeReducer(away, actions.markRewardRevealShown())).toBe(away);
  expect(runOf(challengeReducer(away, signIn))?.accepted).toBe(true);
});

test('a win that the backend knows of turns a failed run into a won one', () => {
  at('2026-12-03');
  const failed = run(signIn, accept, synced, languageStatsUpdated(learned()));
  expect(runOf(failed)?.failed).toBe(true);
  const restore = actions.restoreAvatarOwnership({challengeId: config.id, grantedAt: 5});
  const won = challengeReducer(failed, restore);
  expect(runOf(won)).toMatchObject({
    completed: true,
    failed: false,
    acceptedAt: 1,
    completedAt: 5,
    currentDay: 3,
  });
  expect(challengeReducer(won, restore)).toBe(won);
});
