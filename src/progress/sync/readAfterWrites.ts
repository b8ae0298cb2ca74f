import type {VantuDatabaseSDK} from '@/backend/sdk/client';
import {type AwaitedPart, isAwaited} from '@/backend/sdk/waitingWrites';
import type {UserDocument} from '@/backend/sdk/wire';
import {isPlainRecord} from '@/lib/isPlainRecord';
import {wait} from '@/lib/wait';

/** A write can hang for as long as a dead connection, and screens wait for the reading. */
const LONGEST_WAIT_MS = 10_000;

const onTheWay = new Set<Promise<unknown>>();
let changesSeen = 0;

/** Has readings wait for this write; one that already runs is done again. */
export function readingWaitsFor<Answer>(write: Promise<Answer>): Promise<Answer> {
  repeatReadings();
  onTheWay.add(write);
  const arrived = () => onTheWay.delete(write);
  write.then(arrived, arrived);
  return write;
}

/** For a change that comes from elsewhere: the answer of a reading that already runs may lack it. */
export function repeatReadings() {
  changesSeen += 1;
}

const isWaiting = ({offline}: VantuDatabaseSDK, part: AwaitedPart): boolean =>
  offline.getStatus().operations.some(operation => isAwaited(operation, part));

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
  const known = changesSeen;
  if (onTheWay.size > 0) {
    const arrived = Promise.allSettled(onTheWay).then(() => true);
    if (!(await Promise.race([arrived, wait(LONGEST_WAIT_MS)]))) throw notYetSent();
  }
  if (!client.offline.isEmpty) {
    await client.offline.sendUntried();
    if (isWaiting(client, part)) throw notYetSent();
  }
  const answer = await read();
  return known === changesSeen ? answer : readAfterWrites(client, read, part);
}

/** The learner's document without what was changed here and still waits to be sent. */
export function withoutWaitingFields(
  {offline}: VantuDatabaseSDK,
  document: UserDocument,
): UserDocument {
  const waiting = offline.getStatus().operations.flatMap(({protects}) => protects);
  const leaveOut = <Fields>(fields: Fields, path = '') =>
    isPlainRecord(fields)
      ? (Object.fromEntries(
          Object.entries(fields).filter(
            ([field]) => !waiting.some(place => place === path + field),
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
