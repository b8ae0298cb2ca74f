import {fetchWithTimeout} from '@/lib/fetchWithTimeout';
import {type SdkConfig, validateConfig} from './config';
import {getBaseUrl, SERVICE_PLACEHOLDER} from './endpoints';
import {createErrorFromResponse, handleHttpError, NetworkError} from './errors';
import {NetworkDetectionManager} from './network';
import {OfflineOperations} from './offlineOperations';
import {OfflineQueue} from './offlineQueue';
import {
  buildQuery,
  generateTraceId,
  type InternalOperations,
  type QueryParams,
  type RequestOptions,
  retryWithExponentialBackoff,
} from './request';
import {CurriculumService} from './services/curriculum';
import {FavoritesService} from './services/favorites';
import {ProfileService} from './services/profile';
import {ProgressService} from './services/progress';
import {SettingsService} from './services/settings';
import {StreakService} from './services/streak';
import type {WriteMeaning} from './waitingWrites';
import {WebsocketService} from './websocket';
import type {ErrorBody, ServiceResponse} from './wire';

export const QUEUE_KEY = 'vantu-db-sdk-offline-queue';

/** In a tunnel a connection dies without a word, and a request on it would wait for ever. */
const ANSWER_TIMEOUT_MS = 15_000;

/** The app's own backend: one member per service, a queue for writes made offline, a push channel. */
export class VantuDatabaseSDK {
  private static instance: VantuDatabaseSDK | null = null;

  private readonly networkManager?: NetworkDetectionManager;
  private offlineQueue?: OfflineQueue;

  readonly curriculum: CurriculumService;
  readonly favorites: FavoritesService;
  readonly profile: ProfileService;
  readonly progress: ProgressService;
  readonly settings: SettingsService;
  readonly streak: StreakService;
  readonly websocket: WebsocketService;
  readonly offline: OfflineOperations;

  /** There is one client at a time; a second call returns it and ignores the configuration. */
  static initialize(config: SdkConfig): VantuDatabaseSDK {
    if (VantuDatabaseSDK.instance) {
      console.warn('VantuDatabaseSDK is already initialized. Returning existing instance.');
      return VantuDatabaseSDK.instance;
    }
    validateConfig(config);
    VantuDatabaseSDK.instance = new VantuDatabaseSDK(config);
    return VantuDatabaseSDK.instance;
  }

  /** Disconnect the push channel first. */
  static destroyInstance() {
    VantuDatabaseSDK.instance?.offlineQueue?.destroy();
    VantuDatabaseSDK.instance?.networkManager?.destroy();
    VantuDatabaseSDK.instance = null;
  }

  /** The app calls `initialize`; tests have several clients. */
  constructor(private readonly config: SdkConfig) {
    const {offline} = config;
    if (offline?.enabled) {
      this.networkManager = new NetworkDetectionManager(offline.networkDetector);
      this.initializeOfflineMode(config, this.networkManager);
    }
    const operations = this.getInternalOperations();
    this.curriculum = new CurriculumService(operations, this.networkManager);
    this.favorites = new FavoritesService(operations, this.networkManager);
    this.profile = new ProfileService(operations, this.networkManager);
    this.progress = new ProgressService(operations, this.networkManager);
    this.settings = new SettingsService(operations, this.networkManager);
    this.streak = new StreakService(operations, this.networkManager);
    this.websocket = new WebsocketService(operations, {networkDetector: offline?.networkDetector});
    this.offline = new OfflineOperations(this.offlineQueue);
  }

  private initializeOfflineMode({offline}: SdkConfig, networkManager: NetworkDetectionManager) {
    if (!offline?.enabled) return;
    this.offlineQueue = new OfflineQueue({...offline, networkManager, storageKey: QUEUE_KEY});
    this.offlineQueue.setExecutor((service, method, params) =>
      this.makeInternalRequest(service, method, params),
    );
  }

  private getInternalOperations(): InternalOperations {
    return {
      getAuthToken: () => this.getAuthTokenWithRetry(),
      getServiceUrl: serviceName => this.getServiceUrl(serviceName),
      isOfflineModeEnabled: () => this.offlineQueue !== undefined,
      makeRequest: (...request) => this.makeInternalRequest(...request),
      queueOperation: (...operation) => this.queueOperation(...operation),
    };
  }

  private getAuthTokenWithRetry(): Promise<string> {
    return retryWithExponentialBackoff(async () => {
      const token: unknown = await this.config.getAuthToken();
      if (typeof token !== 'string' || !token.trim()) throw new Error('Invalid token received');
      return token;
    }, 'getting auth token');
  }

  private fetchWithRetry(url: string, request: RequestInit) {
    // The body counts towards the time limit: a connection can also die after the headers. What came
    // before it broke off is all that Android gives then, and no JSON.
    const read = async (response: Response) => {
      const text = await response.text();
      return {response, body: response.ok ? JSON.parse(text) : parseErrorBody(text)};
    };
    return retryWithExponentialBackoff(
      () => fetchWithTimeout(url, {...request, timeout: ANSWER_TIMEOUT_MS}, read),
      'making fetch request',
    );
  }

  private getServiceUrl(serviceName: string): string {
    const {customEndpoint, environment, serviceEndpoints} = this.config;
    const ownEndpoint = serviceEndpoints?.[serviceName]?.endpoint;
    if (ownEndpoint) {
      console.log(`${serviceName} is asked at ${ownEndpoint}`);
      return ownEndpoint;
    }
    const baseUrl = customEndpoint || getBaseUrl(environment);
    return baseUrl.replace(SERVICE_PLACEHOLDER, serviceName);
  }

  private buildRequestUrl(
    serviceName: string,
    version: string,
    method: string,
    queryParams: QueryParams = {},
  ): string {
    const url = `${this.getServiceUrl(serviceName)}/${version}/${method}`;
    return Object.keys(queryParams).length > 0 ? `${url}?${buildQuery(queryParams)}` : url;
  }

  private buildFetchOptions(
    httpMethod: string,
    token: string,
    traceId: string,
    params: unknown,
  ): RequestInit {
    const {appVersion, platform} = this.config;
    const headers = {
      Authorization: `Bearer ${token}`,
      'X-Trace-ID': traceId,
      ...(appVersion && {'x-app-version': appVersion}),
      ...(platform && {'x-platform': platform}),
    };
    if (httpMethod === 'GET') return {method: httpMethod, headers};
    return {
      method: httpMethod,
      headers: {...headers, 'Content-Type': 'application/json'},
      body: JSON.stringify(params ?? undefined),
    };
  }

  private async makeInternalRequest<T>(
    serviceName: string,
    method: string,
    params: unknown = {},
    version = 'v1',
    {method: httpMethod = 'POST', queryParams}: RequestOptions = {},
  ): Promise<ServiceResponse<T>> {
    try {
      const token = await this.getAuthTokenWithRetry();
      const {response, body} = await this.fetchWithRetry(
        this.buildRequestUrl(serviceName, version, method, queryParams),
        this.buildFetchOptions(httpMethod, token, generateTraceId(), params),
      );
      if (!response.ok) {
        throw handleHttpError(response.status, response.statusText, body);
      }
      if (body?.success !== true) throw createErrorFromResponse(body);
      return body;
    } catch (error) {
      console.warn(`Error making request to ${serviceName}/${method}:`, error);
      if (!isTransportFailure(error)) throw error;
      const reason = error instanceof Error ? error.message : 'Unknown network error';
      throw new NetworkError(`Network error: ${reason}`, error);
    }
  }

  private async queueOperation<T>(
    serviceName: string,
    method: string,
    params: unknown,
    meaning: WriteMeaning,
    send: () => Promise<T>,
  ): Promise<T | null> {
    if (!this.offlineQueue) throw new Error('Offline mode is not enabled');
    return this.offlineQueue.add(serviceName, method, params, meaning, send);
  }
}

function parseErrorBody(text: string): ErrorBody | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}

function isTransportFailure(error: unknown): boolean {
  if (error instanceof TypeError && error.message === 'Network request failed') return true;
  const {cause} = (error ?? {}) as {cause?: {code?: unknown}};
  return cause?.code === 'ENOTFOUND';
}
