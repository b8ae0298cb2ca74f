/** As the sign-in service names them. */
export const PROVIDER_FACEBOOK = 'facebook.com';
export const PROVIDER_GOOGLE = 'google.com';
export const PROVIDER_APPLE = 'apple.com';
/** Both code and message of the error. */
export const FACEBOOK_USER_CANCELLED_LOGIN_PROCESS = 'User cancelled the login process';
export const SOMETHING_WENT_WRONG_OBTAINING_TOKEN = 'Something went wrong obtaining access token';
