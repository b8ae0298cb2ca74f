import type {KeptRecords} from '../types';
import {createKeyValue} from './keyValue';

export type {KeptRecords};

/** The records stand as one text under the key. */
export function createKeptRecords<Item extends {id: string}>(
  store: string,
  key: string,
): KeptRecords<Item> {
  const values = createKeyValue(store);
  const read = (): Item[] => {
    try {
      const stored: unknown = JSON.parse(values.getString(key) || '[]');
      if (Array.isArray(stored)) return stored;
    } catch {
      // The next change writes a whole text again.
    }
    console.warn(`The stored records under ${key} can't be read`);
    return [];
  };
  return {
    load: async () => read(),
    has: async id => read().some(record => record.id === id),
    async change(put, removed = []) {
      const gone = new Set([...removed, ...put.map(({id}) => id)]);
      const others = read().filter(({id}) => !gone.has(id));
      values.set(key, JSON.stringify([...others, ...put]));
    },
  };
}
