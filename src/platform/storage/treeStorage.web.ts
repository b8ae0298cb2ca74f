import type {TreeBatch, TreeStorage} from '../types';

export type {TreeBatch, TreeStorage};

const VALUES = 'values';

export function createTreeStorage(name: string): TreeStorage {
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

  // The tab opened last writes. An older one would put its own old values back.
  let isOwner = true;
  void navigator.locks
    ?.request(`tree:${name}`, {steal: true}, () => new Promise<never>(() => {}))
    .catch(() => {
      isOwner = false;
      // Nothing done here would be kept any more, so whoever comes back goes on from what is stored.
      addEventListener('focus', () => location.reload());
    });

  return {
    async load() {
      const values = (await opening).transaction(VALUES).objectStore(VALUES);
      const keys = values.getAllKeys();
      const texts = values.getAll();
      await new Promise((resolve, reject) => {
        texts.onsuccess = resolve;
        texts.onerror = () => reject(texts.error);
      });
      return new Map(keys.result.map((key, i) => [String(key), String(texts.result[i])]));
    },
    async write(batch, replaceAll) {
      if (!isOwner) return;
      // Started in the same turn where possible: the page may be closing.
      await writeBatch(opened ?? (await opening), batch, replaceAll);
    },
  };
}

function writeBatch(database: IDBDatabase, batch: TreeBatch, replaceAll: boolean): Promise<void> {
  return new Promise((resolve, reject) => {
    const transaction = database.transaction(VALUES, 'readwrite');
    const values = transaction.objectStore(VALUES);
    if (replaceAll) values.clear();
    for (const [key, value] of batch) {
      if (value === null) values.delete(key);
      else values.put(value, key);
    }
    transaction.oncomplete = () => resolve();
    transaction.onabort = () => reject(transaction.error);
    transaction.commit();
  });
}
