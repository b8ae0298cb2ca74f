/*
 * Checks who may join, how long a challenge stays on, which prize comes first and how a grant
 * survives a failure or a change of learner. The tests run the real selectors and thunk on a store
 * built by `storeWith`; only the SDK, the error reporter and the event logger are replaced. Days
 * are passed in as fixed keys, so the results do not depend on the clock.
 */
import {findAvatarGrants} from '@/progress/avatarGrants';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {setActiveChallengeUser} from '@/store/slices/challenge';
import {type ChallengeRun, createDefaultChallengeUserState} from '@/store/slices/challengeRun';
import {grantChallengeAvatar} from './challengeAvatarGrant';
import {isChallengeEventOver} from './challengeEvent';
import {
  selectCanAcceptChallenge,
  selectIsAvatarGrantPending,
  selectNewAvatarName,
  selectOwedRun,
  selectShouldShowRewardReveal,
} from './challengeSelectors';

const mockUpdateUserInfo = jest.fn<Promise<void>, [object]>();
// Jest lifts these mocks above the imports, before the constants have values. The getter, like the
// arrow function around `mockLogEvent`, reads its mock only when used. The "mock" prefix is what
// lets a lifted factory refer to an outside variable.
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return {profile: {updateUserInfo: mockUpdateUserInfo}};
  },
}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {}}));
/**
 * Returns a plain action, because the thunk dispatches whatever `logEvent` gives back.
 */
const mockLogEvent = jest.fn((..._event: unknown[]) => ({type: 'event'}));
jest.mock('@/config/analytics/logEvent', () => ({
  logEvent: (...event: unknown[]) => mockLogEvent(...event),
}));

const config = {
  id: 'year_end_challenge',
  enabled: true,
  acceptanceStartDate: '2026-11-23',
  acceptanceEndDate: '2026-12-21',
  durationDays: 7,
};

/**
 * Builds a store in which u1 owns the given runs, each completed with the defaults of a new run. A
 * null `activeUserId` stays null, since the default applies to undefined only.
 */
function storeWith(
  runs: Record<string, Partial<ChallengeRun>>,
  {config: change, activeUserId = 'u1'}: {config?: object; activeUserId?: string | null} = {},
) {
  const learnALanguageChallengeConfig = {...config, ...change};
  const start = createLearnerStore({}).getState().configs;
  return createLearnerStore({
    auth: signedIn(),
    configs: {remoteConfigs: {...start.remoteConfigs, learnALanguageChallengeConfig}},
    challenge: {
      activeUserId,
      byUser: {
        u1: {
          runs: Object.fromEntries(
            Object.entries(runs).map(([id, run]) => [
              id,
              {...createDefaultChallengeUserState(id), ...run},
            ]),
          ),
        },
      },
    },
  });
}
const won = {accepted: true, completed: true, completedAt: 1};

test.each([
  ['a learner may join on the last day', '2026-12-21', {}, true],
  ['not after it', '2026-12-22', {}, false],
  ['nor with another language', '2026-12-01', {config: {targetLanguages: ['ja']}}, false],
  ['nor in a challenge that this app does not know', '2026-12-01', {config: {id: 'x'}}, false],
  ['nor before somebody is signed in', '2026-12-01', {activeUserId: null}, false],
])('%s', (_, today, setting, expected) => {
  expect(selectCanAcceptChallenge(storeWith({}, setting).getState(), today)).toBe(expected);
});

test('a challenge stays until a run accepted on the last day can be won', () => {
  // The last day to join counts as day 1 of 7, so 21 December plus 6 days makes the 27th the last
  // day of the event.
  expect(isChallengeEventOver(config, '2026-12-27')).toBe(false);
  expect(isChallengeEventOver(config, '2026-12-28')).toBe(true);
});

test('an avatar that is not granted yet comes before a newer one that was not seen', () => {
  // Newer than the other win (2 against 1) and already granted, so it owes only the reveal.
  // Sorting by time alone would put it first.
  const seen = {...won, completedAt: 2, avatarGranted: true};
  const state = storeWith({learn_a_language_challenge: won, year_end_challenge: seen}).getState();
  expect(selectOwedRun(state)?.challengeId).toBe('learn_a_language_challenge');
  expect(selectNewAvatarName(state)).toBe('AVATAR_LEARNING_CHALLENGE');
});

test('a prize is granted where other devices find it, and tried again when that failed', async () => {
  const store = storeWith({year_end_challenge: won});
  mockUpdateUserInfo.mockRejectedValueOnce(new Error('refused'));
  await expect(store.dispatch(grantChallengeAvatar())).rejects.toThrow('refused');
  // The thunk marks the grant after the write has succeeded, so a refusal leaves it pending for
  // the next call.
  expect(selectIsAvatarGrantPending(store.getState())).toBe(true);

  await store.dispatch(grantChallengeAvatar());
  expect(selectIsAvatarGrantPending(store.getState())).toBe(false);
  expect(selectShouldShowRewardReveal(store.getState())).toBe(true);
  const [userInfo] = mockUpdateUserInfo.mock.lastCall ?? [];
  // The time is the run's `completedAt`, not the moment of the second try.
  expect(findAvatarGrants(userInfo)).toEqual([{challengeId: 'year_end_challenge', grantedAt: 1}]);
  // Completion is marked as logged before the write, so the retry does not report it again.
  expect(mockLogEvent).toHaveBeenCalledTimes(1);
});

test('a prize is not written to whoever signs in while it is being granted', async () => {
  const store = storeWith({year_end_challenge: won});
  // Switches the learner while the write is under way. The thunk compares the active user before
  // and after, finds u1 and u2, and skips the mark.
  mockUpdateUserInfo.mockImplementationOnce(async () => {
    store.dispatch(setActiveChallengeUser('u2'));
  });
  await store.dispatch(grantChallengeAvatar());
  expect(store.getState().challenge.byUser.u2).toBeUndefined();
});
