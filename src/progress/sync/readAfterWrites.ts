import type {VantuDatabaseSDK} from '@/backend/sdk/client';

/**
 * Reads from the backend, but sends first what was written without a network: an answer that lacks
 * the last lessons would take them from the learner. Offline the reading itself fails.
 */
export function readAfterWrites<Answer>(
  {offline}: VantuDatabaseSDK,
  read: () => Promise<Answer>,
): Promise<Answer> {
  return offline.queueLength === 0 ? read() : offline.sync().then(read, read);
}
