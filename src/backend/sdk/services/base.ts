import type {InternalOperations, QueryParams} from '../request';
import type {ServiceName, ServiceResponse} from '../wire';

const CONNECTION_CODES = ['ENOTFOUND', 'ECONNREFUSED', 'ETIMEDOUT', 'ECONNRESET'];
const NETWORK_WORDS = /\b(network|fetch|connection|timeout|offline)\b/i;

/**
 * Reads go out directly and fail towards their caller. Writes go through
 * `executeWithOfflineSupport`, which keeps them for later while there is no network.
 */
export abstract class BaseService {
  protected abstract readonly serviceName: ServiceName;

  constructor(protected readonly internalOps: InternalOperations) {}

  protected async read<T>(method: string, params: unknown = {}): Promise<T | undefined> {
    const {data} = await this.internalOps.makeRequest<T>(this.serviceName, method, {params});
    return data;
  }

  /** A read whose parameters stand in the address. */
  protected async get<T>(
    method: string,
    queryParams?: QueryParams,
    version?: string,
  ): Promise<T | undefined> {
    const {data} = await this.internalOps.makeRequest<T>(this.serviceName, method, {
      httpMethod: 'GET',
      queryParams,
      version,
    });
    return data;
  }

  protected async write(method: string, params: unknown): Promise<void> {
    await this.executeWithOfflineSupport(method, params);
  }

  /** Nothing when the write was queued. */
  protected async executeWithOfflineSupport<T>(
    method: string,
    params: unknown,
  ): Promise<ServiceResponse<T> | null> {
    if (!this.internalOps.isOnline()) return this.queue(method, params, 'offline');
    try {
      return await this.internalOps.sendKept<T>(this.serviceName, method, params);
    } catch (error) {
      if (!isNetworkError(error)) throw error;
      return this.queue(method, params, 'network error');
    }
  }

  private async queue(method: string, params: unknown, reason: string): Promise<null> {
    await this.internalOps.queueOperation(this.serviceName, method, params);
    console.log(`Operation queued (${reason}): ${this.serviceName}.${method}`);
    return null;
  }
}

function isNetworkError(error: unknown): boolean {
  if (error instanceof TypeError) return true;
  const {cause, message} = (error ?? {}) as {cause?: {code?: unknown}; message?: unknown};
  return (
    CONNECTION_CODES.includes(String(cause?.code)) || NETWORK_WORDS.test(String(message ?? ''))
  );
}
