import {waitForUserDocument} from '@/account/auth/userDocument';
import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import {getDeviceTimezone, toLocalDateKeyUTC} from '@/lib/dateKeys';
import {isPlainRecord} from '@/lib/isPlainRecord';
import {writeToBackend} from '@/progress/backendWrite';
import {readAfterWrites} from '@/progress/sync/readAfterWrites';
import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentUserID} from '@/store/slices/auth';
import {
  getIsAppInChina,
  isOnboardingRewardClaimed,
  setOnboardingChecklistCreatedAt,
} from '@/store/slices/localSettings';
import {
  type OnboardingChecklistState,
  selectOnboardingChecklist,
} from '@/store/slices/onboardingChecklist';

function getClient() {
  if (!sdk) throw new Error('SDK profile module not initialized');
  return sdk;
}

/** The tasks as the backend has them; without an answer, as the device has them. */
export const fetchOnboardingChecklist =
  (): AppThunk<Promise<OnboardingChecklistState>> => async (dispatch, getState) => {
    try {
      const client = getClient();
      const reply = await readAfterWrites(
        client,
        () => client.profile.getOnboardingChecklist(),
        'onboardingChecklist',
      );
      // Somebody else may have signed in meanwhile.
      if (client !== sdk || !isPlainRecord(reply?.onboardingChecklist)) {
        return selectOnboardingChecklist(getState());
      }
      if (reply.createdAt > 0) {
        dispatch(setOnboardingChecklistCreatedAt(reply.createdAt));
      } else if (getState().auth.currentUser.isNewUser) {
        void dispatch(initOnboardingChecklistCreatedAt());
      }
      if (reply.isRewardClaimed) dispatch(isOnboardingRewardClaimed(true));
      return reply.onboardingChecklist;
    } catch (error) {
      BugTracker.notify(error);
      return selectOnboardingChecklist(getState());
    }
  };

let isStarting = false;

/** The list shows at once. The backend learns of its start as soon as it knows the learner. */
export const initOnboardingChecklistCreatedAt =
  (): AppThunk<Promise<void>> => async (dispatch, getState) => {
    if (isStarting) return;
    isStarting = true;
    const createdAtUtcMs = Date.now();
    dispatch(setOnboardingChecklistCreatedAt(createdAtUtcMs));
    try {
      const state = getState();
      if (getIsAppInChina(state)) return;
      // The course path shows a spinner during that wait, so only those wait who must.
      const isKnown = state.ui.knownLearnerID === selectCurrentUserID(state);
      if (!isKnown && !(await dispatch(waitForUserDocument()))) {
        throw new Error('OnboardingChecklist: user document missing after wait');
      }
      await getClient().profile.updateOnboardingChecklist({createdAtUtcMs});
    } catch (error) {
      BugTracker.notify(error);
    } finally {
      isStarting = false;
    }
  };

/** True once the backend has the grant, or the queue that sends it. */
export const grantOnboardingChecklistStreakSaver =
  (): AppThunk<Promise<boolean>> => async (_dispatch, getState) => {
    try {
      const timezone = getDeviceTimezone();
      if (!getIsAppInChina(getState())) {
        const today = toLocalDateKeyUTC(Date.now(), timezone);
        await getClient().streak.grantChecklistStreakSaver(today, timezone);
      }
      return true;
    } catch (error) {
      BugTracker.notify(error);
      return false;
    }
  };

export const claimOnboardingChecklistReward = (): AppThunk => dispatch => {
  dispatch(isOnboardingRewardClaimed(true));
  dispatch(writeToBackend(({profile}) => profile.updateOnboardingChecklist({rewardClaimed: true})));
};
