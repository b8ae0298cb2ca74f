/** Where only Safari needs something else, and no feature tells. Tests run without a browser. */
export const isSafari = globalThis.navigator?.vendor?.startsWith('Apple') ?? false;
