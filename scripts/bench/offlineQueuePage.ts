/*
 * Fills the offline queue while the network is off, then turns the network on and times one sync.
 * The bench gets the number sent, the time this took and the pauses that were asked for.
 */
import {NetworkDetectionManager} from '@/backend/sdk/network';
import {OfflineQueue, type QueuedOperation} from '@/backend/sdk/offlineQueue';
import {createNetwork} from '@/backend/sdk/testing';
import {createKeptRecords} from '@/platform/storage/keptRecords';

const WRITES = 500;

/** The real queue in the browser's real storage; only the pauses between the writes are skipped. */
async function measure() {
  let paused = 0;
  // Each timer only adds its delay to the sum and runs at once as a microtask, so the pauses are
  // counted but not waited for.
  globalThis.setTimeout = ((callback: () => void, milliseconds = 0) => {
    paused += milliseconds;
    queueMicrotask(callback);
  }) as typeof setTimeout;

  const network = createNetwork(false);
  const queue = new OfflineQueue({
    maxQueueSize: WRITES,
    networkManager: new NetworkDetectionManager(network.detector),
    records: createKeptRecords<QueuedOperation>('bench', 'queue'),
  });
  // Answers at once, so that no sending time is measured.
  queue.setExecutor(async () => ({success: true}));
  const words = {nativeLanguage: 'en', targetLanguage: 'th'};
  for (let index = 0; index < WRITES; index++) {
    await queue.add('favorites-service', 'addToFavoriteWords', {...words, wordId: `a01${index}`});
  }
  // Taken before the network comes on, so work that this sets off counts, too.
  const start = performance.now();
  network.set(true);
  const {success} = await queue.sync();
  return {success, work: performance.now() - start, paused};
}

Object.assign(globalThis, {measure});
