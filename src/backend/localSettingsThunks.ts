import type {AppThunk} from '@/store/rootReducer';
import {clickIdUpdated, updateIsUserRatedApp} from '@/store/slices/localSettings';
import {BugTracker} from './errors/bugTracker';
import {sdk} from './sdk/lifecycle';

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
