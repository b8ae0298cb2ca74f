import type {VantuDatabaseSDK} from '@/backend/sdk/client';
import {type AwaitedPart, isAwaited} from '@/backend/sdk/waitingWrites';
import type {UserDocument} from '@/backend/sdk/wire';
import {countChanges, writesArrived} from '@/backend/sdk/writesOnTheWay';
import {isPlainRecord} from '@/lib/isPlainRecord';
import {wait} from '@/lib/wait';

/** A write can hang for as long as a dead connection, and screens wait for the reading. */
const LONGEST_WAIT_MS = 10_000;

const isWaiting = ({offline}: VantuDatabaseSDK, part: AwaitedPart): boolean =>
  offline.getStatus().operations.some(operation => isAwaited(operation, [part]));

/** Until the queue is sent, the backend's documents lack lessons that the learner has seen counted. */
export const hasWaitingLessons = (client: VantuDatabaseSDK): boolean =>
  isWaiting(client, 'progress');

const notYetSent = () => new Error('The backend does not have the last changes yet');

/**
 * Reads from the backend once it has all that the learner did, also without a network: an answer
 * that lacks the last lessons would take them from the learner. Fails while the writes that the answer
 * depends on can't be sent.
 */
export async function readAfterWrites<Answer>(
  client: VantuDatabaseSDK,
  read: () => Promise<Answer>,
  part: AwaitedPart = 'progress',
): Promise<Answer> {
  const known = countChanges();
  const arrived = writesArrived();
  if (arrived && !(await Promise.race([arrived, wait(LONGEST_WAIT_MS)]))) throw notYetSent();
  if (!client.offline.isEmpty) {
    await client.offline.sendUntried();
    if (isWaiting(client, part)) throw notYetSent();
  }
  const answer = await read();
  return known === countChanges() ? answer : readAfterWrites(client, read, part);
}

/** The learner's document without what was changed here and has not arrived yet. */
export function withoutWaitingFields(
  {offline}: VantuDatabaseSDK,
  document: UserDocument,
): UserDocument {
  const leaveOut = <Fields>(fields: Fields, path = '') =>
    isPlainRecord(fields)
      ? (Object.fromEntries(
          Object.entries(fields).filter(
            ([field]) => !offline.protectedPlaces.some(place => place === path + field),
          ),
        ) as Fields)
      : fields;
  const {profile, settings, ...others} = document;
  return {
    ...leaveOut(others),
    profile: leaveOut(profile, 'profile.'),
    settings: leaveOut(settings, 'settings.'),
  };
}
