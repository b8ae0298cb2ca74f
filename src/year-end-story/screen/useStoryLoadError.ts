import {useEffect, useState} from 'react';

export const WORDS_LOAD_TIMEOUT_MS = 15_000;

export type StoryLoadError = 'offline' | 'failed';
type Loading = {isError: boolean; isLoading: boolean; isOffline: boolean};

/** Why the figures do not come: a failure, or a wait that is too long. */
export function useStoryLoadError({isError, isLoading, isOffline}: Loading) {
  const [error, setError] = useState<StoryLoadError>();
  const [isTimedOut, setIsTimedOut] = useState(false);
  const [attempt, setAttempt] = useState(0);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each attempt has a wait of its own
  useEffect(() => {
    if (!isLoading) return;
    const timer = setTimeout(() => setIsTimedOut(true), WORDS_LOAD_TIMEOUT_MS);
    return () => clearTimeout(timer);
  }, [isLoading, attempt]);

  const isFailing = isError || (isLoading && isTimedOut);
  const reason = isOffline ? 'offline' : 'failed';
  // While a new attempt is loading, the sheet of the last failure stays as it was.
  const shown = isFailing ? reason : isLoading ? error : undefined;
  if (shown !== error) setError(shown);

  return {
    error: shown,
    retry() {
      setError(undefined);
      setIsTimedOut(false);
      setAttempt(count => count + 1);
    },
  };
}
