import type {NetworkDetectionManager} from '../network';
import type {InternalOperations, QueryParams} from '../request';
import type {ServiceName, ServiceResponse} from '../wire';

/** What a write gives that has to wait. */
type Queued = Record<string, never>;

/** Reads go out directly and fail towards their caller. Writes wait on the device where they must. */
export abstract class BaseService {
  protected abstract readonly serviceName: ServiceName;

  constructor(
    protected readonly internalOps: InternalOperations,
    private readonly networkManager?: NetworkDetectionManager,
  ) {}

  protected request<T>(
    method: string,
    params: unknown,
    version?: string,
  ): Promise<ServiceResponse<T>> {
    return this.internalOps.makeRequest<T>(this.serviceName, method, params, version);
  }

  protected async read<T>(
    method: string,
    params: unknown = {},
    version?: string,
  ): Promise<T | undefined> {
    return (await this.request<T>(method, params, version)).data;
  }

  /** A read whose parameters stand in the address. */
  protected async get<T>(
    method: string,
    queryParams?: QueryParams,
    version?: string,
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

  /** A write that had to wait goes to version "v1", whatever version is asked for here. */
  protected async write(method: string, params: unknown, version?: string): Promise<void> {
    await this.executeWithOfflineSupport(method, params, () =>
      this.request(method, params, version),
    );
  }

  protected executeWithOfflineSupport<T>(
    method: string,
    params: unknown,
    send: () => Promise<T>,
  ): Promise<T | Queued> {
    return this.internalOps.isOfflineModeEnabled()
      ? this.executeOperation(method, params, send)
      : send();
  }

  private async executeOperation<T>(
    method: string,
    params: unknown,
    send: () => Promise<T>,
  ): Promise<T | Queued> {
    const {internalOps, serviceName} = this;
    const answer = await internalOps.queueOperation(serviceName, method, params, send);
    if (answer) return answer;
    const reason = this.isOnline() ? 'network error' : 'offline';
    console.log(`Operation queued (${reason}): ${serviceName}.${method}`);
    return {};
  }

  private isOnline(): boolean {
    return this.networkManager?.isOnline ?? true;
  }
}
