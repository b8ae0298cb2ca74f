import type {KeyValue} from '@/platform/storage/keyValue';

export const QUEUE_KEY = 'vantu-db-sdk-offline-queue';
const OWNER_KEY = `${QUEUE_KEY}-owner`;

const parkedKey = (uid: string) => `${QUEUE_KEY}-of-${uid}`;

/**
 * Keeps one learner's waiting writes from reaching another account: what the last learner left is put
 * aside under their uid, and what this one left earlier comes back. A queue without an owner belongs
 * to the first who signs in. A kill between any two steps loses and doubles nothing.
 */
export function handQueueTo(uid: string, storage: KeyValue) {
  const owner = storage.getString(OWNER_KEY);
  if (owner && owner !== uid) move(storage, QUEUE_KEY, parkedKey(owner));
  if (owner !== uid) storage.set(OWNER_KEY, uid);
  // Where both stand, an earlier move was cut off, and the queue itself is the newer one.
  if (storage.getString(QUEUE_KEY)) storage.delete(parkedKey(uid));
  else move(storage, parkedKey(uid), QUEUE_KEY);
}

function move(storage: KeyValue, from: string, to: string) {
  const text = storage.getString(from);
  if (!text) return;
  storage.set(to, text);
  storage.delete(from);
}
