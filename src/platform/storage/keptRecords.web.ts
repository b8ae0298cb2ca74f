import {openValueStore} from '../browser/valueStore.web';
import type {KeptRecords} from '../types';

export type {KeptRecords};

/** Several tabs use the same records, so each stands on its own. */
export function createKeptRecords<Item extends {id: string}>(
  store: string,
  _key: string,
): KeptRecords<Item> {
  const values = openValueStore(store);
  return {
    load: async () => [...(await values.load()).values()].map(text => JSON.parse(text)),
    has: values.has,
    change: (put, removed = []) =>
      values.write(
        new Map([
          ...removed.map(id => [id, null] as const),
          ...put.map(item => [item.id, JSON.stringify(item)] as const),
        ]),
      ),
  };
}
