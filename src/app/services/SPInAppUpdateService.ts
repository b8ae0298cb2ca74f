import {useEffect, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {getDeviceDetails} from '@/config/analytics/deviceDetails';
import {selectShowUpdateModalVersions} from '@/config/remote/selectors';
import {isUpdateAvailable, startUpdate} from '@/platform/app/inAppUpdate';
import {useAppStore} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {getAppVersion} from '@/store/slices/localSettings';

async function offerUpdate(state: RootState, version: string): Promise<void> {
  const urgentVersions: unknown = selectShowUpdateModalVersions(state);
  if (!Array.isArray(urgentVersions) || !version) return;
  const {getIsEmulator, getModelName} = await getDeviceDetails();
  // "mainline" are the store's own test devices.
  if (getIsEmulator || getModelName === 'mainline' || isAppInTestingStage()) return;
  if (await isUpdateAvailable()) {
    await startUpdate(urgentVersions.includes(version) ? 'immediate' : 'flexible');
  }
}

/** Asks the app store once in a run whether there is a newer version. */
export function SPInAppUpdateService() {
  const store = useAppStore();
  // A new installation has none yet, and is up to date.
  const [versionAtStart] = useState(() => getAppVersion(store.getState()));
  useEffect(() => {
    offerUpdate(store.getState(), versionAtStart).catch(BugTracker.notify);
  }, [store, versionAtStart]);
  return null;
}
