import type {NetworkDetector} from '../connectivity';
import type {QueueStorage} from './offlineQueue';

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
    isOnline = next;
    for (const listener of [...listeners]) listener(next);
  };
  return {detector, set};
}

export function createMemoryStorage(): QueueStorage {
  const texts = new Map<string, string>();
  return {
    getString: key => texts.get(key),
    set: (key, text) => {
      texts.set(key, text);
    },
  };
}
