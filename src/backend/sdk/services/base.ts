import type {InternalOperations, QueryParams} from '../request';
import type {ServiceName} from '../wire';

/** Reads go out directly and fail towards their caller. Writes wait on the device where they must. */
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

  /** Gives the answer, or nothing when the write has to wait. */
  protected executeWithOfflineSupport<T>(method: string, params: unknown) {
    return this.internalOps.write<T>(this.serviceName, method, params);
  }
}
