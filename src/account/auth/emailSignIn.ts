import {getDatabaseService} from '@/backend/firebase/facade';
import {logAuthEvent} from '@/config/analytics/logEvent';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {clearError, uiActions} from '@/store/slices/ui';
import {
  leaveAuthBeforeRequest,
  leaveForgotPasswordFailed,
  leaveForgotPasswordRequested,
  leaveForgotPasswordSent,
  leaveLoginInitiated,
  leaveSignUpInitiated,
} from './breadcrumbs';
import {emailDomain} from './emailDomain';
import {describeFailure} from './errors';
import {handleAfterAuth} from './handleAfterAuth';
import {handleAuthSignInError} from './handleAuthSignInError';
import {applyLoginMarketingConsent} from './marketingConsent';

/*
 * A sign-in that succeeds navigates nowhere and leaves the spinner on: the sign-in service reports
 * the learner to the app, and `saveUserAuthentication` goes on from there.
 */

export const handleBeforeAuth = (): AppThunk => (dispatch, getState) => {
  leaveAuthBeforeRequest(selectLanguageState(getState()));
  dispatch(clearError());
  dispatch(uiActions.openSpinner());
};

export const startEmailRegistration =
  (name = '', email: string, password: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      leaveSignUpInitiated({
        emailDomain: emailDomain(email) || 'invalid',
        hasName: !!name,
        method: 'email',
        nameLength: name.length,
        passwordLength: password.length,
        ...selectLanguageState(getState()),
      });
      dispatch(handleBeforeAuth());
      const {user} = await getDatabaseService.auth.createUser(email, password);
      void dispatch(handleAfterAuth(user, false, name));
    } catch (error) {
      dispatch(handleAuthSignInError(error));
    }
  };

export const startEmailLogin =
  (email: string, password: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    try {
      leaveLoginInitiated({
        emailDomain: emailDomain(email) || 'invalid',
        method: 'email',
        passwordLength: password.length,
        ...selectLanguageState(getState()),
      });
      dispatch(handleBeforeAuth());
      const {user} = await getDatabaseService.auth.signIn(email, password);
      dispatch(logAuthEvent(user, true, user.displayName));
      await dispatch(applyLoginMarketingConsent(user));
    } catch (error) {
      dispatch(handleAuthSignInError(error));
    }
  };

/** Rejects when the e-mail was not sent, so that nobody is told to look for it. */
export const sendForgotPasswordEmail =
  (email: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const details = {emailDomain: emailDomain(email), ...selectLanguageState(getState())};
    leaveForgotPasswordRequested(details);
    dispatch(clearError());
    try {
      await getDatabaseService.auth.sendPasswordReset(email);
      leaveForgotPasswordSent(details);
    } catch (error) {
      leaveForgotPasswordFailed({...details, ...describeFailure(error)});
      dispatch(handleAuthSignInError(error));
      throw error;
    }
  };
