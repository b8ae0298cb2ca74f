import type {AuthCredential, User} from 'firebase/auth';
import {getDatabaseService} from '@/backend/firebase/facade';
import {loginUserSuccess} from '@/store/learnerActions';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {clearError} from '@/store/slices/ui';
import {SOMETHING_WENT_WRONG_OBTAINING_TOKEN} from '../constants';
import {googleKit} from '../sign-in-kits/google';
import {
  leaveLinkAccountCancelled,
  leaveLinkAccountFailed,
  leaveLinkAccountInitiated,
  leaveLinkAccountSucceeded,
} from './breadcrumbs';
import {toCurrentUser} from './currentUserRecord';
import {describeFailure} from './errors';
import {handleAuthSignInError} from './handleAuthSignInError';
import {logInToFacebook, NO_GOOGLE_TOKEN, runOneGoogleRequest} from './providerSignIn';

/** Gives the signed-in learner a second way in; null: they cancelled. */
const linkWith =
  (provider: string, link: () => Promise<User | null>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const details = {provider, ...selectLanguageState(getState())};
    leaveLinkAccountInitiated(details);
    dispatch(clearError());
    try {
      const user = await link();
      if (!user) {
        leaveLinkAccountCancelled(details);
        return;
      }
      leaveLinkAccountSucceeded(details);
      dispatch(loginUserSuccess({...toCurrentUser(user), isNewUser: false}));
    } catch (error) {
      leaveLinkAccountFailed({...details, ...describeFailure(error)});
      dispatch(handleAuthSignInError(error));
    }
  };

async function linkToCurrentUser(credential: AuthCredential): Promise<User> {
  const {auth} = getDatabaseService;
  const {currentUser} = auth.get();
  if (!currentUser) throw new Error('Nobody is signed in');
  return (await auth.linkCredential(currentUser, credential)).user;
}

export const linkToFacebook = () =>
  linkWith('facebook', async () => {
    const {status, credential} = await logInToFacebook();
    if (status === 'cancelled') return null;
    if (status === 'noToken') throw new Error(SOMETHING_WENT_WRONG_OBTAINING_TOKEN);
    return linkToCurrentUser(credential);
  });

export const linkToGoogle = (): AppThunk<Promise<void>> => dispatch =>
  runOneGoogleRequest(() =>
    dispatch(
      linkWith('google', async () => {
        const {isSuccess, idToken} = await googleKit.signIn();
        if (!isSuccess) return null;
        if (!idToken) throw new Error(NO_GOOGLE_TOKEN);
        const {auth} = getDatabaseService;
        const credential = auth.providers.google.credential(idToken);
        await linkToCurrentUser(credential);
        return (await auth.signInWithCredential(credential)).user;
      }),
    ),
  );
