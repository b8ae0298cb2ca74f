import {useEffect} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {getDeviceDetails} from '@/config/analytics/deviceDetails';
import {selectShowUpdateModalVersions} from '@/config/remote/selectors';
import {isUpdateAvailable, startUpdate} from '@/platform/app/inAppUpdate';
import {useAppStore} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {getAppVersion} from '@/store/slices/localSettings';

async function offerUpdate(state: RootState): Promise<void> {
  const urgentVersions: unknown = selectShowUpdateModalVersions(state);
  const version = getAppVersion(state);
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
  useEffect(() => {
    offerUpdate(store.getState()).catch(BugTracker.notify);
  }, [store]);
  return null;
}
