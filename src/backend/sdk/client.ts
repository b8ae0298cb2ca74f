import {fetchWithTimeout} from '@/lib/fetchWithTimeout';
import type {KeptRecords} from '@/platform/storage/keptRecords';
import type {NetworkDetector} from '../connectivity';
import {SERVICE_PLACEHOLDER} from './endpoints';
import {createErrorFromResponse, handleHttpError} from './errors';
import {OfflineQueue, type QueueCallbacks, type QueuedOperation} from './offlineQueue';
import {
  buildQuery,
  generateTraceId,
  type InternalOperations,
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

export type SdkConfig = QueueCallbacks & {
  /** The address of every service, with "{{service-name}}" in place of its name. */
  baseUrl: string;
  /** The learner whose client it is. */
  uid: string;
  appVersion: string;
  platform: string;
  /** The learner's current ID token, asked for at every request. */
  getAuthToken: () => Promise<string>;
  networkDetector: NetworkDetector;
  /** Holds the writes of all learners of this device. */
  storage: KeptRecords<QueuedOperation>;
};

/** The app's own backend: one member per service, a queue for writes made offline, a push channel. */
export class VantuDatabaseSDK {
  readonly curriculum: CurriculumService;
  readonly favorites: FavoritesService;
  readonly profile: ProfileService;
  readonly progress: ProgressService;
  readonly settings: SettingsService;
  readonly streak: StreakService;
  readonly websocket: WebsocketService;
  readonly offline: OfflineQueue;

  constructor(private readonly config: SdkConfig) {
    this.offline = new OfflineQueue(
      (service, method, params) => this.makeRequest(service, method, {params}),
      config,
    );
    const operations: InternalOperations = {
      getAuthToken: () => this.getAuthToken(),
      getServiceUrl: serviceName => this.getServiceUrl(serviceName),
      makeRequest: (...request) => this.makeRequest(...request),
      write: (...operation) => this.offline.write(...operation),
    };
    this.curriculum = new CurriculumService(operations);
    this.favorites = new FavoritesService(operations);
    this.profile = new ProfileService(operations);
    this.progress = new ProgressService(operations);
    this.settings = new SettingsService(operations);
    this.streak = new StreakService(operations);
    this.websocket = new WebsocketService(operations, config.networkDetector);
  }

  destroy() {
    this.websocket.disconnect();
    this.offline.destroy();
  }

  private getAuthToken(): Promise<string> {
    return retryWithExponentialBackoff(async () => {
      const token: unknown = await this.config.getAuthToken();
      if (typeof token !== 'string' || !token.trim()) throw new Error('Invalid token received');
      return token;
    }, 'getting auth token');
  }

  private getServiceUrl(serviceName: string): string {
    return this.config.baseUrl.replace(SERVICE_PLACEHOLDER, serviceName);
  }

  private fetchWithRetry(url: string, request: RequestInit) {
    // The body counts towards the time limit: a connection can also die after the headers.
    const read = async (response: Response) => ({response, text: await response.text()});
    return retryWithExponentialBackoff(
      () => fetchWithTimeout(url, {...request, timeout: ANSWER_TIMEOUT_MS}, read),
      'making fetch request',
    );
  }

  private async makeRequest<T>(
    serviceName: string,
    method: string,
    {httpMethod = 'POST', params, queryParams, version = 'v1'}: RequestOptions = {},
  ): Promise<ServiceResponse<T>> {
    try {
      const token = await this.getAuthToken();
      const query = queryParams ? `?${buildQuery(queryParams)}` : '';
      const {response, text} = await this.fetchWithRetry(
        `${this.getServiceUrl(serviceName)}/${version}/${method}${query}`,
        {
          method: httpMethod,
          headers: {
            Authorization: `Bearer ${token}`,
            'X-Trace-ID': generateTraceId(),
            'x-app-version': this.config.appVersion,
            'x-platform': this.config.platform,
            ...(httpMethod !== 'GET' && {'Content-Type': 'application/json'}),
          },
          ...(httpMethod !== 'GET' && {body: JSON.stringify(params)}),
        },
      );
      if (!response.ok) {
        throw handleHttpError(response.status, response.statusText, parseErrorBody(text));
      }
      const reply: ServiceResponse<T> | null = JSON.parse(text);
      if (reply?.success !== true) throw createErrorFromResponse(reply);
      return reply;
    } catch (error) {
      console.warn(`Error making request to ${serviceName}/${method}:`, error);
      throw error;
    }
  }
}

function parseErrorBody(text: string): ErrorBody | null {
  try {
    return JSON.parse(text);
  } catch {
    return null;
  }
}
