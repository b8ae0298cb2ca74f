import {useEffect, useState} from 'react';
import {persister} from './persister';

/** Whether the stored state is in place. Nothing that reads the store may render before. */
export function useIsRehydrated(): boolean {
  const [isRehydrated, setIsRehydrated] = useState(persister.isRehydrated);
  // With `useSyncExternalStore` the first screen would wait for the effects of everything on it.
  useEffect(() => {
    const update = () => setIsRehydrated(persister.isRehydrated());
    update();
    return persister.subscribe(update);
  }, []);
  return isRehydrated;
}
