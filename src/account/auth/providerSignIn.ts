import type {AuthCredential} from 'firebase/auth';
import {getDatabaseService} from '@/backend/firebase/facade';
import {logAuthEvent} from '@/config/analytics/logEvent';
import {asText} from '@/lib/text';
import {getAppLanguage, isAppUniversal} from '@/store/edition';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import type {LanguageCourses} from '@/store/slices/global';
import {uiActions} from '@/store/slices/ui';
import {
  FACEBOOK_USER_CANCELLED_LOGIN_PROCESS,
  SOMETHING_WENT_WRONG_OBTAINING_TOKEN,
} from '../constants';
import {appleKit} from '../sign-in-kits/apple';
import {facebookKit} from '../sign-in-kits/facebook';
import {googleKit} from '../sign-in-kits/google';
import {
  leaveAppleLoginNoToken,
  leaveLoginInitiated,
  leaveSignUpInitiated,
  leaveSocialLoginCancelled,
  leaveSocialLoginTokenError,
} from './breadcrumbs';
import {completeProfile} from './completeProfile';
import {handleBeforeAuth} from './emailSignIn';
import {handleAfterAuth} from './handleAfterAuth';
import {handleAuthSignInError} from './handleAuthSignInError';
import {applyLoginMarketingConsent} from './marketingConsent';

const {providers} = getDatabaseService.auth;

export const NO_GOOGLE_TOKEN = 'No id token from Google';

type ProviderProfile = Record<string, unknown>;

const beginWith =
  (method: string, isLogin: boolean, name: string): AppThunk =>
  (dispatch, getState) => {
    const details = {method, ...selectLanguageState(getState())};
    if (isLogin) leaveLoginInitiated(details);
    else leaveSignUpInitiated({...details, hasName: !!name, nameLength: name.length});
    dispatch(handleBeforeAuth());
  };

/** The provider vouches for the learner; a sign-up may find that they have an account already. */
const enterWith =
  (
    credential: AuthCredential,
    isLogin: boolean,
    givenName: string,
    findPhoto: (profile: ProviderProfile) => string | Promise<string> = () => '',
  ): AppThunk<Promise<void>> =>
  async dispatch => {
    const {auth} = getDatabaseService;
    const {user, additionalUserInfo} = await auth.signInWithCredential(credential);
    const profile = additionalUserInfo?.profile ?? {};
    const name = givenName || asText(profile.name);
    if (isLogin) {
      dispatch(logAuthEvent(user, true, name));
      // Not awaited: who logs out while the backend is slow can use Google's kit again.
      void dispatch(applyLoginMarketingConsent(user));
      void dispatch(completeProfile(user, name));
      return;
    }
    void dispatch(handleAfterAuth(user, false, name, additionalUserInfo?.isNewUser !== false));
    const photoURL = await findPhoto(profile);
    if (photoURL) await auth.updateProfile(user, {photoURL});
  };

export const startAppleLogin =
  (isLogin: boolean, name = ''): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      dispatch(beginWith('apple', isLogin, name));
      const {identityToken, nonce, givenName} = await appleKit.signIn();
      if (!identityToken) {
        leaveAppleLoginNoToken(selectLanguageState(getState()));
        dispatch(handleAuthSignInError('Apple Sign-In failed - no identify token returned'));
        return;
      }
      dispatch(uiActions.openSpinner());
      const credential = providers.apple.credential(identityToken, nonce);
      await dispatch(enterWith(credential, isLogin, name || (givenName ?? '')));
    } catch (error) {
      dispatch(handleAuthSignInError(error));
    }
  };

let isGoogleBusy = false;

/** Google's kit can show one dialog: a second request while it runs does nothing at all. */
export async function runOneGoogleRequest(request: () => Promise<void>): Promise<void> {
  if (isGoogleBusy) return;
  isGoogleBusy = true;
  try {
    await request();
  } finally {
    isGoogleBusy = false;
  }
}

export const startGoogleLogin =
  (isLogin: boolean, name = ''): AppThunk<Promise<void>> =>
  (dispatch, getState) =>
    runOneGoogleRequest(async () => {
      try {
        dispatch(beginWith('google', isLogin, name));
        await googleKit.checkPlayServices();
        const {isSuccess, idToken} = await googleKit.signIn();
        if (!isSuccess) {
          leaveSocialLoginCancelled({method: 'google', ...selectLanguageState(getState())});
          dispatch(uiActions.closeSpinner());
          return;
        }
        if (!idToken) throw new Error(NO_GOOGLE_TOKEN);
        dispatch(uiActions.openSpinner());
        const credential = providers.google.credential(idToken);
        await dispatch(enterWith(credential, isLogin, name, profile => asText(profile.profile)));
      } catch (error) {
        dispatch(handleAuthSignInError(error));
      }
    });

type FacebookLogin =
  | {status: 'success'; credential: AuthCredential}
  | {status: 'cancelled'; credential?: undefined}
  | {status: 'noToken'; credential?: undefined};

export async function logInToFacebook(): Promise<FacebookLogin> {
  const {isCancelled} = await facebookKit.logIn(['public_profile', 'email']);
  if (isCancelled) return {status: 'cancelled'};
  const token = await facebookKit.getToken();
  return token
    ? {status: 'success', credential: providers.facebook.credential(token)}
    : {status: 'noToken'};
}

export const startFacebookLogin =
  (isLogin: boolean, name = ''): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const fail = (reason: string) => {
      dispatch(handleAuthSignInError({code: reason, message: reason}));
    };
    try {
      const details = {method: 'facebook', ...selectLanguageState(getState())};
      dispatch(beginWith('facebook', isLogin, name));
      const {status, credential} = await logInToFacebook();
      if (status === 'cancelled') {
        leaveSocialLoginCancelled(details);
        fail(FACEBOOK_USER_CANCELLED_LOGIN_PROCESS);
        return;
      }
      dispatch(uiActions.openSpinner());
      if (status === 'noToken') {
        leaveSocialLoginTokenError({...details, reason: SOMETHING_WENT_WRONG_OBTAINING_TOKEN});
        fail(SOMETHING_WENT_WRONG_OBTAINING_TOKEN);
        return;
      }
      await dispatch(enterWith(credential, isLogin, name, getFacebookPhotoURL));
    } catch (error) {
      dispatch(handleAuthSignInError(error));
    }
  };

/** The provider tells it in one of two forms; the kit may know it, too. */
export async function getFacebookPhotoURL(profile: ProviderProfile | undefined): Promise<string> {
  const picture = profile?.picture as string | {data?: {url?: string}} | undefined;
  const known = typeof picture === 'string' ? picture : picture?.data?.url;
  if (known) return known;
  try {
    return (await facebookKit.getPhotoUrl()) ?? '';
  } catch {
    return '';
  }
}

/** A single-language edition has Google sign-in only where its course says so. */
export function isGoogleLoginButtonVisible(courses: LanguageCourses): boolean {
  return isAppUniversal() || !!courses[getAppLanguage()]?.hasGoogle;
}
