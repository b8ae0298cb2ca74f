import {wait} from '@/lib/wait';
import type {KeyValue} from '@/platform/storage/keyValue';
import type {NetworkDetector} from '../connectivity';
import {isVantuDatabaseError} from './errors';
import {QUEUE_KEY} from './queueOwner';
import {ErrorCodes} from './wire';

type QueuedOperation = {
  id: string;
  service: string;
  method: string;
  params: unknown;
  timestamp: number;
  retries: number;
};

type QueueStatus = {
  isOnline: boolean;
  queuedOperations: number;
  operations: Omit<QueuedOperation, 'params'>[];
};

type SyncResult = {success: number; failed: number};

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

export type QueueStorage = Pick<KeyValue, 'getString' | 'set'>;

type OfflineQueueConfig = QueueCallbacks & {
  networkDetector: NetworkDetector;
  storage: QueueStorage;
};

export type Executor = (service: string, method: string, params: unknown) => Promise<unknown>;

const MOST_WAITING = 500;
const MOST_TRIES = 5;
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
  private readonly unsubscribe: () => void;
  private operations: QueuedOperation[] = [];
  /** Every operation that this queue ever held. Others in the storage are of another browser tab. */
  private readonly ownIds = new Set<string>();
  /** Operations that the running pass is done with. They count until it ends, but are not saved. */
  private finished = new Set<QueuedOperation>();
  private readonly tried = new WeakSet<QueuedOperation>();
  private pendingSync: Promise<SyncResult> | null = null;
  /** Writes that are being sent past the queue. They are saved with it until they have arrived. */
  private readonly onTheWay = new Set<QueuedOperation>();
  private isDestroyed = false;

  constructor(
    private readonly executor: Executor,
    private readonly config: OfflineQueueConfig,
  ) {
    this.load();
    this.unsubscribe = config.networkDetector.addListener(isOnline =>
      this.onNetworkChange(isOnline),
    );
  }

  get isOnline(): boolean {
    return this.config.networkDetector.isOnline();
  }

  get queueLength(): number {
    return this.operations.length;
  }

  async add(service: string, method: string, params: unknown): Promise<string> {
    const operation = createOperation(service, method, params);
    this.assertAlive();
    if (this.isOnline) {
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
    if (this.operations.length >= MOST_WAITING) throw new Error('Queue is full');
    this.operations.push(operation);
    this.ownIds.add(operation.id);
    this.save();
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
    return this.keepWhile(createOperation(service, method, params), send);
  }

  async sync(): Promise<SyncResult> {
    if (!this.isOnline) throw new Error('Cannot sync while offline');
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
    if (isNeeded && this.isOnline) await this.sync();
  }

  getStatus(): QueueStatus {
    return {
      isOnline: this.isOnline,
      queuedOperations: this.operations.length,
      operations: this.operations.map(({params: _, ...visible}) => visible),
    };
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
    this.save();
    try {
      return await send();
    } finally {
      this.onTheWay.delete(operation);
      this.save();
    }
  }

  private async performSync(): Promise<SyncResult> {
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
      this.save();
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
      if (operation.retries < MOST_TRIES) return 'kept';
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
      this.operations = this.readStored();
    } catch (error) {
      console.warn('Failed to load queue from storage:', error);
    }
    for (const {id} of this.operations) this.ownIds.add(id);
  }

  private readStored(): QueuedOperation[] {
    const text = this.config.storage.getString(QUEUE_KEY);
    if (!text) return [];
    const operations: unknown = JSON.parse(text);
    if (!Array.isArray(operations)) throw new Error('The stored queue is no list');
    return operations;
  }

  private save() {
    if (this.isDestroyed) return;
    const open = this.operations.filter(operation => !this.finished.has(operation));
    try {
      const all = [...open, ...this.onTheWay, ...this.readOfOtherTabs()];
      this.config.storage.set(QUEUE_KEY, JSON.stringify(all));
    } catch (error) {
      console.warn('Failed to save queue to storage:', error);
    }
  }

  private readOfOtherTabs(): QueuedOperation[] {
    try {
      return this.readStored().filter(({id}) => !this.ownIds.has(id));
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
