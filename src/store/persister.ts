import {addLeaveListener} from '@/platform/app/appState';
import {createTreeStorage} from '@/platform/storage/treeStorage';
import {keepAzureKeys, loadAzureKeys} from './persistence/azureKeysVault';
import {migrations} from './persistence/migrations';
import {startPersister} from './persistence/startPersister';
import {transforms} from './persistence/transforms';
import {storeServices} from './services';
import {store} from './store';

function reportError(error: unknown): void {
  const report = storeServices().reportError ?? console.error;
  report(error);
}

function startServices(): void {
  keepAzureKeys(store, reportError);
  const {initializeFeatureFlags, resolvePushAskVariant} = storeServices();
  initializeFeatureFlags?.(store.getState().configs.remoteConfigs ?? {});
  if (resolvePushAskVariant) {
    store.dispatch(resolvePushAskVariant());
  }
}

export const rootStorage = createTreeStorage('root');

/** Importing this module starts it; the store itself stays usable where there is no device, as in tests. */
export const persister = startPersister(store, {
  storage: rootStorage,
  setAside: values => createTreeStorage('rootSetAside').write(values, false),
  loadSecrets: loadAzureKeys,
  migrations,
  transforms,
  // A course fills these two with megabytes, one unit at a time.
  split: {contentData: 2, scriptContent: 2},
  skip: ['ui'],
  onRehydrated: startServices,
  onError: reportError,
});

addLeaveListener(persister.flush);
