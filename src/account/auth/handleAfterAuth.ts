import type {User} from 'firebase/auth';
import {BugTracker} from '@/backend/errors/bugTracker';
import {initializeDefaultUserProperties, logAuthEvent} from '@/config/analytics/logEvent';
import {isOneSignalEnabled, writeOneSignalAppIdTag} from '@/config/analytics/oneSignal';
import {resendAcquisitionSourceTag} from '@/config/attribution/acquisitionSource';
import {updateRemoteConfigAnalytics} from '@/config/experiments/remoteConfigAnalytics';
import {selectRemoteConfig} from '@/config/remote/selectors';
import {pushService} from '@/config/services/pushService';
import {toggleScheduledNotificationsModal} from '@/notifications/schedule/reminderThunks';
import {updateMarketingEmail} from '@/progress/marketingEmail';
import {updateUserSettings} from '@/progress/userSettings';
import {fetchUnitCrowns} from '@/store/learnerActions';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {profileProgressActions} from '@/store/slices/profileProgress';
import {signUpKept} from '@/store/slices/storage';
import {uiActions, uiSelectors} from '@/store/slices/ui';
import {selectIsMarketingEmailOn} from '@/store/slices/userPreference';
import {setRestrictedContents} from '../restrictedContents';
import {leaveAuthEmailConfirmationSent} from './breadcrumbs';
import {completeProfile} from './completeProfile';
import {emailDomain} from './emailDomain';
import {
  applyLoginMarketingConsent,
  checkIsDeservedEmailConfirmation,
  sendMarketingEmailConfirmation,
} from './marketingConsent';
import {keepSignUp, leaveSignUpToNext} from './unfinishedSignUp';

/**
 * Sets an account up after a sign-up, beside `saveUserAuthentication`, which runs at every sign-in.
 * A sign-up with a provider may find an account that was there before; then `isNew` is false.
 */
export const handleAfterAuth =
  (user: User, isLogin: boolean, name = '', isNew = true): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      if (isOneSignalEnabled()) {
        pushService.login(user.uid);
        writeOneSignalAppIdTag();
      }
      const {isScheduledNotificationsEnabled} = getState().reminder;
      const isMarketingEmailOn = selectIsMarketingEmailOn(getState());
      const {nativeLanguage} = selectLanguageState(getState());

      const signUp = {uid: user.uid, name, isMarketingEmailOn};
      if (isNew) dispatch(keepSignUp(signUp));
      dispatch(logAuthEvent(user, isLogin, name));
      if (isNew) resendAcquisitionSourceTag();
      if (!isLogin) dispatch(startFresh(user.uid));
      if (isNew) dispatch(askForConfirmation(user, name));
      void dispatch(setRestrictedContents(user.uid));

      if (!(await dispatch(completeProfile(user, name)))) {
        leaveSignUpToNext(signUp);
        return;
      }
      if (isNew && isMarketingEmailOn) {
        const needsConfirmation = nativeLanguage === 'de';
        dispatch(uiActions.setMarketingEmailToast({address: user.email ?? '', needsConfirmation}));
      }
      if (isNew) {
        await dispatch(updateUserSettings());
        dispatch(updateMarketingEmail(isMarketingEmailOn, 'signup'));
        dispatch(signUpKept(null));
      } else {
        void dispatch(applyLoginMarketingConsent(user, isMarketingEmailOn));
      }
      // Chosen on the way here, so it goes to an old account, too.
      if (isScheduledNotificationsEnabled) dispatch(toggleScheduledNotificationsModal(true));
    } catch (error) {
      BugTracker.notify(error);
    }
  };

const startFresh =
  (userId: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    dispatch(initializeDefaultUserProperties({syncOneSignalTags: true}));
    if (uiSelectors.selectHasRemoteConfigAnswered(state)) {
      updateRemoteConfigAnalytics(selectRemoteConfig(state), {
        ...selectLanguageState(state),
        userId,
      });
    }
    dispatch(profileProgressActions.setLastCompletedLesson(null));
    dispatch(fetchUnitCrowns({}, true));
  };

const askForConfirmation =
  (user: User, name?: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const languages = selectLanguageState(state);
    const {confirmationEmailLanguages} = selectRemoteConfig(state);
    if (!checkIsDeservedEmailConfirmation(languages.nativeLanguage, confirmationEmailLanguages)) {
      return;
    }
    const email = user.email ?? '';
    leaveAuthEmailConfirmationSent({emailDomain: emailDomain(email), ...languages});
    void dispatch(
      sendMarketingEmailConfirmation(
        email,
        languages.nativeLanguage,
        name,
        selectIsMarketingEmailOn(state),
      ),
    );
  };
