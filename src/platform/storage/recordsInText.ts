import {inTurn} from '@/lib/inTurn';
import type {KeptRecords} from '../types';
import type {StorageAdapter} from './storageAdapter';

/** The records stand as one text under the key. */
export function keepInText<Item extends {id: string}>(
  storage: StorageAdapter,
  key: string,
): KeptRecords<Item> {
  const read = async (): Promise<Item[]> => {
    try {
      const stored: unknown = JSON.parse((await storage.getItem(key)) || '[]');
      if (Array.isArray(stored)) return stored;
    } catch {
      // The next change writes a whole text again.
    }
    console.warn(`The stored records under ${key} can't be read`);
    return [];
  };
  return {
    load: read,
    has: async id => (await read()).some(record => record.id === id),
    change: (put, removed = []) =>
      inTurn(`records ${key}`, async () => {
        const gone = new Set([...removed, ...put.map(({id}) => id)]);
        const others = (await read()).filter(({id}) => !gone.has(id));
        const text = JSON.stringify([...others, ...put]);
        await storage.setItem(key, text);
        // An adapter is silent when it keeps nothing.
        if ((await storage.getItem(key)) !== text) throw new Error(`${key} was not kept`);
      }),
  };
}
