import {BugTracker} from '@/backend/errors/bugTracker';
import type {AppThunk} from '@/store/rootReducer';
import {selectLanguageState} from '@/store/slices/auth';
import {clearError, uiActions} from '@/store/slices/ui';
import {leaveAuthFailed} from './breadcrumbs';
import {type AuthError, isBenignAuthError} from './errors';

/** Where every failure of the account ends: the auth screen shows the error slot's message. */
export const handleAuthSignInError =
  (error: unknown): AppThunk =>
  (dispatch, getState) => {
    dispatch(uiActions.closeSpinner());
    const {code, message, name}: AuthError =
      typeof error === 'object' && error !== null ? error : {};
    if (isBenignAuthError({code})) {
      dispatch(clearError());
      return;
    }
    const errorName = typeof name === 'string' ? name : 'UnknownError';
    const errorMessage = String(message || 'Unknown error occurred');
    leaveAuthFailed({
      errorCode: String(code || 'unknown'),
      errorMessage,
      errorName,
      ...selectLanguageState(getState()),
    });
    dispatch(uiActions.setTriggerError({code: errorName, message: errorMessage}));
    BugTracker.notify(error);
  };
