import {BugTracker} from '@/backend/errors/bugTracker';
import {authCurrentUser, updateProfile} from '@/backend/firebase/currentUser';
import {getDatabaseService} from '@/backend/firebase/facade';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {readPhoto} from '@/platform/media/imagePicker';
import {photoUrlUpdated, userNameUpdated} from '@/store/learnerActions';
import type {AppThunk} from '@/store/rootReducer';
import {getIsAppInChina} from '@/store/slices/localSettings';
import {uiActions} from '@/store/slices/ui';
import {tellFailure} from '@/ui/texts/tellFailure';
import {writeToBackend} from './backendWrite';

export const updateUserName =
  (name: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!name) return;
    try {
      dispatch(userNameUpdated(name));
      dispatch(writeToBackend(({profile}) => profile.updateName(name)));
      if (!getIsAppInChina(getState())) await updateProfile({displayName: name});
      updateUserProperties({name});
    } catch (error) {
      BugTracker.notify(error);
    }
  };

/**
 * Takes an avatar's name, an address, or a picture on the device, which is uploaded first. The caller
 * has opened the spinner; it closes whatever happens.
 */
export const updatePhotoURLAction =
  (
    photoURL: string | null | undefined,
    uid: string,
    onDone?: () => void,
    localImage = '',
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isAppInChina = getIsAppInChina(getState());
    try {
      // There photos have no place to go to, and the learner keeps the avatar.
      if (localImage && isAppInChina) return;
      const url = localImage ? await uploadPhoto(localImage, uid) : photoURL || '';
      dispatch(photoUrlUpdated(url));
      if (!isAppInChina) {
        dispatch(writeToBackend(({profile}) => profile.updatePhotoURL(url)));
        await updateProfile({photoURL: url});
        await authCurrentUser()?.getIdToken(true);
      }
    } catch (error) {
      // After a failed upload the old picture stays everywhere.
      BugTracker.notify(error);
      if (localImage) void dispatch(tellFailure('modal_error_message'));
    } finally {
      dispatch(uiActions.closeSpinner());
      onDone?.();
    }
  };

async function uploadPhoto(localImage: string, uid: string): Promise<string> {
  const {storage} = getDatabaseService;
  const place = storage.ref(`vantu/images/profile/${uid}`);
  await storage.uploadBytesResumable(place, await readPhoto(localImage));
  return storage.getDownloadURL(place);
}
