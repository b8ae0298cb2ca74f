/** As the sign-in service names them. */
export const PROVIDER_FACEBOOK = 'facebook.com';
export const PROVIDER_GOOGLE = 'google.com';
export const PROVIDER_APPLE = 'apple.com';
/** Both code and message of the error. */
export const FACEBOOK_USER_CANCELLED_LOGIN_PROCESS = 'User cancelled the login process';
export const SOMETHING_WENT_WRONG_OBTAINING_TOKEN = 'Something went wrong obtaining access token';

/** What learners can be outstanding in. */
export const ACHIEVER = {
  CHAMPION: 'champion',
  DILIGENT: 'diligent',
  OVER_ACHIEVE: 'overAchieve',
  SPENDER: 'spender',
  WEALTHY: 'wealthy',
} as const;
export const ACHIEVER_LEVEL = {DEFAULT: 0, ONE: 1, TWO: 2, THREE: 3} as const;
/** The count from which each level is reached. */
export const WEALTHY_ACHIEVER_LEVEL = [0, 20, 100, 500] as const;
export const OVER_ACHIEVER_LEVEL = [0, 500, 5000, 10_000] as const;
export const SPENDER_ACHIEVER_LEVEL = [0, 10, 20, 50] as const;
export const DILIGENT_MASTER_ACHIEVER_LEVEL = [0, 1, 2, 3] as const;
