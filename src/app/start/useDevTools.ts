import {useLayoutEffect} from 'react';
import type {ConsoleHandle} from '@/backend/consoleHandle';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {databaseSdkStorage} from '@/backend/sdk/lifecycle';
import type {navigationRef as appNavigationRef} from '@/navigation/navigationRef';
import {queryClient} from '@/store/queryClient';
import {rootStorage} from '@/store/rootStorage';
import {store} from '@/store/store';

const stores = {
  store,
  queries: queryClient,
  /** What the device keeps of the store: `await vantu.root.load()`. */
  root: rootStorage,
  databaseSdk: databaseSdkStorage,
};
export type AppConsoleHandle = ConsoleHandle &
  typeof stores & {navigation: typeof appNavigationRef};

/**
 * Puts beside the backend what else developers look at: `vantu.store.getState()`,
 * `vantu.navigation.navigate('home')`. Before the first screen is drawn, for browser tests wait for it.
 */
export function useDevTools({navigationRef}: {navigationRef: typeof appNavigationRef}): void {
  useLayoutEffect(() => {
    if (isAppInTestingStage()) Object.assign(vantu, {...stores, navigation: navigationRef});
  }, [navigationRef]);
}
