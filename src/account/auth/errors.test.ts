import {withKnownMessage} from '@/backend/firebase/authMessages';
import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import {SOMETHING_WENT_WRONG_OBTAINING_TOKEN} from '../constants';
import {getErrorLabels, isBenignAuthError} from './errors';

test.each([
  ['auth/invalid-credential', 'This email or password is incorrect. Please try again!'],
  ['auth/wrong-password', 'This email or password is incorrect. Please try again!'],
  ['auth/user-not-found', 'No user exists with this email. Please register a new account'],
  ['auth/email-already-in-use', 'This email address is already in use'],
  ['auth/weak-password', 'Password must have at least 6 characters'],
  ['auth/too-many-requests', DEFAULT_LABELS.email_error_accountTemporarilyDisabled],
  ['auth/network-request-failed', DEFAULT_LABELS.download_fail_template],
  [
    'auth/account-exists-with-different-credential',
    'User already exists with a different sign-in method.',
  ],
  ['auth/operation-not-allowed', 'Firebase: Error (auth/operation-not-allowed).'],
])('a refusal with %s is explained to the learner', async (code, shown) => {
  const error = Object.assign(new Error(`Firebase: Error (${code}).`), {code});
  await expect(withKnownMessage(Promise.reject(error))).rejects.toBe(error);
  expect(getErrorLabels(error.message, DEFAULT_LABELS)).toBe(shown);
});

test('a cancelled sign-in shows nothing, a missing token its own words', () => {
  expect(getErrorLabels('User cancelled the login process', DEFAULT_LABELS)).toBe('');
  const message = SOMETHING_WENT_WRONG_OBTAINING_TOKEN;
  expect(getErrorLabels(message, DEFAULT_LABELS)).toBe(message);
});

test.each([
  [{code: 1001}, true],
  [{code: '1000'}, true],
  [{code: 'auth/weak-password'}, false],
  [{message: '1000'}, false],
  ['1000', false],
  [null, false],
])('%j counts as cancelled with Apple: %s', (error, isBenign) => {
  expect(isBenignAuthError(error)).toBe(isBenign);
});
