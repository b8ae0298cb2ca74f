import type {User} from 'firebase/auth';
import {getAuthUserID} from '@/backend/firebase/currentUser';
import type {UserDocument} from '@/backend/sdk/wire';
import {updatePhotoURLAction, updateUserName} from '@/progress/identity';
import type {AppThunk} from '@/store/rootReducer';
import {selectUserName, selectUserPhotoURL} from '@/store/slices/auth';
import {selectChoices, selectSignUp, updateUserChoices} from '@/store/slices/storage';
import {finishSignUp} from './unfinishedSignUp';
import {findUserDocument} from './userDocument';

/**
 * Takes name and picture from a sign-in where the learner has none: what their document says counts
 * on every device. Only a name that they have just given in the survey is newer, and goes to an old
 * account, too. Null when the document doesn't come, or somebody else has signed in meanwhile.
 */
export const completeProfile =
  (user: Pick<User, 'uid' | 'photoURL'>, name = ''): AppThunk<Promise<UserDocument | null>> =>
  async (dispatch, getState) => {
    const document = await dispatch(findUserDocument());
    if (!document || getAuthUserID() !== user.uid) return null;

    dispatch(finishSignUp(user.uid, document));
    const {profile} = document;
    // What this device has may still be on its way to the document.
    const hasName = !!profile?.name || !!selectUserName(getState());
    const hasPhoto = !!profile?.photoURL || !!selectUserPhotoURL(getState());
    const chosenName = selectChoices(getState()).name;
    // Where the answer to a sign-up was lost, the learner has logged in instead, which brings no name.
    const isLogin = !name && selectSignUp(getState())?.uid !== user.uid;
    const newName = isLogin && !hasName ? chosenName : name;
    if (newName && (newName === chosenName || !hasName)) {
      void dispatch(updateUserName(newName));
      // From now on the learner changes it in their profile.
      dispatch(updateUserChoices('name', ''));
    }
    if (user.photoURL?.trim() && !hasPhoto) {
      void dispatch(updatePhotoURLAction(user.photoURL, user.uid));
    }
    return document;
  };
