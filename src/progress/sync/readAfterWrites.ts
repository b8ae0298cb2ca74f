import type {VantuDatabaseSDK} from '@/backend/sdk/client';
import {missNews} from '@/backend/sdk/missedNews';
import {type AwaitedPart, isAwaited} from '@/backend/sdk/waitingWrites';
import type {UserDocument} from '@/backend/sdk/wire';
import {countChanges, repeatReadings, writesArrived} from '@/backend/sdk/writesOnTheWay';
import {inTime} from '@/lib/inTime';
import {isPlainRecord} from '@/lib/isPlainRecord';

/** A write can hang for as long as a dead connection, and screens wait for the reading. */
const LONGEST_WAIT_MS = 10_000;

const isWaiting = ({offline}: VantuDatabaseSDK, part: AwaitedPart): boolean =>
  offline.getStatus().operations.some(operation => isAwaited(operation, [part]));

/**
 * Call it for all news. True while the backend's documents may lack a lesson that the learner has seen
 * counted: they have to wait then, and all is read once the lesson has arrived.
 */
export function putNewsOff({offline}: VantuDatabaseSDK): boolean {
  // The answer of a reading that already runs may lack them.
  repeatReadings();
  const isTooEarly = offline.protectedPlaces.includes('progress');
  if (isTooEarly) missNews();
  return isTooEarly;
}

function notYetSent() {
  missNews();
  return new Error('The backend does not have the last changes yet');
}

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
  if (arrived && !(await inTime(arrived, LONGEST_WAIT_MS))) throw notYetSent();
  if (!client.offline.isEmpty) {
    await client.offline.sendUntried();
    if (isWaiting(client, part)) throw notYetSent();
  }
  if (known === countChanges()) {
    const answer = await read();
    if (known === countChanges()) return answer;
  }
  return readAfterWrites(client, read, part);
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
