/** When the app's code began to run: `metro.config.js` has this run before anything else. */
export const startedAt = performance.now();
