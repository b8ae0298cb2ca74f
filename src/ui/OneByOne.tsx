import {Children, type ReactNode, useEffect, useState} from 'react';
import {whenIdle} from '@/lib/whenIdle';

/** Starts its children in their order, each in an idle moment of its own: a tap never waits for all of them. */
export function OneByOne({children}: {children: ReactNode}) {
  const [started, setStarted] = useState(0);
  const isComplete = started >= Children.count(children);
  useEffect(() => {
    if (!isComplete) return whenIdle(() => setStarted(started + 1));
  }, [started, isComplete]);
  // Those that are switched off for now keep their places.
  return Children.map(children, (child, place) => (place < started ? child : null));
}
