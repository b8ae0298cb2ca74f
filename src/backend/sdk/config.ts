import type {KeptRecords} from '@/platform/storage/keptRecords';
import type {StorageAdapter} from '@/platform/storage/storageAdapter';
import {type Environment, SERVICE_PLACEHOLDER} from './endpoints';
import type {NetworkDetector} from './network';
import type {QueueCallbacks, QueuedOperation} from './offlineQueue';

export type OfflineSettings = QueueCallbacks & {
  enabled: boolean;
  /** Whose writes wait here. Those of others on this device stay until they are back. */
  uid?: string;
  maxQueueSize?: number;
  maxRetries?: number;
  networkDetector: NetworkDetector;
  /** Keeps the queue as one text. */
  storageAdapter?: StorageAdapter;
  /** Keeps each write on its own instead, for several browser tabs that share a queue. */
  records?: KeptRecords<QueuedOperation>;
};

export type SdkConfig = {
  environment: Environment;
  /** The learner's current ID token, asked for at every request. */
  getAuthToken: () => Promise<string>;
  /** Replaces the environment's address of all services, with "{{service-name}}" for the name. */
  customEndpoint?: string;
  /** Full addresses of single services. */
  serviceEndpoints?: {[serviceName: string]: {endpoint?: string} | undefined};
  appVersion?: string;
  platform?: string;
  /** Without it a write that can't be sent fails towards its caller. */
  offline?: OfflineSettings;
};

export function validateConfig({environment, getAuthToken, customEndpoint}: SdkConfig) {
  if (environment !== 'test' && environment !== 'production') {
    throw new Error('Environment must be either "test" or "production"');
  }
  if (typeof getAuthToken !== 'function') {
    throw new Error('getAuthToken must be a function that returns a Promise<string>');
  }
  if (customEndpoint && !customEndpoint.includes(SERVICE_PLACEHOLDER)) {
    throw new Error(`Custom endpoint must include ${SERVICE_PLACEHOLDER} placeholder`);
  }
}
