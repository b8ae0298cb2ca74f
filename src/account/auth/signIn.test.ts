/** @jest-environment ./jest.browser.js */
import type {User} from 'firebase/auth';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {loginUserSuccess, logoutUserSuccess, targetLanguageUpdated} from '@/store/learnerActions';
import type {RootState} from '@/store/rootReducer';
import {selectIsShowWelcomeModal} from '@/store/slices/localSettings';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {downloadAllUnits} from '@/store/slices/offlineMode';
import {scheduledNotificationsToggled} from '@/store/slices/reminder';
import {updateUserChoices} from '@/store/slices/storage';
import {uiActions} from '@/store/slices/ui';
import {userPreferenceActions} from '@/store/slices/userPreference';
import {handleAfterAuth} from './handleAfterAuth';
import {saveUserAuthentication} from './saveUserAuthentication';
import {waitForUserDocument} from './userDocument';

const mockProfile = {
  getUserData: jest.fn<Promise<unknown>, []>(),
  updateTargetLanguage: jest.fn(async () => {}),
  updateNativeLanguageDB: jest.fn(async () => {}),
  updateName: jest.fn(async () => {}),
  updatePhotoURL: jest.fn(async () => {}),
};
const mockSettings = {
  updateIsReminderOn: jest.fn(async () => {}),
  updateIsTranscriptEnabled: jest.fn(async () => {}),
  updateMarketingEmail: jest.fn(async () => {}),
};
let mockSdk: {profile: typeof mockProfile; settings: typeof mockSettings} | null;
let mockSignedInId: string | undefined;
const mockNotify = jest.fn();
const mockSetUserId = jest.fn();
const mockFetchLabels = jest.fn();
jest.mock('@/backend/sdk/lifecycle', () => ({
  get sdk() {
    return mockSdk;
  },
}));
jest.mock('@/backend/errors/bugTracker', () => ({
  BugTracker: {notify: (error: unknown) => mockNotify(error)},
}));
jest.mock('@/content/globalLabels', () => ({
  fetchGlobalLabels: (language: string) => async () => mockFetchLabels(language),
}));
jest.mock('@/backend/firebase/currentUser', () => ({
  getAuthUserID: () => mockSignedInId,
  authCurrentUser: () => null,
  updateProfile: async () => {},
}));
jest.mock('@/config/analytics/logEvent', () => ({
  initializeDefaultUserProperties: () => ({type: 'properties'}),
  logAuthEvent: () => ({type: 'event'}),
  updateUserProperties: () => {},
}));
jest.mock('@/config/analytics/instanceAnalytics', () => ({
  instanceAnalytics: {setUserID: () => mockSetUserId()},
}));

const createStore = (auth: Partial<RootState['auth']> = {}) => createLearnerStore({auth});
const user = {
  uid: 'u1',
  email: 'ann@example.org',
  displayName: 'Ann',
  photoURL: null,
  isAnonymous: false,
  metadata: {creationTime: '2026-05-01T10:00:00Z', lastSignInTime: '2026-05-20T10:00:00Z'},
  providerData: [{providerId: 'password'}],
} as unknown as User;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  mockSdk = {profile: mockProfile, settings: mockSettings};
  mockSignedInId = 'u1';
  mockProfile.getUserData.mockResolvedValue({profile: {targetLanguage: 'th'}});
});

test('the learner is in at once, and the spinner stays until the backend knows them', async () => {
  mockSdk = null;
  const store = createStore();
  store.dispatch(uiActions.openSpinner());
  const done = store.dispatch(saveUserAuthentication(user));
  expect(store.getState().auth).toMatchObject({
    isUserLoggedIn: true,
    currentUser: {uid: 'u1', isNewUser: false},
  });

  await jest.advanceTimersByTimeAsync(1500);
  expect(store.getState().ui.isSpinnerVisible).toBe(true);
  mockSdk = {profile: mockProfile, settings: mockSettings};
  await jest.advanceTimersByTimeAsync(1000);
  await done;
  expect(store.getState().ui.isSpinnerVisible).toBe(false);
  expect(store.getState().auth.targetLanguage).toBe('th');
});

test('a learner of old is not welcomed, not even until their streak is there', async () => {
  mockProfile.getUserData.mockResolvedValue({profile: {streaks: {longestStreak: 5}}});
  const store = createStore();
  await store.dispatch(waitForUserDocument());
  expect(selectIsShowWelcomeModal(store.getState())).toBe(false);
});

test('analytics that fail are reported and keep nobody out', async () => {
  const failure = new Error('analytics');
  mockSetUserId.mockImplementationOnce(() => {
    throw failure;
  });
  const store = createStore();
  await store.dispatch(saveUserAuthentication(user));
  expect(store.getState().auth.isUserLoggedIn).toBe(true);
  expect(mockNotify).toHaveBeenCalledWith(failure);
});

test('whoever signed out before this code had come stays signed out', async () => {
  mockSignedInId = undefined;
  const store = createStore();
  store.dispatch(uiActions.openSpinner());
  await store.dispatch(saveUserAuthentication(user));
  expect(store.getState().auth.isUserLoggedIn).toBe(false);
  expect(store.getState().ui.isSpinnerVisible).toBe(false);
});

test('the next learner keeps their spinner when the code for the one before comes late', async () => {
  mockSignedInId = 'u2';
  const store = createStore();
  store.dispatch(uiActions.openSpinner());
  await store.dispatch(saveUserAuthentication(user));
  expect(store.getState().ui.isSpinnerVisible).toBe(true);
});

test('whoever signs out while the backend is asked stays signed out', async () => {
  mockProfile.getUserData.mockImplementation(async () => {
    mockSignedInId = undefined;
    store.dispatch({type: 'logout_success'});
    return {profile: {name: 'Ann'}};
  });
  const store = createStore();
  await store.dispatch(saveUserAuthentication(user));
  expect(store.getState().auth.isUserLoggedIn).toBe(false);
});

test.each([
  ['an account that has both', {name: 'Ann', photoURL: 'cat'}, '', [], []],
  ['an account without a name', {photoURL: 'cat'}, '', ['Google Ann'], []],
  ['an account without a picture', {name: 'Ann'}, '', [], ['google.jpg']],
  ['an old account, after the survey', {name: 'Ann', photoURL: 'cat'}, 'Anna', ['Anna'], []],
])('%s takes from the provider only what it lacks', async (_, profile, chosen, names, photos) => {
  mockProfile.getUserData.mockResolvedValue({profile});
  const store = createStore();
  store.dispatch(updateUserChoices('name', chosen));
  const googleUser = {...user, photoURL: 'google.jpg'};
  await Promise.all([
    store.dispatch(saveUserAuthentication(googleUser)),
    store.dispatch(handleAfterAuth(googleUser, false, chosen || 'Google Ann', false)),
  ]);
  expect(mockProfile.updateName.mock.calls.flat()).toEqual(names);
  expect(mockProfile.updatePhotoURL.mock.calls.flat()).toEqual(photos);
});

test.each([
  ['lost the answer to their sign-up', {targetLanguage: 'th'}, ['Anna']],
  ['has a name already', {name: 'Ann'}, []],
])('who logs in after the survey and %s', async (_, profile, names) => {
  mockProfile.getUserData.mockResolvedValue({profile});
  const store = createStore();
  store.dispatch(updateUserChoices('name', 'Anna'));
  await store.dispatch(saveUserAuthentication(user));
  expect(mockProfile.updateName.mock.calls.flat()).toEqual(names);
});

test('what came with a sign-up is sent when the app had to end before the backend knew the learner', async () => {
  mockProfile.getUserData.mockResolvedValue({});
  const first = createStore();
  first.dispatch(userPreferenceActions.setIsMarketingEmailOn(true));
  void first.dispatch(handleAfterAuth(user, false, 'Ann'));
  const {storage} = JSON.parse(JSON.stringify(first.getState()));
  mockProfile.getUserData.mockResolvedValue({profile: {targetLanguage: 'th'}});

  mockSignedInId = 'u2';
  await createLearnerStore({storage}).dispatch(saveUserAuthentication({...user, uid: 'u2'}));
  expect(mockProfile.updateName).not.toHaveBeenCalled();
  expect(mockSettings.updateMarketingEmail).not.toHaveBeenCalled();

  mockSignedInId = 'u1';
  const next = createLearnerStore({storage});
  await next.dispatch(saveUserAuthentication(user));
  await next.dispatch(saveUserAuthentication(user));
  expect(mockProfile.updateName.mock.calls).toEqual([['Ann']]);
  expect(mockSettings.updateMarketingEmail.mock.calls).toEqual([[true, 'signup']]);
});

test('a document that comes after the sign-up has given up still gets the name', async () => {
  mockProfile.getUserData.mockResolvedValue({});
  const store = createStore();
  void store.dispatch(handleAfterAuth(user, false, 'Ann'));
  await jest.advanceTimersByTimeAsync(40_000);
  mockProfile.getUserData.mockResolvedValue({profile: {targetLanguage: 'th'}});
  await store.dispatch(saveUserAuthentication(user));
  expect(mockProfile.updateName.mock.calls).toEqual([['Ann']]);
});

test('a learner whom the store does not know yet is known all the same', async () => {
  const store = createStore();
  await store.dispatch(waitForUserDocument());
  expect(store.getState().ui.knownLearnerID).toBe('u1');
});

test.each([
  ['a new account gets the settings of the device', true, false, [[true], []]],
  ['an old account keeps its own', false, false, [[], []]],
  ['an old account gets a reminder that was chosen before', false, true, [[], [true]]],
])('%s', async (_, isNew, isReminderChosen, [transcript, reminder]) => {
  const store = createStore();
  store.dispatch(scheduledNotificationsToggled(isReminderChosen));
  store.dispatch(loginUserSuccess(signedIn().currentUser));
  await store.dispatch(handleAfterAuth(user, false, '', isNew));
  expect(mockSettings.updateIsTranscriptEnabled.mock.calls.flat()).toEqual(transcript);
  expect(mockSettings.updateIsReminderOn.mock.calls.flat()).toEqual(reminder);
});

test('without a document it gives up after 30 questions', async () => {
  mockProfile.getUserData.mockResolvedValue({profile: {}, settings: null});
  const store = createStore();
  const answer = store.dispatch(waitForUserDocument());
  await jest.runAllTimersAsync();
  expect(await answer).toBe(false);
  expect(mockProfile.getUserData).toHaveBeenCalledTimes(30);
  expect(store.getState().ui.isFetchingUserData).toBe(false);
});

test('a backend that never answers holds nobody up for more than half a minute', async () => {
  mockProfile.getUserData.mockReturnValue(new Promise(() => {}));
  const store = createStore();
  const answer = store.dispatch(waitForUserDocument());
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await answer).toBe(false);
});

test('nobody learns a language in that language because their new phone is set to it', async () => {
  mockProfile.getUserData.mockResolvedValue({
    profile: {nativeLanguage: 'en', targetLanguage: 'th'},
  });
  const store = createStore({nativeLanguage: 'th', targetLanguage: ''});
  await store.dispatch(waitForUserDocument());
  expect(store.getState().auth).toMatchObject({nativeLanguage: 'en', targetLanguage: 'th'});
  expect(mockFetchLabels).toHaveBeenCalledWith('en');
});

test.each([
  ['a new account starts without the course', {name: 'Ben'}, ''],
  ['an old account finds its own instead of the course', {targetLanguage: 'es'}, 'es'],
])('%s that the last learner left', async (_, profile, targetLanguage) => {
  const store = createStore();
  store.dispatch(loginUserSuccess(signedIn('u0').currentUser));
  store.dispatch(targetLanguageUpdated('th'));
  store.dispatch(offlineContentActions.addDownloadedUnit('01'));
  store.dispatch(logoutUserSuccess());
  mockProfile.getUserData.mockResolvedValue({profile});

  await store.dispatch(saveUserAuthentication(user));
  expect(store.getState().auth.targetLanguage).toBe(targetLanguage);
  expect(store.getState().offlineContent.downloadedUnits).toEqual([]);
  expect(mockProfile.updateTargetLanguage).not.toHaveBeenCalled();
});

test.each([
  ['u1', false],
  ['u2', true],
])('the course stays when %s returns, or has chosen it: %s', async (uid, isChosen) => {
  mockSignedInId = uid;
  const store = createStore();
  store.dispatch(loginUserSuccess(signedIn('u1').currentUser));
  store.dispatch(targetLanguageUpdated('th'));
  store.dispatch(logoutUserSuccess());
  if (isChosen) store.dispatch(targetLanguageUpdated('th'));
  mockProfile.getUserData.mockResolvedValue({profile: {name: 'Ann'}});

  await store.dispatch(saveUserAuthentication({...user, uid}));
  expect(store.getState().auth.targetLanguage).toBe('th');
  expect(mockProfile.updateTargetLanguage).toHaveBeenCalledWith('th');
});

test.each([
  ['a child finds their own language', {nativeLanguage: 'en', targetLanguage: 'es'}, 'en'],
  ['nobody learns English in English', {nativeLanguage: 'en', targetLanguage: 'en'}, 'th'],
])("after the father's turn %s", async (_, profile, nativeLanguage) => {
  const store = createStore({nativeLanguage: 'th', targetLanguage: 'es', courseLearnerID: 'u0'});
  store.dispatch(downloadAllUnits(true));
  mockProfile.getUserData.mockResolvedValue({profile});
  await store.dispatch(saveUserAuthentication(user));
  expect(store.getState().auth).toMatchObject({...profile, nativeLanguage});
  // The father had taken his course along, and nobody asked for the child's.
  expect(store.getState().offlineMode.isDownloadAll).toBe(false);
});

test('device and backend give each other the language that one of them lacks', async () => {
  mockProfile.getUserData.mockResolvedValue({profile: {nativeLanguage: 'de'}});
  const store = createStore({nativeLanguage: '', targetLanguage: 'es'});
  expect(await store.dispatch(waitForUserDocument())).toBe(true);
  expect(store.getState().auth).toMatchObject({nativeLanguage: 'de', targetLanguage: 'es'});
  expect(mockProfile.updateTargetLanguage).toHaveBeenCalledWith('es');
  expect(mockProfile.updateNativeLanguageDB).not.toHaveBeenCalled();
});
