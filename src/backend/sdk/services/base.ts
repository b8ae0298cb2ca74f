import {NetworkError} from '../errors';
import type {NetworkDetectionManager} from '../network';
import type {InternalOperations, QueryParams} from '../request';
import type {ServiceName} from '../wire';

const CONNECTION_CODES = ['ENOTFOUND', 'ECONNREFUSED', 'ETIMEDOUT', 'ECONNRESET'];
const NETWORK_WORDS = /\b(network|fetch|connection|timeout|offline)\b/i;

/** What a write gives that was queued instead of sent. */
export type Queued = Record<string, never>;

/**
 * Reads go out directly and fail towards their caller. Writes go through
 * `executeWithOfflineSupport`, which keeps them for later while there is no network.
 */
export abstract class BaseService {
  protected abstract readonly serviceName: ServiceName;

  constructor(
    protected readonly internalOps: InternalOperations,
    private readonly networkManager?: NetworkDetectionManager,
  ) {}

  protected async read<T>(
    method: string,
    params: unknown = {},
    version = 'v1',
  ): Promise<T | undefined> {
    const {data} = await this.internalOps.makeRequest<T>(this.serviceName, method, params, version);
    return data;
  }

  /** A read whose parameters stand in the address. */
  protected async get<T>(
    method: string,
    queryParams?: QueryParams,
    version = 'v1',
  ): Promise<T | undefined> {
    const {data} = await this.internalOps.makeRequest<T>(
      this.serviceName,
      method,
      undefined,
      version,
      {method: 'GET', queryParams},
    );
    return data;
  }

  /** A queued write is sent later to version "v1", whatever version is asked for here. */
  protected async write(method: string, params: unknown, version = 'v1'): Promise<void> {
    await this.executeWithOfflineSupport(method, params, () =>
      this.internalOps.makeRequest(this.serviceName, method, params, version),
    );
  }

  protected executeWithOfflineSupport<T>(
    method: string,
    params: unknown,
    send: () => Promise<T>,
  ): Promise<T | Queued> {
    return this.executeOperation(method, params, send);
  }

  private async executeOperation<T>(
    method: string,
    params: unknown,
    send: () => Promise<T>,
  ): Promise<T | Queued> {
    const canQueue = this.internalOps.isOfflineModeEnabled();
    if (canQueue && !this.isOnline()) return this.queue(method, params, 'offline');
    try {
      return await this.internalOps.sendKept(this.serviceName, method, params, send);
    } catch (error) {
      if (!canQueue || !this.isNetworkError(error)) throw error;
      return this.queue(method, params, 'network error');
    }
  }

  private async queue(method: string, params: unknown, reason: string): Promise<Queued> {
    await this.internalOps.queueOperation(this.serviceName, method, params);
    console.log(`Operation queued (${reason}): ${this.serviceName}.${method}`);
    return {};
  }

  private isOnline(): boolean {
    return this.networkManager?.isOnline ?? true;
  }

  private isNetworkError(error: unknown): boolean {
    if (error instanceof NetworkError || error instanceof TypeError) return true;
    const {cause, message} = (error ?? {}) as {cause?: {code?: unknown}; message?: unknown};
    return (
      CONNECTION_CODES.includes(String(cause?.code)) || NETWORK_WORDS.test(String(message ?? ''))
    );
  }
}
