import {openValueStore} from '../browser/valueStore.web';
import type {TreeBatch, TreeStorage} from '../types';

export type {TreeBatch, TreeStorage};

export function createTreeStorage(name: string): TreeStorage {
  const store = openValueStore(name);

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
    load: store.load,
    async write(batch, replaceAll) {
      if (isOwner) await store.write(batch, replaceAll);
    },
  };
}
