import {createLearnerStore, signedIn} from '@/progress/testing';
import {ONBOARDING_CHECKLIST_INITIAL_STATE as NOTHING_DONE} from '@/store/slices/onboardingChecklist';
import {fetchOnboardingChecklist, grantOnboardingChecklistStreakSaver} from './checklistSync';

const mockClient = {
  offline: {isEmpty: true},
  profile: {getOnboardingChecklist: jest.fn(), updateOnboardingChecklist: jest.fn()},
  streak: {grantChecklistStreakSaver: jest.fn()},
};
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return mockClient;
  },
}));
jest.mock('@/account/auth/userDocument', () => ({}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: jest.fn()}}));

const {getOnboardingChecklist, updateOnboardingChecklist} = mockClient.profile;
const DONE = {...NOTHING_DONE, firstLesson: true, learn8Words: true};
const settle = () => new Promise(resolve => setTimeout(resolve));

function openApp(isNewUser: boolean) {
  const auth = signedIn();
  return createLearnerStore({
    auth: {...auth, currentUser: {...auth.currentUser, isNewUser}},
    ui: {knownLearnerID: 'u1'},
    onboardingChecklist: DONE,
  });
}

beforeEach(() => {
  getOnboardingChecklist.mockReset();
  updateOnboardingChecklist.mockReset().mockResolvedValue(undefined);
});

test('without an answer that can be read the tasks stay as the device has them', async () => {
  getOnboardingChecklist.mockResolvedValue({onboardingChecklist: 'odd'});
  await expect(openApp(true).dispatch(fetchOnboardingChecklist())).resolves.toEqual(DONE);
  getOnboardingChecklist.mockRejectedValue(new Error('no network'));
  await expect(openApp(true).dispatch(fetchOnboardingChecklist())).resolves.toEqual(DONE);
});

test('a new learner’s list starts once, that of somebody who came earlier never', async () => {
  const notStarted = {createdAt: 0, isRewardClaimed: false, onboardingChecklist: NOTHING_DONE};
  getOnboardingChecklist.mockResolvedValue(notStarted);

  const store = openApp(true);
  await Promise.all([
    store.dispatch(fetchOnboardingChecklist()),
    store.dispatch(fetchOnboardingChecklist()),
  ]);
  await settle();
  const createdAtUtcMs = store.getState().localSettings.onboardingChecklistCreatedAt;
  expect(createdAtUtcMs).toBeGreaterThan(0);
  expect(updateOnboardingChecklist.mock.calls).toEqual([[{createdAtUtcMs}]]);

  const older = openApp(false);
  await older.dispatch(fetchOnboardingChecklist());
  expect(older.getState().localSettings.onboardingChecklistCreatedAt).toBe(0);
});

test('another device takes over the start and the claim', async () => {
  getOnboardingChecklist.mockResolvedValue({
    createdAt: 77,
    isRewardClaimed: true,
    onboardingChecklist: DONE,
  });
  const store = openApp(true);
  await store.dispatch(fetchOnboardingChecklist());
  expect(store.getState().localSettings).toMatchObject({
    onboardingChecklistCreatedAt: 77,
    isOnboardingRewardClaimed: true,
  });
});

test('a refused grant leaves the reward to be collected', async () => {
  const store = openApp(true);
  mockClient.streak.grantChecklistStreakSaver.mockRejectedValueOnce(new Error('refused'));
  await expect(store.dispatch(grantOnboardingChecklistStreakSaver())).resolves.toBe(false);
  await expect(store.dispatch(grantOnboardingChecklistStreakSaver())).resolves.toBe(true);
});
