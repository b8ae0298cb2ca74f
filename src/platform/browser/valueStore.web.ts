import type {TreeBatch} from '../types';

const VALUES = 'values';
/** Comes after all other letters. */
const LAST = '\uffff';

// The browser reads bytes three times as fast as texts with Thai letters.
const toBytes = (text: string) => new TextEncoder().encode(text);
const toText = (stored: unknown) =>
  stored instanceof Uint8Array ? new TextDecoder().decode(stored) : String(stored);

/** Texts by their keys in a database of the browser, which outlives a kill; `localStorage` does not. */
export function openValueStore(name: string) {
  let opened: IDBDatabase | undefined;
  const opening = new Promise<IDBDatabase>((resolve, reject) => {
    const request = indexedDB.open(name, 1);
    request.onupgradeneeded = () => request.result.createObjectStore(VALUES);
    request.onsuccess = () => {
      opened = request.result;
      resolve(opened);
    };
    request.onerror = () => reject(request.error);
  });
  // A failed opening is reported by `load` and `write`, not as an unhandled rejection.
  opening.catch(() => {});

  const values = async () => (opened ?? (await opening)).transaction(VALUES).objectStore(VALUES);

  return {
    /** In the order of the keys. */
    async load(without: readonly string[] = []): Promise<Map<string, string>> {
      const stored = await values();
      const parts = rangesWithout(without).map(async range => {
        const [keys, texts] = await Promise.all([
          answerOf(stored.getAllKeys(range)),
          answerOf(stored.getAll(range)),
        ]);
        return keys.map((key, i) => [String(key), toText(texts[i])] as const);
      });
      return new Map((await Promise.all(parts)).flat());
    },
    has: async (key: string): Promise<boolean> => (await answerOf((await values()).count(key))) > 0,
    async write(batch: TreeBatch, replaceAll = false): Promise<void> {
      // Started in the same turn where possible: the page may be closing.
      await writeBatch(opened ?? (await opening), batch, replaceAll);
    },
  };
}

/** All keys but those that begin with one of these. */
function rangesWithout(beginnings: readonly string[]): IDBKeyRange[] {
  const ends = [...beginnings].sort();
  return [...ends, LAST].map((end, i) =>
    IDBKeyRange.bound(i === 0 ? '' : ends[i - 1] + LAST, end, false, true),
  );
}

function answerOf<Result>(request: IDBRequest<Result>): Promise<Result> {
  return new Promise((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
}

function writeBatch(database: IDBDatabase, batch: TreeBatch, replaceAll: boolean): Promise<void> {
  return new Promise((resolve, reject) => {
    const transaction = database.transaction(VALUES, 'readwrite');
    const values = transaction.objectStore(VALUES);
    if (replaceAll) values.clear();
    for (const [key, value] of batch) {
      if (value === null) values.delete(key);
      else values.put(toBytes(value), key);
    }
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
    transaction.commit();
  });
}
