/** When the app's code began to run: `index.ts` loads this before anything else. */
export const startedAt = performance.now();
