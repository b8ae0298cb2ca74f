import {type Environment, SERVICE_PLACEHOLDER} from './endpoints';
import type {NetworkDetector} from './network';
import type {QueueCallbacks} from './offlineQueue';
import type {StorageAdapter} from './storage';

export type OfflineSettings = QueueCallbacks & {
  enabled: boolean;
  networkDetector: NetworkDetector;
  storageAdapter?: StorageAdapter;
  maxQueueSize?: number;
  maxRetries?: number;
};

export type SdkConfig = {
  environment: Environment;
  /** The learner's current ID token, asked for at every request. */
  getAuthToken: () => Promise<string>;
  /** Replaces the environment's address of all services; holds "{{service-name}}". */
  customEndpoint?: string;
  /** Full addresses of single services. */
  serviceEndpoints?: Record<string, {endpoint: string} | undefined>;
  appVersion?: string;
  platform?: string;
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
