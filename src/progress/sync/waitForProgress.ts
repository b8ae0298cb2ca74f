import {wait} from '@/lib/wait';
import type {AppThunk, RootState} from '@/store/rootReducer';
import {selectCurrentUserData} from '@/store/slices/auth';
import {selectIsShowWelcomeModal} from '@/store/slices/localSettings';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {backendFor} from '../backendWrite';
import {selectIsLanguageProgressSynced} from '../progressSyncKey';

/** The learner looks at a spinner meanwhile. */
const LONGEST_WAIT_MS = 8_000;
const PAUSE_MS = 100;

function isOnItsWay(state: RootState): boolean {
  const {uid, isAnonymous, isUserLoggedIn} = selectCurrentUserData(state);
  const hasAccount = isUserLoggedIn && !isAnonymous && !!uid && !!backendFor(state);
  return (
    hasAccount &&
    uiSelectors.selectIsInternetReachable(state) === true &&
    !selectIsLanguageProgressSynced(state)
  );
}

/**
 * Waits for what the learner has in the present course, so that nobody sees zeros in its place. False
 * when it takes too long; lessons open all the same, and the progress follows.
 */
export const waitForProgress = (): AppThunk<Promise<boolean>> => async (_dispatch, getState) => {
  const end = Date.now() + LONGEST_WAIT_MS;
  while (isOnItsWay(getState())) {
    if (Date.now() >= end) return false;
    await wait(PAUSE_MS);
  }
  return true;
};

/** For whoever comes home from where there was no spinner. Those who are welcomed have nothing to see. */
export const coverUntilProgress = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  if (!isOnItsWay(getState()) || selectIsShowWelcomeModal(getState())) return;
  dispatch(uiActions.openSpinner());
  await dispatch(waitForProgress());
  dispatch(uiActions.closeSpinner());
};
