import {type BreadcrumbType, leaveBreadcrumb} from '@/backend/errors/breadcrumbs';

type Languages = {nativeLanguage?: string; targetLanguage?: string};

/** All that a breadcrumb of the account may tell; a password shows only its length. */
type Details = {
  emailDomain?: string;
  errorCode?: string;
  errorMessage?: string;
  errorName?: string;
  hasClickID?: boolean;
  hasDisplayName?: boolean;
  hasName?: boolean;
  hasPhotoURL?: boolean;
  isAnonymous?: boolean;
  isNewUser?: boolean;
  isResetUser?: boolean;
  method?: string;
  mode?: string;
  nameLength?: number;
  passwordLength?: number;
  provider?: string;
  reason?: string;
  wasAnonymous?: boolean;
};

function withLanguages(details: Languages): Record<string, unknown> {
  return {
    nativeLanguage: details.nativeLanguage ?? '',
    targetLanguage: details.targetLanguage ?? '',
  };
}

const step = (message: string, type: BreadcrumbType) => (details?: Languages) =>
  leaveBreadcrumb(`Auth: ${message}`, details ? withLanguages(details) : {}, type);

/** Only the named fields are taken over, whatever else the caller's record holds. */
const stepWith =
  <Field extends keyof Details>(
    message: string,
    type: BreadcrumbType,
    fields: readonly Field[],
    defaults: Pick<Details, Field> | Record<string, never> = {},
  ) =>
  (details: Pick<Details, Field> & Languages) => {
    const own = fields.map(field => [field, details[field] ?? (defaults as Details)[field]]);
    leaveBreadcrumb(
      `Auth: ${message}`,
      {...Object.fromEntries(own), ...withLanguages(details)},
      type,
    );
  };

export const leaveAuthFailed = stepWith(
  'failed',
  'error',
  ['errorCode', 'errorMessage', 'errorName'],
  {errorCode: 'unknown', errorMessage: 'Unknown error', errorName: 'UnknownError'},
);
export const leaveLoginInitiated = stepWith('login initiated', 'navigation', [
  'emailDomain',
  'method',
  'passwordLength',
]);
export const leaveSignUpInitiated = stepWith(
  'sign up initiated',
  'navigation',
  ['emailDomain', 'hasName', 'method', 'nameLength', 'passwordLength'],
  {nameLength: 0, passwordLength: 0},
);
export const leaveLoginSucceeded = stepWith('login succeeded', 'user', [
  'emailDomain',
  'hasClickID',
  'hasDisplayName',
  'hasPhotoURL',
  'isAnonymous',
  'isNewUser',
  'provider',
]);
export const leaveLogoutInitiated = stepWith('logout initiated', 'navigation', [
  'isResetUser',
  'provider',
  'wasAnonymous',
]);
export const leaveLogoutCompleted = step('logout completed', 'state');

export const leaveForgotPasswordRequested = stepWith('forgot password requested', 'navigation', [
  'emailDomain',
]);
export const leaveForgotPasswordSent = stepWith('forgot password email sent', 'state', [
  'emailDomain',
]);
export const leaveForgotPasswordFailed = stepWith('forgot password failed', 'error', [
  'emailDomain',
  'errorCode',
  'errorMessage',
]);

export const leaveSocialLoginCancelled = stepWith('social login cancelled', 'state', ['method']);
export const leaveSocialLoginTokenError = stepWith('social login token error', 'error', [
  'method',
  'reason',
]);
const leaveNoIdentityToken = stepWith('Apple sign-in no identity token', 'error', ['method']);
export const leaveAppleLoginNoToken = (details: Languages) =>
  leaveNoIdentityToken({...details, method: 'apple'});

export const leaveLinkAccountInitiated = stepWith('link account initiated', 'navigation', [
  'provider',
]);
export const leaveLinkAccountCancelled = stepWith('link account cancelled', 'state', ['provider']);
export const leaveLinkAccountSucceeded = stepWith('link account succeeded', 'user', ['provider']);
export const leaveLinkAccountFailed = stepWith('link account failed', 'error', [
  'errorCode',
  'errorMessage',
  'provider',
]);

export const leaveDeleteAccountInitiated = step('delete account initiated', 'navigation');
export const leaveDeleteAccountSucceeded = step('delete account succeeded', 'state');
export const leaveDeleteAccountFailed = stepWith('delete account failed', 'error', [
  'errorCode',
  'errorMessage',
]);

export const leaveAuthScreenViewed = stepWith('screen viewed', 'navigation', ['mode']);
export const leaveAuthBeforeRequest = step('before request (spinner)', 'process');
export const leaveAuthEmailConfirmationSent = stepWith('confirmation email sent', 'process', [
  'emailDomain',
]);
export const leaveAuthAnonymousLogoutTriggered = step('anonymous logout triggered', 'state');
export const leaveAuthUserSignedOut = step('user signed out (state)', 'state');
export const leaveAuthQuitSignupModalOpened = step('quit signup modal opened', 'navigation');
export const leaveAuthQuitSignupConfirmed = step('quit signup confirmed', 'navigation');
