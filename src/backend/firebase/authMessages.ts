/** What the sign-in service says when it refuses. Screens show their own text for each of these. */
export const USER_NOT_FOUND =
  '[auth/user-not-found] There is no user record corresponding to this identifier. The user may have been deleted.';
export const WRONG_EMAIL_PASSWORD =
  '[auth/wrong-password] The password is invalid or the user does not have a password.';
export const ACCOUNT_TEMPORARILY_DISABLED =
  '[auth/too-many-requests] Access to this account has been temporarily disabled due to many failed login attempts. You can immediately restore it by resetting your password or you can try again later.';
export const EMAIL_ALREADY_IN_USE =
  '[auth/email-already-in-use] The email address is already in use by another account.';
export const ACCOUNT_EXISTS_WITH_DIFFERENT_CREDENTIAL =
  '[auth/credential-already-in-use] This credential is already associated with a different user account.';
export const WEAK_PASSWORD = '[auth/weak-password] The given password is invalid.';
export const SSL_ERROR_IN_DOWNLOAD =
  'An SSL error has occurred and a secure connection to the server cannot be made.';

const messages: Readonly<Record<string, string>> = {
  'auth/user-not-found': USER_NOT_FOUND,
  'auth/wrong-password': WRONG_EMAIL_PASSWORD,
  // The service no longer tells which of the two is wrong.
  'auth/invalid-credential': WRONG_EMAIL_PASSWORD,
  'auth/too-many-requests': ACCOUNT_TEMPORARILY_DISABLED,
  'auth/email-already-in-use': EMAIL_ALREADY_IN_USE,
  'auth/credential-already-in-use': ACCOUNT_EXISTS_WITH_DIFFERENT_CREDENTIAL,
  'auth/account-exists-with-different-credential': ACCOUNT_EXISTS_WITH_DIFFERENT_CREDENTIAL,
  'auth/weak-password': WEAK_PASSWORD,
  'auth/network-request-failed': SSL_ERROR_IN_DOWNLOAD,
  'auth/timeout': SSL_ERROR_IN_DOWNLOAD,
  // Of the function that deletes an account.
  unavailable: SSL_ERROR_IN_DOWNLOAD,
  'deadline-exceeded': SSL_ERROR_IN_DOWNLOAD,
  'auth/invalid-email': 'The email address is badly formatted.',
  'auth/user-disabled': 'The user account has been disabled by an administrator.',
};

/** The browser's library words its errors for developers; they get the texts by which screens know them. */
export async function withKnownMessage<Result>(request: Promise<Result>): Promise<Result> {
  try {
    return await request;
  } catch (error) {
    if (error instanceof Error && 'code' in error) {
      error.message = messages[String(error.code)] ?? error.message;
    }
    throw error;
  }
}
