const device = {
  get reducedMotion() {
    return matchMedia('(prefers-reduced-motion: reduce)').matches;
  },
};

/**
 * Adds to `window.vantuDevice`, where the page's console can look at and change what stands in
 * for a phone's facilities. ARCHITECTURE.md lists it.
 */
export function inspect(parts: object): void {
  Object.defineProperties(device, Object.getOwnPropertyDescriptors(parts));
}

Object.assign(globalThis, {vantuDevice: device});
