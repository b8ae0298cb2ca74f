import {fetchWithTimeout} from '@/lib/fetchWithTimeout';
import {type SdkConfig, validateConfig} from './config';
import {getBaseUrl, SERVICE_PLACEHOLDER} from './endpoints';
import {createErrorFromResponse, handleHttpError, NetworkError} from './errors';
import {NetworkDetectionManager} from './network';
import {OfflineOperations} from './offlineOperations';
import {OfflineQueue} from './offlineQueue';
import {QUEUE_KEY} from './queueOwner';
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
import {WebsocketService} from './websocket';
import type {ErrorBody, ServiceResponse} from './wire';

/** In a tunnel a connection dies without a word, and a request on it would wait for ever. */
const ANSWER_TIMEOUT_MS = 15_000;

/** The app's own backend: one member per service, a queue for writes made offline, a push channel. */
export class VantuDatabaseSDK {
  private static instance: VantuDatabaseSDK | null = null;

  private readonly getAuthToken: SdkConfig['getAuthToken'];
  private readonly baseUrl: string;
  private readonly serviceEndpoints: NonNullable<SdkConfig['serviceEndpoints']>;
  private readonly appVersion?: string;
  private readonly platform?: string;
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

  private constructor(config: SdkConfig) {
    this.getAuthToken = config.getAuthToken;
    this.baseUrl = config.customEndpoint || getBaseUrl(config.environment);
    this.serviceEndpoints = config.serviceEndpoints ?? {};
    this.appVersion = config.appVersion;
    this.platform = config.platform;
    if (config.offline?.enabled) {
      this.networkManager = new NetworkDetectionManager(config.offline.networkDetector);
      this.initializeOfflineMode(config, this.networkManager);
    }

    const operations = this.getInternalOperations();
    this.curriculum = new CurriculumService(operations, this.networkManager);
    this.favorites = new FavoritesService(operations, this.networkManager);
    this.profile = new ProfileService(operations, this.networkManager);
    this.progress = new ProgressService(operations, this.networkManager);
    this.settings = new SettingsService(operations, this.networkManager);
    this.streak = new StreakService(operations, this.networkManager);
    this.websocket = new WebsocketService(operations, {
      networkDetector: config.offline?.networkDetector,
    });
    this.offline = new OfflineOperations(this.offlineQueue);
  }

  private initializeOfflineMode({offline}: SdkConfig, networkManager: NetworkDetectionManager) {
    if (!offline?.enabled) return;
    this.offlineQueue = new OfflineQueue({
      maxQueueSize: offline.maxQueueSize ?? 100,
      maxRetries: offline.maxRetries ?? 3,
      networkManager,
      storageAdapter: offline.storageAdapter,
      storageKey: QUEUE_KEY,
      onPermanentFailure: offline.onPermanentFailure,
      onNonRetryableFailure: offline.onNonRetryableFailure,
      onAutoSyncFailure: offline.onAutoSyncFailure,
      onOperationQueued: offline.onOperationQueued,
    });
    this.offlineQueue.setExecutor(
      async (service, method, params) =>
        (await this.makeInternalRequest(service, method, params)).data,
    );
  }

  private getInternalOperations(): InternalOperations {
    return {
      getAuthToken: () => this.getAuthTokenWithRetry(),
      getServiceUrl: serviceName => this.getServiceUrl(serviceName),
      isOfflineModeEnabled: () => this.offlineQueue !== undefined,
      makeRequest: (...request) => this.makeInternalRequest(...request),
      queueOperation: (...operation) => this.queueOperation(...operation),
      sendKept: (service, method, params, send) =>
        this.offlineQueue?.sendKept(service, method, params, send) ?? send(),
    };
  }

  private getAuthTokenWithRetry(): Promise<string> {
    return retryWithExponentialBackoff(async () => {
      const token: unknown = await this.getAuthToken();
      if (typeof token !== 'string' || !token.trim()) throw new Error('Invalid token received');
      return token;
    }, 'getting auth token');
  }

  private fetchWithRetry(url: string, request: RequestInit) {
    // The body counts towards the time limit: a connection can also die after the headers.
    const read = async (response: Response) => ({response, text: await response.text()});
    return retryWithExponentialBackoff(
      () => fetchWithTimeout(url, {...request, timeout: ANSWER_TIMEOUT_MS}, read),
      'making fetch request',
    );
  }

  private getServiceUrl(serviceName: string): string {
    const override = this.serviceEndpoints[serviceName]?.endpoint;
    if (!override) return this.baseUrl.replace(SERVICE_PLACEHOLDER, serviceName);
    console.log(`${serviceName} is reached at ${override}`);
    return override;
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
    const headers: Record<string, string> = {
      Authorization: `Bearer ${token}`,
      'X-Trace-ID': traceId,
    };
    if (this.appVersion) headers['x-app-version'] = this.appVersion;
    if (this.platform) headers['x-platform'] = this.platform;
    if (httpMethod === 'GET') return {method: httpMethod, headers};
    headers['Content-Type'] = 'application/json';
    return {method: httpMethod, headers, body: JSON.stringify(params ?? undefined)};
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
      const {response, text} = await this.fetchWithRetry(
        this.buildRequestUrl(serviceName, version, method, queryParams),
        this.buildFetchOptions(httpMethod, token, generateTraceId(), params),
      );
      if (response.ok) {
        const reply: ServiceResponse<T> | null = JSON.parse(text);
        if (reply?.success === true) return reply;
        throw createErrorFromResponse(reply);
      }
      throw handleHttpError(response.status, response.statusText, parseErrorBody(text));
    } catch (error) {
      console.warn(`Error making request to ${serviceName}/${method}:`, error);
      if (isTransportFailure(error)) {
        const message = error instanceof Error ? error.message : 'Unknown network error';
        throw new NetworkError(`Network error: ${message}`, error);
      }
      throw error;
    }
  }

  private async queueOperation(serviceName: string, method: string, params: unknown) {
    if (!this.offlineQueue) throw new Error('Offline mode is not enabled');
    return this.offlineQueue.add(serviceName, method, params);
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
  const cause = (error as {cause?: {code?: unknown}} | null)?.cause;
  return cause?.code === 'ENOTFOUND';
}
