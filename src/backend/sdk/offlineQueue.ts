import {wait} from '@/lib/wait';
import type {KeptRecords} from '@/platform/storage/keptRecords';
import {keepInText} from '@/platform/storage/recordsInText';
import {createDefaultStorageAdapter, type StorageAdapter} from '@/platform/storage/storageAdapter';
import {takeTurn} from '@/platform/storage/takeTurn';
import {isNetworkError, isVantuDatabaseError} from './errors';
import type {NetworkDetectionManager} from './network';
import {isAwaited, leavesNothingOf, type Place, type WriteMeaning} from './waitingWrites';
import {ErrorCodes, SERVICE_NAMES, type ServiceResponse} from './wire';
import {repeatReadings} from './writesOnTheWay';

export type QueuedOperation = {
  /** Sorts by the time when the write was made. */
  id: string;
  /** Whose write it is. */
  uid: string;
  service: string;
  method: string;
  params: unknown;
  protects: readonly Place[];
  timestamp: number;
  /** Starts of the app in which it was sent in vain. */
  retries: number;
};

export type QueueStatus = {
  isOnline: boolean;
  queuedOperations: number;
  operations: Omit<QueuedOperation, 'params'>[];
};

export type SyncResult = {success: number; failed: number};

type FailureCallback = (service: string, method: string, error: unknown, params: unknown) => void;

export type QueueCallbacks = {
  onPermanentFailure?: FailureCallback;
  onNonRetryableFailure?: FailureCallback;
  onAutoSyncFailure?: (error: unknown, queueLength: number) => void;
  /** A write has an answer, no other one is on its way, and readings have none left to wait for. */
  onNothingAwaited?: () => void;
  onOperationQueued?: (
    service: string,
    method: string,
    params: unknown,
    queueLength: number,
  ) => void;
};

type OfflineQueueConfig = QueueCallbacks & {
  uid?: string;
  maxRetries?: number;
  maxQueueSize?: number;
  networkManager: NetworkDetectionManager;
  storageKey?: string;
  storageAdapter?: StorageAdapter;
  records?: KeptRecords<QueuedOperation>;
};

export type Executor = (
  service: string,
  method: string,
  params: unknown,
) => Promise<ServiceResponse>;

/** What learners earned waits for as long as it takes, and there is always room for it. */
const EARNED: ReadonlySet<string> = new Set([SERVICE_NAMES.PROGRESS, SERVICE_NAMES.STREAK]);
/** Other writes are given up after so many starts of the app in vain ... */
const MAX_RETRIES = 3;
/** ... and refused while so many wait. */
const MAX_QUEUE_SIZE = 100;

const PAUSE_AFTER_SUCCESS_MS = 250;
/** Between the tries while the device is online, but a service is not. */
const FIRST_PAUSE_MS = 10_000;
const LONGEST_PAUSE_MS = 600_000;

const DROPPED_CODES: ReadonlySet<string> = new Set([
  ErrorCodes.VALIDATION_ERROR,
  ErrorCodes.FORBIDDEN,
  ErrorCodes.RESOURCE_NOT_FOUND,
]);

/** What a failed attempt means for its operation: it counts as sent, is given up, or waits. */
export function classifyQueueError(error: unknown): 'done' | 'drop' | 'retry' {
  if (!isVantuDatabaseError(error)) return 'retry';
  if (error.code === ErrorCodes.DUPLICATE_ATTEMPT) return 'done';
  return DROPPED_CODES.has(error.code) ? 'drop' : 'retry';
}

let latestTimestamp = 0;

/**
 * The writes of one learner. Each is kept on the device until the backend has answered, so that
 * neither a kill nor a sign-out loses it. A service gets its writes in their order, one at a time.
 */
export class OfflineQueue {
  /** Those without an answer, the oldest first. */
  private operations: QueuedOperation[] = [];
  /** Ids of those that are being sent for the first time, which don't count as waiting. */
  private readonly fresh = new Set<string>();
  /** Ids of those that failed since the app started. */
  private readonly tried = new Set<string>();
  private readonly loaded: Promise<void>;
  private isLoaded = false;
  private readonly unsubscribe: () => void;
  private pendingSync: Promise<SyncResult> | null = null;
  private nextSync: ReturnType<typeof setTimeout> | undefined;
  private pause = FIRST_PAUSE_MS;
  private isDestroyed = false;
  private isStorageBroken = false;
  private readonly uid: string;
  private readonly storage: KeptRecords<QueuedOperation>;
  private execute: Executor = async () => {
    throw new Error('Executor not set');
  };

  constructor(private readonly config: OfflineQueueConfig) {
    const {storageAdapter, storageKey = 'vantu-offline-queue', records, uid = ''} = config;
    this.uid = uid;
    this.storage =
      records ?? keepInText(storageAdapter ?? createDefaultStorageAdapter(), storageKey);
    this.loaded = this.load().then(() => {
      this.isLoaded = true;
    });
    this.unsubscribe = config.networkManager.addListener(isOnline => {
      console.log(
        isOnline
          ? 'Back online - automatically syncing queued operations'
          : 'Gone offline - operations will be queued',
      );
      void this.flush();
    });
  }

  setExecutor(send: Executor) {
    this.execute = send;
  }

  get isOnline(): boolean {
    return this.config.networkManager.isOnline;
  }

  get queueLength(): number {
    return this.waiting().length;
  }

  /** Not before it is known. */
  get isEmpty(): boolean {
    return this.isLoaded && this.queueLength === 0;
  }

  /** What no reading may take from the learner, for the backend has not confirmed it yet. */
  get protectedPlaces(): readonly Place[] {
    return this.operations.flatMap(({protects}) => protects);
  }

  getStatus(): QueueStatus {
    const operations = this.waiting().map(({params: _, ...visible}) => visible);
    return {isOnline: this.isOnline, queuedOperations: operations.length, operations};
  }

  /**
   * Gives what the first sending gave, or nothing when the write has to wait. Fails when it is refused
   * for good.
   */
  async add<T = ServiceResponse>(
    service: string,
    method: string,
    params: unknown,
    {protects, isWhole}: WriteMeaning = {protects: []},
    send = () => this.execute(service, method, params) as Promise<T>,
  ): Promise<T | null> {
    await this.loaded;
    const operation = this.createOperation({service, method, params, protects});
    this.fresh.add(operation.id);
    const replaced = isWhole
      ? this.operations.filter(older => leavesNothingOf(operation, older))
      : [];
    // A write that follows at once, while this one is being stored, has to see it.
    this.operations = [...this.operations, operation];
    await this.change([operation], replaced);
    // Behind an older write that waits: the newer one has to arrive last.
    const mayGo = () =>
      this.canSend() && !this.waiting().some(waiting => waiting.service === service);
    const sendIfFree = async () => (mayGo() ? this.sendFresh(operation, send) : null);
    try {
      const reply = mayGo() ? await this.inTurn(operation, sendIfFree) : null;
      if (reply) return reply;
    } finally {
      this.fresh.delete(operation.id);
    }
    await this.letWait(operation);
    return null;
  }

  /** Sends what waits, in order. */
  async sync(): Promise<SyncResult> {
    if (!this.isOnline) throw new Error('Cannot sync while offline');
    this.pendingSync ??= this.performSync().finally(() => {
      this.pendingSync = null;
      this.syncLater();
    });
    return this.pendingSync;
  }

  /**
   * For those who are about to read what the writes change. What has failed already waits for the
   * next occasion, and they need not.
   */
  async sendUntried(): Promise<void> {
    await this.loaded;
    const isNeeded = this.pendingSync || this.waiting().some(({id}) => !this.tried.has(id));
    if (isNeeded && this.isOnline) await this.sync();
  }

  /** What is on its way may still arrive. The rest of the learner's writes is forgotten. */
  async clear() {
    await this.loaded;
    await this.change([], this.waiting());
  }

  /** What is on its way may still arrive. The rest is sent when the learner comes back. */
  destroy() {
    this.isDestroyed = true;
    this.unsubscribe();
    clearTimeout(this.nextSync);
  }

  private waiting(): QueuedOperation[] {
    return this.operations.filter(({id}) => !this.fresh.has(id));
  }

  private canSend(): boolean {
    return this.isOnline && !this.isDestroyed;
  }

  /**
   * After what other tabs, and the client before a new sign-in, are sending to the same service.
   * Nothing when one of them has sent this write, too.
   */
  private inTurn<T>({id, service}: QueuedOperation, send: () => Promise<T>): Promise<T | null> {
    return takeTurn(`${this.uid} ${service}`, async () => {
      if (this.isStorageBroken || (await this.storage.has(id).catch(() => true))) {
        return send();
      }
      this.operations = this.operations.filter(operation => operation.id !== id);
      return null;
    });
  }

  /** Nothing when it has to be sent again. */
  private async sendFresh<T>(
    operation: QueuedOperation,
    send: () => Promise<T>,
  ): Promise<T | null> {
    try {
      const answer = await send();
      await this.change([], [operation]);
      return answer;
    } catch (error) {
      if (classifyQueueError(error) === 'retry' || isNetworkError(error)) {
        this.tried.add(operation.id);
        return null;
      }
      await this.change([], [operation]);
      throw error;
    }
  }

  private async letWait(operation: QueuedOperation) {
    const {id, service, method, params} = operation;
    if (!this.holds(id)) return; // a newer write has taken its place
    if (this.queueLength > (this.config.maxQueueSize ?? MAX_QUEUE_SIZE) && !EARNED.has(service)) {
      await this.change([], [operation]);
      throw new Error('Queue is full');
    }
    this.config.onOperationQueued?.(service, method, params, this.queueLength);
    if (this.tried.has(id)) this.syncLater();
    else void this.flush();
  }

  /** Sends all that waits, once a running pass has ended: it may be past some of it. */
  private async flush() {
    await Promise.all([this.loaded, this.pendingSync]);
    if (!this.canSend() || this.queueLength === 0) return;
    try {
      const {success, failed} = await this.sync();
      console.log(`Queue synced: ${success} sent, ${failed} failed`);
    } catch (error) {
      console.warn('Auto-sync failed:', error);
      this.config.onAutoSyncFailure?.(error, this.queueLength);
    }
  }

  private syncLater() {
    if (this.queueLength === 0) this.pause = FIRST_PAUSE_MS;
    if (this.queueLength === 0 || this.isDestroyed || this.nextSync) return;
    this.nextSync = setTimeout(() => {
      this.nextSync = undefined;
      void this.flush();
    }, this.pause);
    this.pause = Math.min(this.pause * 2, LONGEST_PAUSE_MS);
  }

  private async performSync(): Promise<SyncResult> {
    await this.load();
    const result = {success: 0, failed: 0};
    const attempted = new Set<string>();
    while (this.canSend()) {
      // Looks at the live list each time: what is added during the pass still goes with it.
      const operation = this.waiting().find(({id}) => !attempted.has(id));
      if (!operation) break;
      attempted.add(operation.id);
      const outcome = await this.inTurn(operation, () => this.attempt(operation));
      if (outcome === 'failed') result.failed += 1;
      else if (outcome) result.success += 1;
      if (outcome === 'sent') await wait(PAUSE_AFTER_SUCCESS_MS);
    }
    return result;
  }

  /** Null when the operation still waits. */
  private async attempt(operation: QueuedOperation): Promise<'sent' | 'done' | 'failed' | null> {
    const {service, method, params} = operation;
    try {
      await this.execute(service, method, params);
      await this.change([], [operation]);
      return 'sent';
    } catch (error) {
      const verdict = classifyQueueError(error);
      if (verdict === 'retry' && (await this.keepFailed(operation))) return null;
      await this.change([], [operation]);
      if (verdict === 'done') return 'done';
      const {onPermanentFailure, onNonRetryableFailure = onPermanentFailure} = this.config;
      const report = verdict === 'drop' ? onNonRetryableFailure : onPermanentFailure;
      report?.(service, method, error, params);
      return 'failed';
    }
  }

  /** False when it has failed for the last time. However often the app tries, one start is one try. */
  private async keepFailed(operation: QueuedOperation): Promise<boolean> {
    if (this.tried.has(operation.id) || !this.canSend()) return true;
    this.tried.add(operation.id);
    const retries = operation.retries + 1;
    const isLast = retries >= (this.config.maxRetries ?? MAX_RETRIES);
    if (isLast && !EARNED.has(operation.service)) return false;
    if (this.holds(operation.id)) await this.change([{...operation, retries}]);
    return true;
  }

  private holds(id: string): boolean {
    return this.operations.some(operation => operation.id === id);
  }

  private createOperation(
    write: Pick<QueuedOperation, 'service' | 'method' | 'params' | 'protects'>,
  ): QueuedOperation {
    // Never the same twice, so that the ids keep the order.
    latestTimestamp = Math.max(Date.now(), latestTimestamp + 1);
    return {
      id: `op_${latestTimestamp}_${Math.random().toString(36).slice(2, 9)}`,
      uid: this.uid,
      ...write,
      timestamp: latestTimestamp,
      retries: 0,
    };
  }

  private async load() {
    if (this.isStorageBroken) return; // what is held here is all there is
    try {
      const stored = await this.storage.load();
      this.operations = inOrder(stored.filter(({uid}) => uid === this.uid));
    } catch (error) {
      console.warn('Failed to load queue from storage:', error);
    }
  }

  private async change(put: QueuedOperation[], removed: QueuedOperation[] = []) {
    const ids = removed.map(({id}) => id);
    try {
      await this.storage.change(put, ids);
    } catch (error) {
      this.isStorageBroken = true;
      console.warn('Failed to save queue to storage:', error);
    }
    const gone = new Set([...ids, ...put.map(({id}) => id)]);
    this.operations = inOrder([...this.operations.filter(({id}) => !gone.has(id)), ...put]);
    if (ids.length === 0) return;
    // What has arrived is protected no more, and the answer of a running reading may lack it.
    repeatReadings();
    const isBusy = this.operations.some(one => isAwaited(one) || this.fresh.has(one.id));
    if (!isBusy) this.config.onNothingAwaited?.();
  }
}

const inOrder = (operations: QueuedOperation[]) =>
  operations.sort((a, b) => (a.id < b.id ? -1 : 1));
