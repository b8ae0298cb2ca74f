import {withKnownMessage} from '@/backend/firebase/authMessages';
import {getHttpsCallableFunctionName} from '@/backend/firebase/callables';
import {getDatabaseService} from '@/backend/firebase/facade';
import {instanceAnalytics} from '@/config/analytics/instanceAnalytics';
import {clearUserData, clearUserProfile, logoutUserSuccess} from '@/store/learnerActions';
import {localStorage} from '@/store/localStorage';
import {queryClient} from '@/store/queryClient';
import type {AppThunk} from '@/store/rootReducer';
import {selectCurrentUserData, selectLanguageState} from '@/store/slices/auth';
import {resetData} from '@/store/slices/chatbot';
import {clearCourseData} from '@/store/slices/course';
import {resetLocalSettings} from '@/store/slices/localSettings';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {scheduledNotificationsToggled} from '@/store/slices/reminder';
import {clearFavoriteWords} from '@/store/slices/saveToFavorite';
import {
  STORAGE_INITIAL_STATE,
  signUpKept,
  type UserChoices,
  updateUserChoices,
} from '@/store/slices/storage';
import {clearError, uiActions} from '@/store/slices/ui';
import {userPreferenceActions} from '@/store/slices/userPreference';
import {
  leaveDeleteAccountFailed,
  leaveDeleteAccountInitiated,
  leaveDeleteAccountSucceeded,
  leaveLogoutCompleted,
  leaveLogoutInitiated,
} from './breadcrumbs';
import {describeFailure} from './errors';
import {handleAuthSignInError} from './handleAuthSignInError';

const REMOVE_USER_ON_CALL = 'removeUserGen2';
/** The signed-out screens are there before the spinner goes. */
const SPINNER_DELAY_MS = 1000;

let isLoggingOut = false;

/**
 * Wipes the learner's data from the device. With a uid the learner has asked for it and is signed
 * out, too; without one the sign-in service has already let go of them, or the device has crossed
 * China's border.
 */
export const startLogout =
  (uid?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The sign-in service reports the sign-out below like one that came from elsewhere.
    if (isLoggingOut && uid === undefined) return;
    isLoggingOut = true;
    try {
      const {isUserLoggedIn, isAnonymous, providerData} = selectCurrentUserData(getState());
      const languages = selectLanguageState(getState());
      const isResetUser = uid !== undefined;
      leaveLogoutInitiated({
        isResetUser,
        provider: providerData?.[0]?.providerId ?? 'unknown',
        wasAnonymous: isAnonymous ?? false,
        ...languages,
      });
      if (isResetUser) {
        localStorage.set('user', uid);
        await getDatabaseService.auth.signOut();
      }
      if (isResetUser || isUserLoggedIn) await instanceAnalytics.clearUserProperties();
      dispatch(forgetLearner());
      // The next person on this device is asked anew.
      if (isResetUser) dispatch(forgetChoices());
      leaveLogoutCompleted(languages);
    } catch (error) {
      dispatch(handleAuthSignInError(error));
    } finally {
      isLoggingOut = false;
    }
  };

const forgetLearner = (): AppThunk => dispatch => {
  dispatch(clearUserData());
  queryClient.removeQueries({queryKey: ['onboardingChecklist']});
  dispatch(clearFavoriteWords());
  dispatch(resetData());
  dispatch(clearError());
  dispatch(uiActions.setPendingDeepLink(null));
  dispatch(uiActions.setIsWelcomeHeldForDeepLink(false));
  dispatch(uiActions.setDeepLinkUnitId(null));
  dispatch(uiActions.setIsNavigateNextLesson(false));
  dispatch(offlineContentActions.resetUnitData());
  dispatch(offlineContentActions.setRestrictedUnits([]));
  dispatch(resetLocalSettings());
  dispatch(scheduledNotificationsToggled(false));
  dispatch(clearUserProfile());
  dispatch(clearCourseData());
  dispatch(logoutUserSuccess());
  dispatch(userPreferenceActions.setIsMarketingEmailOn(false));
};

const forgetChoices = (): AppThunk => dispatch => {
  const choices = Object.entries(STORAGE_INITIAL_STATE.choices);
  for (const [key, value] of choices) dispatch(updateUserChoices(key as keyof UserChoices, value));
  dispatch(signUpKept(null));
};

/** Removes the learner from the backend, and then from the device. The caller has opened the spinner. */
export const deleteUserAccount = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const languages = selectLanguageState(getState());
  leaveDeleteAccountInitiated(languages);
  try {
    const {uid} = selectCurrentUserData(getState());
    dispatch(clearError());
    await withKnownMessage(getHttpsCallableFunctionName(REMOVE_USER_ON_CALL)());
    leaveDeleteAccountSucceeded(languages);
    void dispatch(startLogout(uid));
  } catch (error) {
    leaveDeleteAccountFailed({...describeFailure(error), ...languages});
    dispatch(handleAuthSignInError(error));
  } finally {
    setTimeout(() => dispatch(uiActions.closeSpinner()), SPINNER_DELAY_MS);
  }
};
