import type {NetworkDetectionManager} from '../network';
import type {InternalOperations, QueryParams} from '../request';
import {isAwaited, type Place, type WriteMeaning} from '../waitingWrites';
import type {ServiceName, ServiceResponse} from '../wire';
import {readingWaitsFor} from '../writesOnTheWay';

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

  /**
   * A write that adds to what stands there. While it waits, readings don't take from the learner what
   * stands in the places that it protects.
   */
  protected write(
    method: string,
    params: unknown,
    protects: readonly Place[],
    version?: string,
  ): Promise<void> {
    return this.send(method, params, {protects}, version);
  }

  /** A write that sets these places anew: of those that wait only the newest is sent. */
  protected replace(
    method: string,
    params: unknown,
    protects: readonly Place[],
    version?: string,
  ): Promise<void> {
    return this.send(method, params, {protects, isWhole: true}, version);
  }

  /** A write that had to wait goes to version "v1", whatever version is asked for here. */
  private async send(method: string, params: unknown, meaning: WriteMeaning, version?: string) {
    await this.executeWithOfflineSupport(method, params, meaning, () =>
      this.request(method, params, version),
    );
  }

  protected executeWithOfflineSupport<T>(
    method: string,
    params: unknown,
    meaning: WriteMeaning,
    send: () => Promise<T>,
  ): Promise<T | Queued> {
    const write = this.internalOps.isOfflineModeEnabled()
      ? this.executeOperation(method, params, meaning, send)
      : send();
    return isAwaited(meaning) ? readingWaitsFor(write) : write;
  }

  private async executeOperation<T>(
    method: string,
    params: unknown,
    meaning: WriteMeaning,
    send: () => Promise<T>,
  ): Promise<T | Queued> {
    const {internalOps, serviceName} = this;
    const answer = await internalOps.queueOperation(serviceName, method, params, meaning, send);
    if (answer) return answer;
    const reason = this.isOnline() ? 'network error' : 'offline';
    console.log(`Operation queued (${reason}): ${serviceName}.${method}`);
    return {};
  }

  private isOnline(): boolean {
    return this.networkManager?.isOnline ?? true;
  }
}
