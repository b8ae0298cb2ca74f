/*
 * Gives tests a network and a record store that live in memory. The test drives the network
 * through set, while the code under test sees only the detector.
 */
import type {KeptRecords} from '@/platform/storage/keptRecords';
import type {NetworkDetector} from './network';
import type {QueuedOperation} from './offlineQueue';

/** A network that the test switches on and off. */
export function createNetwork(isOnline: boolean) {
  const listeners = new Set<(isOnline: boolean) => void>();
  const detector: NetworkDetector = {
    isOnline: () => isOnline,
    addListener: listener => {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
  };
  const set = (next: boolean) => {
    // Changed before the listeners run, so that one that asks the detector gets the new state.
    isOnline = next;
    // Goes over a copy, so listeners may come or go during the round.
    for (const listener of [...listeners]) listener(next);
  };
  return {detector, set};
}

export function createMemoryStorage(): KeptRecords<QueuedOperation> {
  const records = new Map<string, QueuedOperation>();
  return {
    load: async () => [...records.values()],
    has: async id => records.has(id),
    async change(put, removed = []) {
      // Removals come first: an id in both lists ends up stored, at the end of the order.
      for (const id of removed) records.delete(id);
      // A record put again under a known id keeps its old place in what load gives.
      for (const record of put) records.set(record.id, record);
    },
  };
}
