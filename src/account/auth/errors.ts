import {
  ACCOUNT_EXISTS_WITH_DIFFERENT_CREDENTIAL,
  ACCOUNT_TEMPORARILY_DISABLED,
  EMAIL_ALREADY_IN_USE,
  SSL_ERROR_IN_DOWNLOAD,
  USER_NOT_FOUND,
  WEAK_PASSWORD,
  WRONG_EMAIL_PASSWORD,
} from '@/backend/firebase/authMessages';
import {FACEBOOK_USER_CANCELLED_LOGIN_PROCESS} from '../constants';

/** Written by the screen itself when a password reset lacks its address. */
export const EMAIL_REQUIRED = 'auth/email-required';

const FACEBOOK_LOGIN_CANCEL = FACEBOOK_USER_CANCELLED_LOGIN_PROCESS;
const GOOGLE_LOGIN_CANCEL =
  'RNGoogleSignInError: The user canceled the sign in request., Error Domain=com.google.GIDSignIn Code=-5 "The user canceled the sign-in flow." UserInfo={NSLocalizedDescription=The user canceled the sign-in flow.}';
const APPLE_LOGIN_CANCEL = '1000';
const APPLE_LOGIN_CANCEL_1001 =
  'The operation couldn’t be completed. (com.apple.AuthenticationServices.AuthorizationError error 1001.)';

const labelKeys = new Map([
  [USER_NOT_FOUND, 'email_error_userNotFound'],
  [WRONG_EMAIL_PASSWORD, 'email_error_wrongPassword'],
  [ACCOUNT_TEMPORARILY_DISABLED, 'email_error_accountTemporarilyDisabled'],
  [EMAIL_ALREADY_IN_USE, 'email_error_alreadyUsed'],
  [ACCOUNT_EXISTS_WITH_DIFFERENT_CREDENTIAL, 'email_error_user_exists'],
  [WEAK_PASSWORD, 'email_error_longerPassword'],
  [SSL_ERROR_IN_DOWNLOAD, 'download_fail_template'],
  [EMAIL_REQUIRED, 'email_required'],
]);

const cancellations = new Set([
  FACEBOOK_LOGIN_CANCEL,
  GOOGLE_LOGIN_CANCEL,
  APPLE_LOGIN_CANCEL,
  APPLE_LOGIN_CANCEL_1001,
]);

/** The interface texts have none for this one. */
const fallbackTexts: Readonly<Record<string, string>> = {
  email_error_user_exists: 'User already exists with a different sign-in method.',
};

/** What the learner reads for an error's message: nothing when they cancelled, the message itself when it is unknown. */
export function getErrorLabels(
  message: string,
  labels: Readonly<Record<string, string | undefined>>,
): string | undefined {
  const key = labelKeys.get(message);
  if (key) return labels[key] ?? fallbackTexts[key];
  return cancellations.has(message) ? '' : message;
}

export type AuthError = {code?: unknown; message?: unknown; name?: unknown};

/** Apple's kit reports a cancelled sign-in as an error with one of these codes. */
export function isBenignAuthError(error: AuthError | string | null | undefined): boolean {
  if (!error || typeof error === 'string') return false;
  return ['1000', '1001'].includes(String(error.code));
}

/** For the breadcrumbs of a failure. */
export function describeFailure(error: unknown): {errorCode?: string; errorMessage?: string} {
  const {code, message}: AuthError = typeof error === 'object' && error !== null ? error : {};
  return {
    errorCode: code == null ? undefined : String(code),
    errorMessage: message == null ? undefined : String(message),
  };
}
