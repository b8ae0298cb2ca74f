import {useEffect} from 'react';
import {DeviceInfoSingleton} from '@/backend/deviceInfoSingleton';
import {purgeStaleCacheFiles} from '@/content/files/storageFiles';
import {logFirebaseInstallationIdForQA} from './logFirebaseInstallationIdForQA';
import {endAppStart, traceNavigation} from './performanceTrace';

/** What the app begins with, without waiting for any of it. */
export function useAppStartup(): void {
  useEffect(() => {
    endAppStart();
    void DeviceInfoSingleton.getInstance().initializeDeviceInfo();
    void purgeStaleCacheFiles();
    void logFirebaseInstallationIdForQA();
    return traceNavigation();
  }, []);
}
