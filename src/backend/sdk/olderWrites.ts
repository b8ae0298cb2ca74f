import type {KeptRecords} from '@/platform/storage/keptRecords';
import type {KeyValue} from '@/platform/storage/keyValue';
import type {QueuedOperation} from './offlineQueue';

const OWNER = 'vantu-db-sdk-offline-queue-owner';
const OF_LEARNER = 'vantu-db-sdk-offline-queue-of-';

/**
 * Older versions kept the waiting writes in one text without their learner, whom a second one named,
 * and those of earlier learners in texts of their own. They join the others at the first reading.
 */
export function withOlderWrites(
  records: KeptRecords<QueuedOperation>,
  queueKey: string,
  values: KeyValue,
): KeptRecords<QueuedOperation> {
  const read = (key: string, uid: string): QueuedOperation[] => {
    try {
      const stored: unknown = JSON.parse(values.getString(key) || '[]');
      return Array.isArray(stored) ? stored.map(operation => ({uid, ...operation})) : [];
    } catch {
      return [];
    }
  };
  const takeOver = async () => {
    const owner = values.getString(OWNER);
    if (!owner) return;
    const others = values.keys().filter(key => key.startsWith(OF_LEARNER));
    const ofOthers = others.flatMap(key => read(key, key.slice(OF_LEARNER.length)));
    await records.change([...read(queueKey, owner), ...ofOthers]);
    for (const key of [OWNER, ...others]) values.delete(key);
  };
  return {
    ...records,
    async load() {
      // The next start tries again; the newer writes don't depend on it.
      await takeOver().catch(error => console.warn('Older writes stay where they are:', error));
      return records.load();
    },
  };
}
