import type {AppThunk} from './rootReducer';
import {storeServices} from './services';
import {clickIdUpdated, updateIsUserRatedApp} from './slices/localSettings';

const reportFailure = (call: Promise<unknown> | undefined) => {
  call?.catch(error => storeServices().reportError?.(error));
};

/** Remembers the advertising click that led to this installation, and tells the backend once a learner is known. */
export const updateClickIDAction =
  (clickID: string, uid?: string): AppThunk =>
  dispatch => {
    if (uid) {
      reportFailure(storeServices().profileService?.()?.updateClickID(clickID));
    }
    dispatch(clickIdUpdated(clickID));
  };

/** The learner has left for the app's store page. */
export const markRatingModalShown = (): AppThunk => dispatch => {
  dispatch(updateIsUserRatedApp(true));
  reportFailure(storeServices().profileService?.()?.updateRatingModalShownAt());
};
