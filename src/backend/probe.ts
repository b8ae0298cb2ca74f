import {localCloudOrigin, localCloudUrl} from '@/platform/localCloud';
import {isAnswering} from '@/platform/network/networkMonitor';
import {currentEnvironment, getBaseUrl, SERVICE_PLACEHOLDER} from './sdk/endpoints';
import {SERVICE_NAMES} from './sdk/wire';

/** What has to answer for the internet to count as reachable: the app's own backend. */
export function probeUrl(): string {
  const services = getBaseUrl(currentEnvironment());
  return services === localCloudUrl(SERVICE_PLACEHOLDER)
    ? `${localCloudOrigin()}/health`
    : services.replace(SERVICE_PLACEHOLDER, SERVICE_NAMES.PROFILE);
}

/** Asks it alone. The internet may be there while the backend is out of reach, as in China. */
export const isBackendAnswering = (): Promise<boolean> => isAnswering(probeUrl());
