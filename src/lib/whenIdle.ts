/** Runs something once nothing more urgent is to be done, animations included; gives its cancelling. */
export function whenIdle(run: () => void): () => void {
  if (typeof requestIdleCallback === 'function') {
    const request = requestIdleCallback(run, {timeout: 1000});
    return () => cancelIdleCallback(request);
  }
  const timer = setTimeout(run, 100);
  return () => clearTimeout(timer);
}

export const untilIdle = (): Promise<void> =>
  new Promise(resolve => {
    whenIdle(resolve);
  });
