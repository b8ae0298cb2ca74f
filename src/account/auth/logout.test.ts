/** @jest-environment ./jest.browser.js */
import type {Action, Middleware} from '@reduxjs/toolkit';
import {configureStore} from '@reduxjs/toolkit';
import {SSL_ERROR_IN_DOWNLOAD} from '@/backend/firebase/authMessages';
import {createLearnerStore, signedIn} from '@/progress/testing';
import {localStorage} from '@/store/localStorage';
import {type RootState, rootReducer} from '@/store/rootReducer';
import {updateUserChoices} from '@/store/slices/storage';
import {deleteUserAccount, startLogout} from './logout';

const mockSteps: string[] = [];
const mockSignOut = jest.fn(async () => {
  mockSteps.push('sign out');
});
const mockRemoveUser = jest.fn(async () => ({}));
jest.mock('@/backend/firebase/facade', () => ({
  getDatabaseService: {auth: {signOut: () => mockSignOut()}},
}));
jest.mock('@/backend/firebase/callables', () => ({
  getHttpsCallableFunctionName: () => () => mockRemoveUser(),
}));
jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {notify: () => {}}}));
jest.mock('@/config/analytics/instanceAnalytics', () => ({
  instanceAnalytics: {
    clearUserProperties: async () => {
      mockSteps.push('clear analytics');
    },
  },
}));

const recordActions: Middleware = () => next => action => {
  mockSteps.push((action as Action).type);
  return next(action);
};

/** A learner whose organisation withholds some units, with answers of the survey. */
function createStore(auth: Partial<RootState['auth']> = signedIn()) {
  const learner = createLearnerStore({
    auth,
    offlineContent: {restrictedUnits: [4]},
    chatbot: {restrictedChatbotUnits: ['chat01']},
  });
  learner.dispatch(updateUserChoices('name', 'Ann'));
  return configureStore({
    reducer: rootReducer,
    preloadedState: learner.getState(),
    middleware: defaults =>
      defaults({serializableCheck: false, immutableCheck: false}).concat(recordActions),
  });
}

beforeEach(() => {
  jest.useFakeTimers();
  mockSteps.length = 0;
  localStorage.set('user', '');
});

const WIPE = [
  'clear_user_data',
  'CLEAR_FAVORITE_WORDS',
  'reset_data',
  'ui/setTriggerError',
  'ui/setPendingDeepLink',
  'ui/setIsWelcomeHeldForDeepLink',
  'ui/setDeepLinkUnitId',
  'ui/setIsNavigateNextLesson',
  'offlineContent/resetUnitData',
  'offlineContent/setRestrictedUnits',
  'reset_local_settings',
  'toggle_schedule_notification_modal',
  'RESET_USER_PROFILE',
  'CLEAR_COURSE_DATA',
  'logout_success',
  'userPreference/setIsMarketingEmailOn',
];

test('logging out signs out first, then wipes the device for the next person', async () => {
  const store = createStore();
  await store.dispatch(startLogout('u1'));

  expect(mockSteps.slice(0, WIPE.length + 2)).toEqual(['sign out', 'clear analytics', ...WIPE]);
  expect(localStorage.getString('user')).toBe('u1');
  const {auth, chatbot, offlineContent, storage} = store.getState();
  expect(auth).toMatchObject({isUserLoggedIn: false, currentUser: {uid: ''}, targetLanguage: 'th'});
  expect([offlineContent.restrictedUnits, chatbot.restrictedChatbotUnits]).toEqual([[], []]);
  expect(storage.choices.name).toBe('');
});

test('without a uid only the device is wiped', async () => {
  const store = createStore({isUserLoggedIn: false});
  await store.dispatch(startLogout());

  expect(mockSteps).toEqual(WIPE);
  expect(localStorage.getString('user')).toBe('');
  expect(store.getState().storage.choices.name).toBe('Ann');
});

test('a sign-out that fails keeps the learner and says why', async () => {
  mockSignOut.mockRejectedValueOnce(new Error('No way out'));
  const store = createStore();
  await store.dispatch(startLogout('u1'));

  expect(store.getState().auth.isUserLoggedIn).toBe(true);
  expect(store.getState().ui.currentError.message).toBe('No way out');
});

test('a deleted account is logged out, one that the backend keeps is not', async () => {
  mockRemoveUser.mockRejectedValueOnce(Object.assign(new Error('internal'), {code: 'unavailable'}));
  const store = createStore();
  await store.dispatch(deleteUserAccount());
  expect(store.getState().auth.isUserLoggedIn).toBe(true);
  expect(store.getState().ui.currentError.message).toBe(SSL_ERROR_IN_DOWNLOAD);

  await store.dispatch(deleteUserAccount());
  await jest.runAllTimersAsync();
  expect(store.getState().auth.isUserLoggedIn).toBe(false);
  expect(store.getState().ui).toMatchObject({isSpinnerVisible: false, currentError: {message: ''}});
});
