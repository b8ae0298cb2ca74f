import type {OfflineQueue, QueueStatus, SyncResult} from './offlineQueue';

/** The app's view of the offline queue; without one every answer is that of an empty queue. */
export class OfflineOperations {
  constructor(private readonly queue?: OfflineQueue) {}

  get isEnabled(): boolean {
    return this.queue !== undefined;
  }

  get isOnline(): boolean {
    return this.getStatus().isOnline;
  }

  get queueLength(): number {
    return this.getStatus().queuedOperations;
  }

  getStatus(): QueueStatus {
    return this.queue?.getStatus() ?? {isOnline: true, queuedOperations: 0, operations: []};
  }

  async sync(): Promise<SyncResult> {
    if (!this.queue) throw new Error('Offline mode is not enabled');
    return this.queue.sync();
  }

  async sendUntried() {
    await this.queue?.sendUntried();
  }

  async clear() {
    await this.queue?.clear();
  }
}
