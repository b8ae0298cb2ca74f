/** The same without the animation library: the first page has none. */
export const useReducedMotion = (): boolean =>
  matchMedia('(prefers-reduced-motion: reduce)').matches;
