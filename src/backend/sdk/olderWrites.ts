import type {KeptRecords} from '@/platform/storage/keptRecords';
import type {KeyValue} from '@/platform/storage/keyValue';
import {takeTurn} from '@/platform/storage/takeTurn';
import type {QueuedOperation} from './offlineQueue';
import {type FavoriteWordId, type Place, placeOfWord} from './waitingWrites';
import {SERVICE_NAMES} from './wire';

const OWNER = 'vantu-db-sdk-offline-queue-owner';
const OF_LEARNER = 'vantu-db-sdk-offline-queue-of-';

type OlderOperation = Omit<QueuedOperation, 'uid' | 'protects'> & {uid?: string};

/** What writes protect that are not named after a field, as `updateVoiceSpeed` is. */
const PROTECTED: Readonly<Record<string, readonly Place[]>> = {
  batchUpdateProgressData: ['progress', 'onboardingChecklist'],
  recordStreakActivity: ['progress'],
  updateAchievements: ['profile.achievements'],
  updateNativeLanguageDB: ['profile.nativeLanguage'],
  updateOnboardingChecklist: ['onboardingChecklist'],
  updateReminders: ['reminders'],
  updateUserLessonCrowns: ['progress'],
};

function protectedBy({service, method, params}: OlderOperation): readonly Place[] {
  if (PROTECTED[method]) return PROTECTED[method];
  if (service === SERVICE_NAMES.FAVORITES) return [placeOfWord(params as FavoriteWordId)];
  const field = method.replace(/^update(.)/, (_, first: string) => first.toLowerCase());
  if (service === SERVICE_NAMES.SETTINGS) return [`settings.${field}` as Place];
  if (service === SERVICE_NAMES.PROFILE) return [`profile.${field}` as Place];
  return method.endsWith('/weak-vocab/clear') ? ['weakVocab'] : [];
}

/** Older versions didn't keep with a write what it protects. */
const complete = <Operation extends OlderOperation>(operation: Operation) => ({
  protects: protectedBy(operation),
  ...operation,
});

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
    if (older.length > 0) await records.change(older.map(complete));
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
      return (await records.load()).map(complete);
    },
  };
}
