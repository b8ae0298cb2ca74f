import type {KeptRecords} from '@/platform/storage/keptRecords';
import type {KeyValue} from '@/platform/storage/keyValue';
import {takeTurn} from '@/platform/storage/takeTurn';
import type {QueuedOperation} from './offlineQueue';

const OWNER = 'vantu-db-sdk-offline-queue-owner';
const OF_LEARNER = 'vantu-db-sdk-offline-queue-of-';

type OlderOperation = Omit<QueuedOperation, 'uid'> & {uid?: string};

/**
 * Older versions kept the waiting writes in one text without their learner. Some named the learner in
 * a second text and kept those of earlier ones in texts of their own; without one the writes belong
 * to the first who signs in. They join the others at the first reading.
 */
export function withOlderWrites(
  records: KeptRecords<QueuedOperation>,
  queueKey: string,
  values: KeyValue,
  uid: string,
): KeptRecords<QueuedOperation> {
  const read = (key: string): OlderOperation[] => {
    try {
      const stored: unknown = JSON.parse(values.getString(key) || '[]');
      return Array.isArray(stored) ? stored.filter(operation => !operation.uid) : [];
    } catch {
      return [];
    }
  };
  const takeOver = async () => {
    const others = values.keys().filter(key => key.startsWith(OF_LEARNER));
    const owner = values.getString(OWNER) || uid;
    const older = [
      ...read(queueKey).map(operation => ({...operation, uid: owner})),
      ...others.flatMap(key =>
        read(key).map(operation => ({...operation, uid: key.slice(OF_LEARNER.length)})),
      ),
    ];
    if (older.length > 0) await records.change(older);
    for (const key of [OWNER, ...others]) values.delete(key);
    // A phone keeps the queue in this very text. In a browser it would bring back what was sent.
    if (read(queueKey).length > 0) values.delete(queueKey);
  };
  let isTakenOver = !uid;
  return {
    ...records,
    async load() {
      if (!isTakenOver) {
        try {
          await takeTurn(queueKey, takeOver);
          isTakenOver = true;
        } catch (error) {
          // The next reading tries again; the newer writes don't depend on it.
          console.warn('Older writes stay where they are:', error);
        }
      }
      return records.load();
    },
  };
}
