import type {TreeBatch} from '../types';
import {answerOf, createDatabase} from './database.web';

const VALUES = 'values';
/** Comes after all other letters. */
const LAST = '\uffff';

// The browser reads bytes three times as fast as texts with Thai letters.
const toBytes = (text: string) => new TextEncoder().encode(text);
const toText = (stored: unknown) =>
  stored instanceof Uint8Array ? new TextDecoder().decode(stored) : String(stored);

/** Texts by their keys in a database of the browser, which outlives a kill; `localStorage` does not. */
export function openValueStore(name: string) {
  const use = createDatabase(name, [VALUES]);
  // It takes long, so it begins before anybody asks. `load` and `write` report a failure.
  use(async () => {}).catch(() => {});

  const valuesOf = (database: IDBDatabase) => database.transaction(VALUES).objectStore(VALUES);

  return {
    /** In the order of the keys. */
    load: (without: readonly string[] = []): Promise<Map<string, string>> =>
      use(async database => {
        const stored = valuesOf(database);
        const parts = rangesWithout(without).map(async range => {
          const [keys, texts] = await Promise.all([
            answerOf(stored.getAllKeys(range)),
            answerOf(stored.getAll(range)),
          ]);
          return keys.map((key, i) => [String(key), toText(texts[i])] as const);
        });
        return new Map((await Promise.all(parts)).flat());
      }),
    has: (key: string): Promise<boolean> =>
      use(async database => (await answerOf(valuesOf(database).count(key))) > 0),
    write: (batch: TreeBatch, replaceAll = false): Promise<void> =>
      use(database => writeBatch(database, batch, replaceAll)),
  };
}

/** All keys but those that begin with one of these. */
function rangesWithout(beginnings: readonly string[]): IDBKeyRange[] {
  const ends = [...beginnings].sort();
  return [...ends, LAST].map((end, i) =>
    IDBKeyRange.bound(i === 0 ? '' : ends[i - 1] + LAST, end, false, true),
  );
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
