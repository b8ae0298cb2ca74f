import {OfflineQueue} from '@/backend/sdk/offlineQueue';
import {createNetwork} from '@/backend/sdk/testing';
import {createKeyValue} from '@/platform/storage/keyValue';

const WRITES = 500;

/** The real queue in the browser's real storage; only the pauses between the writes are skipped. */
async function measure() {
  const storage = createKeyValue('bench');
  let stored = 0;
  let paused = 0;
  globalThis.setTimeout = ((callback: () => void, milliseconds = 0) => {
    paused += milliseconds;
    queueMicrotask(callback);
  }) as typeof setTimeout;

  const network = createNetwork(false);
  const queue = new OfflineQueue(async () => {}, {
    networkDetector: network.detector,
    storage: {
      ...storage,
      set: (key, text) => {
        stored += text.length;
        storage.set(key, text);
      },
    },
  });
  const words = {nativeLanguage: 'en', targetLanguage: 'th'};
  for (let index = 0; index < WRITES; index++) {
    await queue.add('favorites-service', 'addToFavoriteWords', {...words, wordId: `a01${index}`});
  }
  stored = 0;
  const start = performance.now();
  network.set(true);
  const {success} = await queue.sync();
  return {success, work: performance.now() - start, paused, stored};
}

Object.assign(globalThis, {measure});
