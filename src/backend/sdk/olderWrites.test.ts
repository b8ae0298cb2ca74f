import type {KeptRecords} from '@/platform/storage/keptRecords';
import type {KeyValue} from '@/platform/storage/keyValue';
import {VantuDatabaseSDK} from './client';
import type {QueuedOperation} from './offlineQueue';
import {withOlderWrites} from './olderWrites';
import {createMemoryStorage, createNetwork} from './testing';
import type {ProgressData, ReminderSchedule, StreakActivity} from './wire';

const QUEUE = 'vantu-db-sdk-offline-queue';

/** The phone's; Jest would take the browser's. */
const mockTexts = new Map<string, string>();
const values: KeyValue = {
  getString: key => mockTexts.get(key),
  set: (key, text) => mockTexts.set(key, text),
  delete: key => mockTexts.delete(key),
  keys: () => [...mockTexts.keys()],
};
jest.mock('@/platform/storage/keyValue', () => ({createKeyValue: () => values}));
const phone = jest.requireActual<typeof import('@/platform/storage/keptRecords')>(
  '@/platform/storage/keptRecords.ts',
);

const operation = (id: string, method: string) => ({
  id,
  service: 'progress-service',
  method,
  params: {},
  timestamp: 1,
  retries: 0,
});

describe.each<[string, () => KeptRecords<QueuedOperation>]>([
  ['a phone, which keeps the queue in the same text', () => phone.createKeptRecords('sdk', QUEUE)],
  ['a browser', createMemoryStorage],
])('on %s', (_, createRecords) => {
  const setUp = (texts: Record<string, string>) => {
    mockTexts.clear();
    for (const [key, text] of Object.entries(texts)) mockTexts.set(key, text);
    const records = createRecords();
    return {records, open: (uid: string) => withOlderWrites(records, QUEUE, values, uid)};
  };

  test('writes of nobody belong to the first who signs in, and are sent once', async () => {
    const waiting = [operation('op_1', 'lesson'), operation('op_2', 'speed')];
    const {records, open} = setUp({[QUEUE]: JSON.stringify(waiting)});
    await open('').load(); // nobody is signed in yet
    const taken = waiting.map(operation => ({...operation, uid: 'ann', protects: []}));
    expect(await open('ann').load()).toEqual(taken);
    expect(await open('ben').load()).toEqual(taken);

    await records.change([], ['op_1', 'op_2']);
    expect(await open('ann').load()).toEqual([]);
  });

  test('writes that have a learner keep them', async () => {
    const {open} = setUp({
      [QUEUE]: JSON.stringify([operation('op_2', 'lesson')]),
      [`${QUEUE}-owner`]: 'ann',
      [`${QUEUE}-of-ben`]: JSON.stringify([operation('op_1', 'speed')]),
      [`${QUEUE}-of-eve`]: 'damaged',
    });
    expect(await open('eve').load()).toEqual([
      {...operation('op_2', 'lesson'), uid: 'ann', protects: []},
      {...operation('op_1', 'speed'), uid: 'ben', protects: []},
    ]);
  });
});

test('writes stored without what they protect mean the same as those of today', async () => {
  mockTexts.clear();
  jest.spyOn(console, 'log').mockImplementation();
  const stored = createMemoryStorage();
  const records = withOlderWrites(stored, QUEUE, values, 'ann');
  const open = () =>
    new VantuDatabaseSDK({
      environment: 'test',
      getAuthToken: async () => 'token',
      offline: {enabled: true, networkDetector: createNetwork(false).detector, records, uid: 'ann'},
    });
  const {favorites, profile, progress, settings, streak} = open();
  await favorites.addToFavoriteWords('en', 'th', 'a0101001');
  await profile.updateClickID('1');
  await profile.updateName('Ann');
  await profile.updateNativeLanguageDB('en');
  await profile.updateOnboardingChecklist({unitExam: true});
  await profile.updateOrlunePromoShownAt();
  await profile.updateUsedLanguagesIds(['th']);
  await profile.updateUserInfo({brand: 'x'});
  await progress.batchUpdateProgressData('th', {} as ProgressData);
  await progress.clearWeakVocab('th', ['a0101001']);
  await progress.updateUserLessonCrowns('th', 1, 1, 3);
  await progress.updateWeekNumber('th', 4);
  await settings.updateMarketingEmail(true, 'signup');
  await settings.updateReminders({} as ReminderSchedule);
  await settings.updateVoiceSpeed(1);
  await streak.recordStreakActivity({} as StreakActivity);
  await streak.updateAchievements([{name: 'Comet', earned: true}]);
  await streak.updateUserLastDayPlayed(1);
  const today = await stored.load();
  expect(today).toHaveLength(18);

  await stored.change(today.map(({protects: _, ...older}) => older as QueuedOperation));
  expect(await records.load()).toEqual(today);

  const restarted = open();
  await restarted.favorites.removeFromFavoriteWords('en', 'th', 'a0101001');
  await restarted.settings.updateVoiceSpeed(0.5);
  await restarted.profile.updateUserInfo({brand: 'y'});
  expect((await stored.load()).slice(16).map(({method}) => method)).toEqual([
    'removeFromFavoriteWords',
    'updateVoiceSpeed',
    'updateUserInfo',
  ]);
});
