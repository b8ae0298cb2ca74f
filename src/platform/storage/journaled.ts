import type {KeyValue, TreeBatch, TreeStorage} from '../types';

const JOURNAL = '#journal';

/**
 * Makes batches atomic on a store that can only write single values: a batch is first written
 * down as one value, and carried out again at the next start if the app died half-way.
 */
export function journaled(store: KeyValue): TreeStorage {
  function apply(batch: TreeBatch, replaceAll: boolean) {
    if (replaceAll) {
      for (const key of store.keys()) if (key !== JOURNAL && !batch.has(key)) store.delete(key);
    }
    for (const [key, value] of batch) {
      if (value === null) store.delete(key);
      else store.set(key, value);
    }
  }

  return {
    async load(without = []) {
      const journal = store.getString(JOURNAL);
      if (journal) {
        const unfinished = parse(journal);
        if (unfinished) apply(new Map(unfinished.batch), unfinished.replaceAll);
        store.delete(JOURNAL);
      }
      return new Map(
        store
          .keys()
          .filter(key => !without.some(beginning => key.startsWith(beginning)))
          .map(key => [key, store.getString(key) ?? 'null']),
      );
    },
    async write(batch, replaceAll) {
      if (batch.size === 1 && !replaceAll) return apply(batch, false);
      store.set(JOURNAL, JSON.stringify({batch: [...batch], replaceAll}));
      apply(batch, replaceAll);
      store.delete(JOURNAL);
    },
  };
}

type Journal = {batch: [string, string | null][]; replaceAll: boolean};

/** Nothing of a batch was carried out when not even its journal arrived whole. */
function parse(journal: string): Journal | undefined {
  try {
    return JSON.parse(journal);
  } catch {
    return undefined;
  }
}
