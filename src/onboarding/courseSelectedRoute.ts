/** Where a new learner goes on once the course is known. The onboarding survey will stand before the sign-up. */
export function courseSelectedRoute() {
  return {screen: 'auth', params: {mode: 'signUp'}} as const;
}
