import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import type {AppThunk} from './rootReducer';
import {clickIdUpdated, updateIsUserRatedApp} from './slices/localSettings';

/** Remembers the advertising click that led to this installation, and tells the backend once a learner is known. */
export const updateClickIDAction =
  (clickID: string, uid?: string): AppThunk =>
  dispatch => {
    if (uid) sdk?.profile.updateClickID(clickID).catch(BugTracker.notify);
    dispatch(clickIdUpdated(clickID));
  };

/** The learner has left for the app's store page. */
export const markRatingModalShown = (): AppThunk => dispatch => {
  dispatch(updateIsUserRatedApp(true));
  sdk?.profile.updateRatingModalShownAt().catch(BugTracker.notify);
};
