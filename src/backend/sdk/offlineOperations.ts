import type {OfflineQueue, QueueStatus, SyncResult} from './offlineQueue';
import type {Place} from './waitingWrites';

/** The app's view of the queue. Without one every answer is that of an empty queue. */
export class OfflineOperations {
  constructor(private readonly queue?: OfflineQueue) {}

  get isEnabled(): boolean {
    return this.queue !== undefined;
  }

  get isOnline(): boolean {
    return this.queue?.isOnline ?? true;
  }

  get queueLength(): number {
    return this.queue?.queueLength ?? 0;
  }

  /** Not before it is known. */
  get isEmpty(): boolean {
    return this.queue?.isEmpty ?? true;
  }

  /** What no reading may take from the learner, for the backend has not confirmed it yet. */
  get protectedPlaces(): readonly Place[] {
    return this.queue?.protectedPlaces ?? [];
  }

  getStatus(): QueueStatus {
    return this.queue?.getStatus() ?? {isOnline: true, queuedOperations: 0, operations: []};
  }

  /** Sends what waits, in order. */
  async sync(): Promise<SyncResult> {
    if (!this.queue) throw new Error('Offline mode is not enabled');
    return this.queue.sync();
  }

  /**
   * For those who are about to read what the writes change. What has failed already waits for the
   * next occasion, and they need not.
   */
  async sendUntried(): Promise<void> {
    await this.queue?.sendUntried();
  }

  /** The learner's writes that wait are never sent. */
  async clear(): Promise<void> {
    await this.queue?.clear();
  }
}
