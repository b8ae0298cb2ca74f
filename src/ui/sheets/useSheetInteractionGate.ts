import {useEffect, useState} from 'react';

const SETTLE_MS = 900;

/**
 * Keeps touches made while a sheet still moves from reaching its content. They pass from the sheet's
 * first report that it rests, or a second after opening at the latest.
 */
export function useSheetInteractionGate(isOpen: boolean, animationMs: number) {
  const [isInteractive, setInteractive] = useState(false);
  useEffect(() => {
    if (!isOpen) {
      setInteractive(false);
      return;
    }
    const timer = setTimeout(() => setInteractive(true), animationMs + SETTLE_MS);
    return () => clearTimeout(timer);
  }, [isOpen, animationMs]);
  return {
    pointerEvents: isInteractive ? ('auto' as const) : ('none' as const),
    onSheetChange: (index: number) => setInteractive(index >= 0),
  };
}
