const SESSION = /accounts:lookup|securetoken/;

/**
 * At the start the sign-in library asks its service for the learner, and forgets them after any
 * answer but a confirmation, also when the service is only overloaded. It forgives a lost connection.
 */
export function forgiveOutages(): void {
  const {fetch} = globalThis;
  globalThis.fetch = async (input, init) => {
    const response = await fetch(input, init);
    const isOutage = response.status >= 500 || response.status === 429;
    if (isOutage && SESSION.test(String(input))) throw new TypeError('Failed to fetch');
    return response;
  };
}
