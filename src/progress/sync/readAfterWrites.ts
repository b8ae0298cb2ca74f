import type {VantuDatabaseSDK} from '@/backend/sdk/client';
import {wait} from '@/lib/wait';

/** A write can hang for as long as a dead connection, and screens wait for the reading. */
const LONGEST_WAIT_MS = 10_000;

const onTheWay = new Set<Promise<unknown>>();
let writesStarted = 0;

/** Has readings wait for this write; one that already runs is done again. */
export function readingWaitsFor<Answer>(write: Promise<Answer>): Promise<Answer> {
  writesStarted += 1;
  onTheWay.add(write);
  const arrived = () => onTheWay.delete(write);
  write.then(arrived, arrived);
  return write;
}

/**
 * Reads from the backend once it has all that the learner did, also without a network: an answer
 * that lacks the last lessons would take them from the learner. Offline the reading itself fails.
 */
export async function readAfterWrites<Answer>(
  client: VantuDatabaseSDK,
  read: () => Promise<Answer>,
): Promise<Answer> {
  const known = writesStarted;
  if (onTheWay.size > 0) {
    await Promise.race([Promise.allSettled(onTheWay), wait(LONGEST_WAIT_MS)]);
  }
  if (client.offline.queueLength > 0) await client.offline.sendUntried();
  const answer = await read();
  return known === writesStarted ? answer : readAfterWrites(client, read);
}
