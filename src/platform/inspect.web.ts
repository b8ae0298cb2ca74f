/** What can be looked at and changed from the page's console; ARCHITECTURE.md lists it. */
declare global {
  interface Window {
    vantuDevice: Record<string, unknown>;
  }
}

/** Adds something to `window.vantuDevice`. */
export function inspect(parts: Record<string, unknown>): void {
  window.vantuDevice ??= {};
  Object.defineProperties(window.vantuDevice, Object.getOwnPropertyDescriptors(parts));
}
