import type {UserDocument} from '@/backend/sdk/wire';
import {updateUserName} from '@/progress/identity';
import {updateMarketingEmail} from '@/progress/marketingEmail';
import type {AppThunk} from '@/store/rootReducer';
import {type SignUp, selectSignUp, signUpKept, updateUserChoices} from '@/store/slices/storage';

/** Those that `handleAfterAuth` sees through in this run of the app. */
const takenCareOf = new WeakSet<SignUp>();

/** The app may end before the backend has made the learner's document. */
export const keepSignUp =
  (signUp: SignUp): AppThunk =>
  dispatch => {
    takenCareOf.add(signUp);
    dispatch(signUpKept(signUp));
  };

/** The document has not come in time: whoever finds it later sends what came with the sign-up. */
export const leaveSignUpToNext = (signUp: SignUp) => takenCareOf.delete(signUp);

/** Sends what could not be sent before, unless the learner has chosen anew elsewhere. */
export const finishSignUp =
  (uid: string, {profile, settings}: UserDocument): AppThunk =>
  (dispatch, getState) => {
    const signUp = selectSignUp(getState());
    if (signUp?.uid !== uid || takenCareOf.has(signUp)) return;
    if (!profile?.name) void dispatch(updateUserName(signUp.name));
    if (!settings?.marketingEmail) {
      dispatch(updateMarketingEmail(signUp.isMarketingEmailOn, 'signup'));
    }
    dispatch(signUpKept(null));
    dispatch(updateUserChoices('name', ''));
  };
