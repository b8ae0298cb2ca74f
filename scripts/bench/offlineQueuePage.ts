import {createAlwaysOfflineDetector, NetworkDetectionManager} from '@/backend/sdk/network';
import {OfflineQueue} from '@/backend/sdk/offlineQueue';
import {createKeyValueStoreAdapter} from '@/backend/sdk/storage';
import {createKeyValue} from '@/platform/storage/keyValue';

const WRITES = 500;

/** The real queue in the browser's real storage; only the pauses between the writes are skipped. */
async function measure() {
  const storage = createKeyValueStoreAdapter(createKeyValue('bench'));
  let stored = 0;
  let paused = 0;
  globalThis.setTimeout = ((callback: () => void, milliseconds = 0) => {
    paused += milliseconds;
    queueMicrotask(callback);
  }) as typeof setTimeout;

  const networkManager = new NetworkDetectionManager(createAlwaysOfflineDetector());
  const queue = new OfflineQueue({
    networkManager,
    maxQueueSize: WRITES,
    storageAdapter: {
      ...storage,
      setItem: (key, text) => {
        stored += text.length;
        return storage.setItem(key, text);
      },
    },
  });
  queue.setExecutor(async () => {});
  const words = {nativeLanguage: 'en', targetLanguage: 'th'};
  for (let index = 0; index < WRITES; index++) {
    await queue.add('favorites-service', 'addToFavoriteWords', {...words, wordId: `a01${index}`});
  }
  networkManager.isOnline = true;
  stored = 0;
  const start = performance.now();
  const {success} = await queue.sync();
  return {success, work: performance.now() - start, paused, stored};
}

Object.assign(globalThis, {measure});
