import {useSyncExternalStore} from 'react';
import {persister} from './persister';

/** Whether the stored state is in place. Nothing that reads the store may render before. */
export const useIsRehydrated = (): boolean =>
  useSyncExternalStore(persister.subscribe, persister.isRehydrated, persister.isRehydrated);
