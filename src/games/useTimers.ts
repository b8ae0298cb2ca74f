import {useEffect, useState} from 'react';

/** `later(action, ms)` gives a function that cancels the action. What is pending ends with the step. */
export function useTimers() {
  const [pending] = useState(() => new Set<ReturnType<typeof setTimeout>>());
  useEffect(
    () => () => {
      for (const timer of pending) clearTimeout(timer);
    },
    [pending],
  );
  return function later(action: () => void, ms: number): () => void {
    const timer = setTimeout(() => {
      pending.delete(timer);
      action();
    }, ms);
    pending.add(timer);
    return () => clearTimeout(timer);
  };
}
