/** Does something as soon as running animations and touches leave time for it. */
export function afterInteractions(task: () => void): () => void {
  const handle = requestIdleCallback(task, {timeout: 1_000});
  return () => cancelIdleCallback(handle);
}
