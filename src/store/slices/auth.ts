import {createReducer, createSelector} from '@reduxjs/toolkit';
import {isAppUniversal} from '../edition';
import {
  anonymousUserSuccess,
  clearUserData,
  clearUserProfile,
  type LanguageStats,
  type LessonCompletion,
  languageStatsUpdated,
  loginUserSuccess,
  logoutUserSuccess,
  nativeLanguageUpdated,
  photoUrlUpdated,
  savedUserAuthentication,
  targetLanguageUpdated,
  updatedUserData,
  updateUserReferrer,
  updateUUID,
  usedLanguagesUpdated,
  userNameUpdated,
} from '../learnerActions';
import type {RootState} from '../rootReducer';

export type CurrentUser = {
  uid: string;
  displayName: string;
  email: string;
  photoURL: string;
  isAnonymous: boolean;
  isNewUser: boolean;
  providerData: {providerId: string; [field: string]: unknown}[];
  metadata: {creationTime: string; lastSignInTime: string};
};

type AuthState = {
  currentUser: CurrentUser;
  isUserLoggedIn: boolean;
  /** Whose points and settings the device has. It outlives the logout, as they do. */
  lastLearnerID: string;
  nativeLanguage: string;
  targetLanguage: string;
  didSelectLanguage: boolean;
  /** Who learns in the course. Empty while it was chosen by nobody who has signed in yet. */
  courseLearnerID: string;
  usedLanguagesIds: string[];
  userName: string;
  photoURL: string;
  referrer: string;
  /** The learner's id on the backend; not the sign-in `uid`. */
  uuid: string;
};

export const DEFAULT_AUTH_CURRENT_USER: Readonly<CurrentUser> = {
  uid: '',
  displayName: 'Vantu Learner',
  email: '',
  photoURL: '',
  isAnonymous: true,
  isNewUser: true,
  providerData: [],
  metadata: {creationTime: '', lastSignInTime: ''},
};

const createDefaultUser = (): CurrentUser => ({
  ...DEFAULT_AUTH_CURRENT_USER,
  providerData: [],
  metadata: {...DEFAULT_AUTH_CURRENT_USER.metadata},
});

/** What goes with the learner. Who is signed in and the language pair outlive it. */
const createUnknownLearner = () => ({
  usedLanguagesIds: [] as string[],
  userName: '',
  photoURL: '',
  referrer: '',
  uuid: '',
});

export const createDefaultAuthAndUserIdentity = (): AuthState => ({
  currentUser: createDefaultUser(),
  isUserLoggedIn: false,
  lastLearnerID: '',
  nativeLanguage: '',
  targetLanguage: '',
  didSelectLanguage: false,
  courseLearnerID: '',
  ...createUnknownLearner(),
});

export const AUTH_AND_USER_IDENTITY_INITIAL_STATE = createDefaultAuthAndUserIdentity();

function forgetLearner(state: AuthState): void {
  Object.assign(state, createUnknownLearner());
}

function takeKnownIdentity(
  state: AuthState,
  {payload}: {payload: LessonCompletion & LanguageStats},
): void {
  for (const field of ['photoURL', 'userName', 'uuid'] as const) {
    state[field] = payload?.[field] ?? state[field];
  }
  if (payload?.usedLanguagesIds) {
    state.usedLanguagesIds = [...payload.usedLanguagesIds];
  }
}

export const authAndUserIdentityReducer = createReducer(
  AUTH_AND_USER_IDENTITY_INITIAL_STATE,
  on => {
    on.addCase(loginUserSuccess, (state, {payload}) => {
      state.currentUser = {...payload, providerData: [...(payload.providerData ?? [])]};
      state.isUserLoggedIn = true;
      state.lastLearnerID = payload.uid;
      state.courseLearnerID ||= payload.uid;
    });
    on.addCase(savedUserAuthentication, state => {
      state.isUserLoggedIn = true;
    });
    on.addCase(logoutUserSuccess, state => {
      state.currentUser = createDefaultUser();
      state.isUserLoggedIn = false;
    });
    on.addCase(anonymousUserSuccess, (state, {userObject}) => {
      const user = createDefaultUser();
      state.currentUser = {
        uid: userObject.uid || user.uid,
        displayName: userObject.displayName || user.displayName,
        email: userObject.email || user.email,
        photoURL: userObject.photoURL || user.photoURL,
        isAnonymous: userObject.isAnonymous || user.isAnonymous,
        isNewUser: true,
        providerData: userObject.providerData ?? user.providerData,
        metadata: userObject.metadata ?? user.metadata,
      };
      state.isUserLoggedIn = false;
    });
    on.addCase(nativeLanguageUpdated, (state, {nativeLanguage}) => {
      state.nativeLanguage = nativeLanguage;
    });
    on.addCase(targetLanguageUpdated, (state, {targetLanguage}) => {
      state.didSelectLanguage = true;
      state.targetLanguage = targetLanguage;
      state.courseLearnerID = state.isUserLoggedIn ? state.currentUser.uid : '';
    });
    on.addCase(updatedUserData, (state, {payload}) => {
      if (payload?.usedLanguagesIds) {
        state.usedLanguagesIds = [...payload.usedLanguagesIds];
      }
    });
    on.addCase(languageStatsUpdated, takeKnownIdentity);
    on.addCase(usedLanguagesUpdated, (state, {payload}) => {
      state.usedLanguagesIds = [...payload];
    });
    on.addCase(userNameUpdated, (state, {payload}) => {
      state.userName = payload;
    });
    on.addCase(photoUrlUpdated, (state, {payload}) => {
      state.photoURL = payload;
    });
    on.addCase(updateUserReferrer, (state, {payload}) => {
      state.referrer = payload;
    });
    on.addCase(updateUUID, (state, {uuid}) => {
      state.uuid = uuid;
    });
    on.addCase(clearUserData, forgetLearner);
    on.addCase(clearUserProfile, forgetLearner);
  },
);

export const selectIsUserLoggedIn = (state: RootState) => state.auth.isUserLoggedIn;
export const selectNativeLanguage = (state: RootState) => state.auth.nativeLanguage;
export const selectNativeLanguageCode = selectNativeLanguage;
export const selectTargetLanguage = (state: RootState) => state.auth.targetLanguage;
export const selectUserName = (state: RootState) => state.auth.userName;
export const selectUserUUID = (state: RootState) => state.auth.uuid;
export const selectUserPhotoURL = (state: RootState) => state.auth.photoURL;
export const selectUsedLanguagesIds = (state: RootState) => state.auth.usedLanguagesIds;
export const selectCurrentUserID = (state: RootState) => state.auth.currentUser.uid;
/** Learners in China: no backend knows them, also while a failed check says that they are elsewhere. */
export const selectHasNoAccount = ({auth}: RootState) =>
  auth.isUserLoggedIn && !auth.currentUser.uid;

/** The course outlives a logout for the same learner's return; somebody else has not chosen it. */
export const selectIsCourseOfAnother = (
  {auth}: RootState,
  uid: string | undefined = auth.currentUser.uid,
): boolean =>
  isAppUniversal() && !!uid && auth.courseLearnerID !== '' && auth.courseLearnerID !== uid;

export const selectCurrentUserData = createSelector(
  [(state: RootState) => state.auth.currentUser, selectIsUserLoggedIn],
  (currentUser, isUserLoggedIn) => ({...currentUser, isUserLoggedIn}),
);

export const selectLanguageState = createSelector(
  [selectNativeLanguage, selectTargetLanguage],
  (nativeLanguage, targetLanguage) => ({nativeLanguage, targetLanguage}),
);
