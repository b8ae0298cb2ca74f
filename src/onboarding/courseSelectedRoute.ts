import {SIGN_UP} from '@/account/constants';

/** Where a new learner goes on once the course is known. The onboarding survey will stand before the sign-up. */
export function courseSelectedRoute() {
  return {screen: 'auth', params: {mode: SIGN_UP}} as const;
}
