/**
 * Puts four kinds of store behind one interface for the offline queue: a synchronous key-value
 * store, a promise-based one, plain memory and the page's own storage. Where a store can fail, the
 * error is logged and swallowed, so a failed read looks like an empty store and a failed write
 * doesn't reach the caller. Some adapters answer at once and others with a promise; awaiting the
 * answer suits both.
 */
type MaybeLater<T> = T | PromiseLike<T>;

/** Where the offline queue is kept. Its operations may answer at once or later. */
export type StorageAdapter = {
  getItem(key: string): MaybeLater<string | null>;
  setItem(key: string, text: string): MaybeLater<void>;
  removeItem(key: string): MaybeLater<void>;
};

type KeyValueStore = {
  getString(key: string): string | undefined;
  set(key: string, text: string): void;
  delete(key: string): void;
};

type PromiseStore = {
  getItem(key: string): Promise<string | null | undefined>;
  setItem(key: string, text: string): Promise<unknown>;
  removeItem(key: string): Promise<unknown>;
};

export function createKeyValueStoreAdapter(store: KeyValueStore): StorageAdapter {
  return {
    // The inner || makes an empty text count as nothing. The outer ?? turns the undefined that a
    // failed read leaves into null.
    getItem: key => guarded('read', () => store.getString(key) || null) ?? null,
    setItem: (key, text) => guarded('write', () => store.set(key, text)),
    removeItem: key => guarded('remove', () => store.delete(key)),
  };
}

export function createPromiseStorageAdapter(store: PromiseStore): StorageAdapter {
  const later = async <T>(what: string, action: () => Promise<T>) => {
    try {
      // The await has to stand inside the try: a promise returned without it would reject past the
      // catch.
      return await action();
    } catch (error) {
      warn(what, error);
    }
  };
  return {
    // An undefined from the store and a failed read both become null; an empty text stays as it
    // is.
    getItem: async key => (await later('read', () => store.getItem(key))) ?? null,
    setItem: async (key, text) => {
      await later('write', () => store.setItem(key, text));
    },
    removeItem: async key => {
      await later('remove', () => store.removeItem(key));
    },
  };
}

export function createMemoryStorageAdapter(): StorageAdapter {
  // Each adapter has its own map, so two of them share nothing and the texts end with the process.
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

/** The page's own storage where there is one; elsewhere it keeps nothing. */
export function createDefaultStorageAdapter(): StorageAdapter {
  // Looked up at each use and inside guarded, because a browser that blocks storage can throw on
  // the mere access to localStorage.
  const host = () => globalThis.localStorage as Storage | undefined;
  return {
    getItem: key => guarded('read', () => host()?.getItem(key) ?? null) ?? null,
    setItem: (key, text) => guarded('write', () => host()?.setItem(key, text)),
    removeItem: key => guarded('remove', () => host()?.removeItem(key)),
  };
}

/**
 * For synchronous actions only: a promise that rejects later would get past this catch, which is
 * why the promise adapter has its own.
 */
function guarded<T>(what: string, action: () => T): T | undefined {
  try {
    return action();
  } catch (error) {
    warn(what, error);
  }
}

function warn(what: string, error: unknown) {
  console.warn(`Failed to ${what} the stored queue:`, error);
}
