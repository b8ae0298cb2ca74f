/*
 * Wraps Firebase sign-in for the app. Every method that needs the service goes through one lazily
 * created handle, and the sign-in methods pass their promise through a helper that rewords known
 * errors and adds the provider's extra user details to the result.
 */
import {
  type Auth,
  type AuthCredential,
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  FacebookAuthProvider,
  GoogleAuthProvider,
  getAdditionalUserInfo,
  initializeAuth,
  linkWithCredential,
  OAuthProvider,
  onAuthStateChanged,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithEmailAndPassword,
  signOut,
  type User,
  type UserCredential,
  updateProfile,
} from 'firebase/auth';
import {once} from '@/lib/once';
import {markSignInRestored} from '../connectivity';
import {firebaseApp, firebaseLocalCloud} from './app';
import {withKnownMessage} from './authMessages';
import {authPersistence} from './authPersistence';
import {forgiveOutages} from './forgiveOutages';

const handle = once((): Auth => {
  // Must come before `initializeAuth`, which starts restoring the stored session: the requests of
  // that restoration have to go through the replaced `fetch` already.
  forgiveOutages();
  const auth = initializeAuth(firebaseApp(), {persistence: authPersistence});
  const cloud = firebaseLocalCloud();
  // The emulator has to be connected before the first request of this auth instance.
  if (cloud) connectAuthEmulator(auth, cloud.url, {disableWarnings: true});
  // After this turn, so that the listeners of the sign-in state have heard of it first.
  void auth.authStateReady().then(() => setTimeout(markSignInRestored));
  return auth;
});

/**
 * Extends the library's own result object, so callers still find `user` on it. A rejection leaves
 * here with its code intact and, where the code is known, with the text that screens compare.
 */
const withUserInfo = async (signIn: Promise<UserCredential>) => {
  const result = await withKnownMessage(signIn);
  return Object.assign(result, {additionalUserInfo: getAdditionalUserInfo(result)});
};

const apple = {
  credential: (identityToken: string, nonce?: string) =>
    new OAuthProvider('apple.com').credential({idToken: identityToken, rawNonce: nonce}),
};

/** The limited sign-in, which tracks nobody, only says who somebody is. */
export type FacebookToken = {accessToken: string} | {idToken: string; rawNonce: string};
const facebook = {
  // An access token goes to the Facebook provider. An id token needs the generic OAuth provider
  // under the same provider id, along with the raw nonce to check it against.
  credential: (token: FacebookToken) =>
    'accessToken' in token
      ? FacebookAuthProvider.credential(token.accessToken)
      : new OAuthProvider(FacebookAuthProvider.PROVIDER_ID).credential(token),
};

export const auth = {
  get: handle,
  providers: {apple, facebook, google: GoogleAuthProvider},
  signIn: (email: string, password: string) =>
    withUserInfo(signInWithEmailAndPassword(handle(), email, password)),
  signInWithCredential: (credential: AuthCredential) =>
    withUserInfo(signInWithCredential(handle(), credential)),
  signOut: () => signOut(handle()),
  createUser: (email: string, password: string) =>
    withUserInfo(createUserWithEmailAndPassword(handle(), email, password)),
  updateProfile,
  sendPasswordReset: (email: string) => withKnownMessage(sendPasswordResetEmail(handle(), email)),
  // Adds the credential to the given user, who keeps the same uid, instead of signing in as
  // another one.
  linkCredential: (user: User, credential: AuthCredential) =>
    withUserInfo(linkWithCredential(user, credential)),
  onAuthStateChanged: (listener: (user: User | null) => void) =>
    onAuthStateChanged(handle(), listener),
};
