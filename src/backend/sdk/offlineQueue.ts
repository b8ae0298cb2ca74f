import {wait} from '@/lib/wait';
import {isVantuDatabaseError} from './errors';
import type {NetworkDetectionManager} from './network';
import {createDefaultStorageAdapter, type StorageAdapter} from './storage';
import {ErrorCodes} from './wire';

export type QueuedOperation = {
  id: string;
  service: string;
  method: string;
  params: unknown;
  timestamp: number;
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
  onOperationQueued?: (
    service: string,
    method: string,
    params: unknown,
    queueLength: number,
  ) => void;
};

export type OfflineQueueConfig = QueueCallbacks & {
  networkManager: NetworkDetectionManager;
  storageAdapter?: StorageAdapter;
  storageKey?: string;
  maxQueueSize?: number;
  maxRetries?: number;
};

export type Executor = (service: string, method: string, params: unknown) => Promise<unknown>;

const DEFAULTS = {maxRetries: 3, maxQueueSize: 100, storageKey: 'vantu-offline-queue'};
const PAUSE_AFTER_SUCCESS_MS = 250;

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

/** Writes that could not be sent, kept on the device and sent in order once it is online. */
export class OfflineQueue {
  private readonly config: OfflineQueueConfig & typeof DEFAULTS;
  private readonly storage: StorageAdapter;
  private readonly networkManager: NetworkDetectionManager;
  private readonly unsubscribe: () => void;
  private operations: QueuedOperation[] = [];
  /** Every operation that this queue ever held. Others in the storage are of another browser tab. */
  private readonly ownIds = new Set<string>();
  /** Operations that the running pass is done with. They count until it ends, but are not saved. */
  private finished = new Set<QueuedOperation>();
  private readonly tried = new WeakSet<QueuedOperation>();
  private executor: Executor = () => Promise.reject(new Error('Executor not set'));
  private pendingSync: Promise<SyncResult> | null = null;
  /** Writes that are being sent past the queue. They are saved with it until they have arrived. */
  private readonly onTheWay = new Set<QueuedOperation>();
  /** Set only while a storage that answers later has not answered yet. */
  private loading: Promise<void> | null = null;
  private isDestroyed = false;

  constructor(config: OfflineQueueConfig) {
    this.config = {...DEFAULTS, ...definedEntries(config)};
    this.storage = config.storageAdapter ?? createDefaultStorageAdapter();
    this.networkManager = config.networkManager;
    this.load();
    this.unsubscribe = this.networkManager.addListener(isOnline => this.onNetworkChange(isOnline));
  }

  setExecutor(executor: Executor) {
    this.executor = executor;
  }

  async add(service: string, method: string, params: unknown): Promise<string> {
    if (this.loading) await this.loading;
    const operation = createOperation(service, method, params);
    this.assertAlive();
    if (this.networkManager.isOnline) {
      try {
        await this.keepWhile(operation, () => this.executor(service, method, params));
        return operation.id;
      } catch (error) {
        const verdict = classifyQueueError(error);
        if (verdict === 'drop') this.reportNonRetryable(operation, error);
        if (verdict !== 'retry') return operation.id;
        console.log('Operation failed, adding to queue:', operation.id);
      }
      this.assertAlive();
    }
    if (this.operations.length >= this.config.maxQueueSize) throw new Error('Queue is full');
    this.operations.push(operation);
    this.ownIds.add(operation.id);
    await this.save();
    this.config.onOperationQueued?.(service, method, params, this.operations.length);
    return operation.id;
  }

  /**
   * Sends a write past the queue. If the app is killed before the answer, nobody knows whether the
   * write arrived: the next start finds it in the queue and sends it again.
   */
  async sendKept<T>(
    service: string,
    method: string,
    params: unknown,
    send: () => Promise<T>,
  ): Promise<T> {
    if (this.loading) await this.loading;
    return this.keepWhile(createOperation(service, method, params), send);
  }

  async sync(): Promise<SyncResult> {
    if (!this.networkManager.isOnline) throw new Error('Cannot sync while offline');
    this.pendingSync ??= this.performSync().finally(() => {
      this.pendingSync = null;
    });
    return this.pendingSync;
  }

  /**
   * For those who are about to read what the operations change. Operations that failed wait for the
   * next occasion: a few failed passes, and they are given up.
   */
  async sendUntried(): Promise<void> {
    const isNeeded =
      this.pendingSync !== null || this.operations.some(operation => !this.tried.has(operation));
    if (isNeeded && this.networkManager.isOnline) await this.sync();
  }

  getStatus(): QueueStatus {
    return {
      isOnline: this.networkManager.isOnline,
      queuedOperations: this.operations.length,
      operations: this.operations.map(({params: _, ...visible}) => visible),
    };
  }

  async clear() {
    this.operations = [];
    await this.save();
  }

  /** The stored operations stay for the next client. */
  destroy() {
    this.isDestroyed = true;
    this.unsubscribe();
    this.operations = [];
  }

  private async keepWhile<T>(operation: QueuedOperation, send: () => Promise<T>): Promise<T> {
    this.onTheWay.add(operation);
    this.ownIds.add(operation.id);
    await this.save();
    try {
      return await send();
    } finally {
      this.onTheWay.delete(operation);
      await this.save();
    }
  }

  private async performSync(): Promise<SyncResult> {
    if (this.loading) await this.loading;
    const result = {success: 0, failed: 0};
    const attempted = new Set<QueuedOperation>();
    // Looks at the live list each time: what is added during the pass still goes with it.
    const next = () => this.operations.find(operation => !attempted.has(operation));
    for (let operation = next(); operation && !this.isDestroyed; operation = next()) {
      attempted.add(operation);
      this.tried.add(operation);
      const outcome = await this.attempt(operation);
      if (outcome !== 'kept') {
        this.finished.add(operation);
        result[outcome === 'failed' ? 'failed' : 'success'] += 1;
      }
      // Saved one by one, so that a killed app sends nothing twice.
      await this.save();
      if (outcome === 'sent') await wait(PAUSE_AFTER_SUCCESS_MS);
    }
    this.operations = this.operations.filter(operation => !this.finished.has(operation));
    this.finished.clear();
    return result;
  }

  private async attempt(operation: QueuedOperation): Promise<'sent' | 'done' | 'failed' | 'kept'> {
    const {service, method, params} = operation;
    try {
      await this.executor(service, method, params);
      return 'sent';
    } catch (error) {
      const verdict = classifyQueueError(error);
      if (verdict === 'done') return 'done';
      if (verdict === 'drop') {
        this.reportNonRetryable(operation, error);
        return 'failed';
      }
      // A sign-out takes the token away from the last request; that is no fault of the operation.
      if (this.isDestroyed) return 'kept';
      operation.retries += 1;
      if (operation.retries < this.config.maxRetries) return 'kept';
      console.warn('Operation failed permanently:', operation.id, error);
      this.config.onPermanentFailure?.(service, method, error, params);
      return 'failed';
    }
  }

  private reportNonRetryable({service, method, params}: QueuedOperation, error: unknown) {
    const report = this.config.onNonRetryableFailure ?? this.config.onPermanentFailure;
    report?.(service, method, error, params);
  }

  private onNetworkChange(isOnline: boolean) {
    if (!isOnline) {
      console.log('Gone offline - operations will be queued');
      return;
    }
    console.log('Back online - automatically syncing queued operations');
    if (this.operations.length === 0) return;
    // A pass that still runs does not go back to what failed while the connection was gone.
    const pass = this.pendingSync?.then(() => this.sync()) ?? this.sync();
    pass.then(
      ({success, failed}) => console.log(`Queue synced: ${success} sent, ${failed} failed`),
      error => {
        console.warn('Auto-sync failed:', error);
        this.config.onAutoSyncFailure?.(error, this.operations.length);
      },
    );
  }

  private load() {
    try {
      const stored = this.storage.getItem(this.config.storageKey);
      if (!isPromiseLike(stored)) {
        this.take(parseQueue(stored));
        return;
      }
      this.loading = Promise.resolve(stored)
        .then(text => this.take(parseQueue(text)))
        .catch(warnUnreadable)
        .finally(() => {
          this.loading = null;
        });
    } catch (error) {
      warnUnreadable(error);
    }
  }

  private take(operations: QueuedOperation[]) {
    this.operations = operations;
    for (const {id} of operations) this.ownIds.add(id);
  }

  private async save() {
    if (this.isDestroyed) return;
    const open = this.operations.filter(operation => !this.finished.has(operation));
    try {
      const all = [...open, ...this.onTheWay, ...this.readOfOtherTabs()];
      await this.storage.setItem(this.config.storageKey, JSON.stringify(all));
    } catch (error) {
      console.warn('Failed to save queue to storage:', error);
    }
  }

  private readOfOtherTabs(): QueuedOperation[] {
    const stored = this.storage.getItem(this.config.storageKey);
    // Tabs share only the page's own storage, which answers at once.
    if (isPromiseLike(stored)) return [];
    try {
      return parseQueue(stored).filter(({id}) => !this.ownIds.has(id));
    } catch {
      return [];
    }
  }

  private assertAlive() {
    if (this.isDestroyed) throw new Error('Queue is closed');
  }
}

function createOperation(service: string, method: string, params: unknown): QueuedOperation {
  return {
    id: `op_${Date.now()}_${Math.random().toString(36).slice(2, 9)}`,
    service,
    method,
    params,
    timestamp: Date.now(),
    retries: 0,
  };
}

function parseQueue(text: string | null): QueuedOperation[] {
  if (!text) return [];
  const operations: unknown = JSON.parse(text);
  if (!Array.isArray(operations)) throw new Error('The stored queue is no list');
  return operations;
}

function warnUnreadable(error: unknown) {
  console.warn('Failed to load queue from storage:', error);
}

function definedEntries<T extends object>(record: T): T {
  return Object.fromEntries(Object.entries(record).filter(([, value]) => value !== undefined)) as T;
}

function isPromiseLike<T>(value: T | PromiseLike<T>): value is PromiseLike<T> {
  return typeof (value as PromiseLike<T> | null)?.then === 'function';
}
