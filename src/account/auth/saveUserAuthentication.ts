import type {User} from 'firebase/auth';
import {BugTracker} from '@/backend/errors/bugTracker';
import {getAuthUserID} from '@/backend/firebase/currentUser';
import {updateClickIDAction} from '@/backend/localSettingsThunks';
import {instanceAnalytics} from '@/config/analytics/instanceAnalytics';
import {initializeDefaultUserProperties} from '@/config/analytics/logEvent';
import {syncCrmHoldoutTag} from '@/config/experiments/crmHoldout';
import {hasLearned} from '@/progress/sync/userDocument';
import {waitForProgress} from '@/progress/sync/waitForProgress';
import {loginUserSuccess, savedUserAuthentication} from '@/store/learnerActions';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {uiActions} from '@/store/slices/ui';
import {leaveLoginSucceeded} from './breadcrumbs';
import {completeProfile} from './completeProfile';
import {isNewAccount, toCurrentUser} from './currentUserRecord';
import {emailDomain} from './emailDomain';

/**
 * Logs the learner in whom the sign-in service reports, at each start and at every return of the
 * internet: home shows at once, under the spinner until the backend knows the learner.
 */
export const saveUserAuthentication =
  (user: User): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      // This module may have come late, when the learner has signed out again.
      if (getAuthUserID() !== user.uid) return;
      dispatch(introduceToAnalytics(user));
      dispatch(loginUserSuccess(toCurrentUser(user)));

      const document = await dispatch(completeProfile(user));
      // Meanwhile the learner may have signed out, and somebody else in.
      if (getAuthUserID() !== user.uid) return;
      dispatch(savedUserAuthentication());
      // On a new device the path would show somebody who has learned for years without a crown.
      if (document && hasLearned(document)) await dispatch(waitForProgress());
    } catch (error) {
      BugTracker.notify(error);
    } finally {
      // Whoever has signed in meanwhile waits under it, and has a call of their own that closes it.
      const uid = getAuthUserID();
      if (!uid || uid === user.uid) dispatch(uiActions.closeSpinner());
    }
  };

/** None of this may keep anybody from signing in. */
const introduceToAnalytics =
  (user: User): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const languages = selectLanguageState(state);
    const {clickID} = state.localSettings;
    const steps = [
      () =>
        leaveLoginSucceeded({
          emailDomain: emailDomain(user.email) || 'no-email',
          hasClickID: !!clickID,
          hasDisplayName: !!user.displayName,
          hasPhotoURL: !!user.photoURL,
          isAnonymous: user.isAnonymous ?? false,
          isNewUser: isNewAccount(user.metadata),
          provider: user.providerData?.[0]?.providerId ?? 'unknown',
          ...languages,
        }),
      () => instanceAnalytics.setUserID(user, languages.nativeLanguage),
      () => dispatch(initializeDefaultUserProperties({syncOneSignalTags: false})),
      () => syncCrmHoldoutTag(user.uid),
      () => clickID && dispatch(updateClickIDAction(clickID, user.uid)),
    ];
    for (const step of steps) {
      try {
        step();
      } catch (error) {
        BugTracker.notify(error);
      }
    }
  };
