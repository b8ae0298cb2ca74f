import type {KeyValue} from '../types';

type MaybeLater<T> = T | PromiseLike<T>;

/** Keeps texts by name, at once or later. What the store below refuses is only told in the console. */
export type StorageAdapter = {
  getItem(key: string): MaybeLater<string | null>;
  setItem(key: string, text: string): MaybeLater<void>;
  removeItem(key: string): MaybeLater<void>;
};

type PromiseStore = {
  getItem(key: string): Promise<string | null | undefined>;
  setItem(key: string, text: string): Promise<unknown>;
  removeItem(key: string): Promise<unknown>;
};

export function createKeyValueStoreAdapter(store: Omit<KeyValue, 'keys'>): StorageAdapter {
  return {
    getItem: key => guarded('read', () => store.getString(key)) || null,
    setItem: (key, text) => guarded('write', () => store.set(key, text)),
    removeItem: key => guarded('remove', () => store.delete(key)),
  };
}

export function createPromiseStorageAdapter(store: PromiseStore): StorageAdapter {
  const later = <T>(action: string, run: () => Promise<T>) =>
    run().catch(error => warn(action, error));
  return {
    getItem: async key => (await later('read', () => store.getItem(key))) || null,
    setItem: async (key, text) => {
      await later('write', () => store.setItem(key, text));
    },
    removeItem: async key => {
      await later('remove', () => store.removeItem(key));
    },
  };
}

export function createMemoryStorageAdapter(): StorageAdapter {
  const texts = new Map<string, string>();
  return {
    getItem: key => texts.get(key) || null,
    setItem: (key, text) => {
      texts.set(key, text);
    },
    removeItem: key => {
      texts.delete(key);
    },
  };
}

/** The page's own storage. A phone has none, and nothing is kept. */
export function createDefaultStorageAdapter(): StorageAdapter {
  const host = (): Storage | undefined => globalThis.localStorage;
  return createKeyValueStoreAdapter({
    getString: key => host()?.getItem(key) ?? undefined,
    set: (key, text) => host()?.setItem(key, text),
    delete: key => host()?.removeItem(key),
  });
}

function guarded<T>(action: string, run: () => T): T | undefined {
  try {
    return run();
  } catch (error) {
    warn(action, error);
  }
}

function warn(action: string, error: unknown): undefined {
  console.warn(`Failed to ${action} a stored text:`, error);
}
