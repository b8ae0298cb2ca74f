import {spawn} from 'node:child_process';
import {once} from 'node:events';
import {isVantuDatabaseError} from '@/backend/sdk/errors';
import type {FirestoreChangeEvent, LessonSignals, ProgressData} from '@/backend/sdk/wire';
import {parseGrammarGymFile} from '@/grammar-gym/file/grammarGymFile';
import {addDaysToDateKey, getDeviceTimezone, toLocalDateKeyUTC} from '@/lib/dateKeys';
import {getCurrentWeekNumber} from '@/lib/dates';
import {type RunningCloud, startCloud} from './cloud';
import {createDevice, type Device, temporaryFolder} from './testClient';

let cloud: RunningCloud;
let device: Device;
let uid: string;

beforeAll(async () => {
  cloud = await startCloud({port: 0, dataFolder: temporaryFolder()});
});

beforeEach(async () => {
  device = createDevice(cloud);
  ({uid} = await device.signUp(`${Math.random()}@example.org`));
});

afterEach(() => device.close());
afterAll(() => cloud.close());

function lesson(points: number, changes: Partial<ProgressData> = {}): ProgressData {
  return {
    bananaPoints: {addedPoints: points, currentPoints: 0},
    coins: {addedCoins: 1, currentCoins: 0},
    weekNumber: 20,
    weeklyGraph: {addedPoints: points, currentDayPoints: 0, dayNumber: 2},
    lessonCrowns: {
      crowns: 2,
      isUniqueCourse: false,
      lessonId: 1,
      nativeLanguage: 'en',
      unitId: 3,
    },
    ...changes,
  };
}

const signals = (attemptId: string, mistakes: string[]): LessonSignals => ({
  attemptId,
  dateKey: '2026-05-13',
  eventAtUtc: Date.now(),
  timezone: 'UTC',
  results: [{gameType: 'quiz', mistakeItemIds: mistakes, answeredItemIds: mistakes}],
});

test('a new account has its document at once', async () => {
  expect(await device.services.profile.getUserData()).toEqual({
    profile: expect.objectContaining({uuid: expect.stringMatching(/^[\w-]{36}$/)}),
    settings: {},
    reminders: {},
  });
});

test.each(['th', 'es'])('each unit of the path to "%s" has its grammar gym', async target => {
  const {curriculum} = device.services;
  const course = await curriculum.getCurriculum({nativeLanguage: 'en', targetLanguage: target});
  const {levels} = (course?.curriculum ?? {levels: []}) as {levels: {units: string[]}[]};
  const places = levels.flatMap(({units}) => units).map((_, index) => index + 1);
  const gyms = parseGrammarGymFile(await curriculum.getGrammarGym({targetLanguage: target}));
  expect(gyms.map(({unit}) => unit)).toEqual(places);
});

test('a finished lesson counts once, however often it is sent', async () => {
  const {progress} = device.services;
  const attempt = signals('attempt 1', ['a0301002', 'a0301102']);
  await progress.batchUpdateProgressData('th', lesson(200), attempt);
  await expect(progress.batchUpdateProgressData('th', lesson(200), attempt)).rejects.toMatchObject({
    code: 'DUPLICATE_ATTEMPT',
  });
  // Recorded anew after a crash, it may come with other totals.
  const review = (currentPoints: number) =>
    lesson(0, {
      lessonCrowns: undefined,
      finishedAtUtc: 7,
      bananaPoints: {addedPoints: 0, currentPoints},
    });
  await progress.batchUpdateProgressData('th', review(0));
  await expect(progress.batchUpdateProgressData('th', review(200))).rejects.toMatchObject({
    code: 'DUPLICATE_ATTEMPT',
  });

  expect(await progress.getUserLanguageProgress('th', 'v2')).toMatchObject({
    bananas: 200,
    goal: {weekNumber: 20, weeklyGraphData: [0, 0, 200, 0, 0, 0, 0]},
    progress: {3: {1: 2}},
    lastCompletedLesson: {unit: 3, lesson: 1},
  });
  const weak = await progress.getWeakVocab('th', {nativeLanguage: 'en'});
  expect(weak).toMatchObject({items: [{wordId: 'a0301002', mistakeCount: 1}]});
  await progress.clearWeakVocab('th', ['a0301002']);
  expect(await progress.getWeakVocab('th', {nativeLanguage: 'en'})).toEqual({items: []});
});

test('each part of the progress can be written on its own', async () => {
  const {progress} = device.services;
  const crownsOf = (unit: number, lesson: number, wrongAnswers: number, isUnique = false) =>
    progress.updateUserCrowns('th', unit, lesson, wrongAnswers, false, false, isUnique, 'en');
  await crownsOf(3, 1, 0);
  await crownsOf(3, 1, 9);
  await crownsOf(1, 2, 4, true);
  await progress.updateUserLessonCrowns('th', 5, 2, 1);
  await progress.bulkCopyUnits('th', [{from: 3, to: 5}]);
  await progress.updateCoins('th', 10);
  await progress.updateUserCoins('th', 10, 5);
  await progress.updateUserBananaPoints('th', 0, 30);
  await progress.updateWeekNumber('th', 20);
  await progress.updateWeeklyGraph('th', 2, 0, 30);
  await progress.updateUserChatbot('th', 4);
  await progress.updateUserAITutor('th', 'lesson_1', {completedAt: 7, crown: 2});
  await progress.updateExtraContentEligibility('th', true);
  expect(await progress.getUserLanguageProgress('th')).toEqual({
    bananas: 30,
    coins: 15,
    goal: {weekNumber: 20, weeklyGraphData: [0, 0, 30, 0, 0, 0, 0]},
    isExtraContentAvailable: true,
    lastCompletedLesson: {unit: 5, lesson: 2},
    progress: {3: {1: 3}, 5: {1: 3, 2: 1}},
    progressAITutor: {lesson_1: {completed: true, completedAt: 7, crown: 2}},
    progressChatbot: {4: true},
    uniqueProgress: {en: {1: {2: 2}}},
  });
});

test('each operation of the client has its answer', async () => {
  const {curriculum, favorites, profile, progress, settings, streak} = device.services;
  const unknown: string[] = [];
  for (const service of [curriculum, favorites, profile, progress, settings, streak]) {
    const methods = Object.entries(
      Object.getOwnPropertyDescriptors(Object.getPrototypeOf(service)),
    );
    for (const [name, {value}] of methods) {
      if (name === 'constructor' || name === 'set') continue;
      try {
        await value.call(service, {});
      } catch (error) {
        if (isVantuDatabaseError(error) && error.code === 'RESOURCE_NOT_FOUND') unknown.push(name);
      }
    }
  }
  expect(unknown).toEqual([]);
});

test('profile, streak and settings take each of their fields', async () => {
  const {profile, settings, streak} = device.services;
  const saver = {
    appliedDates: [],
    earnedDates: [],
    earnedStreakSaver: 2,
    realConsecutiveDays: 3,
  };
  await profile.setOrUpdateUserDataOnSignUp('ann@x.org', 'Ann', 'th', 'en', 'AVATAR_ONE_NEW', 'id');
  await profile.updateUserDefaultProperties({isNew: true}, 'th', 'friend', 1);
  await profile.setUserReferrerID('ben');
  await streak.updateUserCurrentStreak(4);
  await streak.updateUserLongestStreak(5);
  await streak.updateUserStreakRecords(['2026-01-05']);
  await streak.updateUserEarnedStreakSaver({...saver, earnedStreakSaver: 1});
  await streak.updateUserStreakSaver(saver);
  await streak.updateStreakSaverAppliedDates(['2026-01-04']);
  await streak.updateStreakSaverEarnedDates(['2026-01-03']);
  await streak.updateUserRealConsecutiveDays(6);
  await settings.updateIsKeyboardShortcutEnabled(true);
  expect(await profile.getUserProfile()).toMatchObject({
    email: 'ann@x.org',
    name: 'Ann',
    targetLanguage: 'th',
    nativeLanguage: 'en',
    photoURL: 'AVATAR_ONE_NEW',
    uuid: 'id',
    user: {isNew: true},
    referrer: 'friend',
    referrerId: 'ben',
    dateLastPlayed: 1,
    currentStreak: 4,
    longestStreak: 5,
    streakRecords: ['2026-01-05'],
    streakSaver: {
      appliedDates: ['2026-01-04'],
      earnedDates: ['2026-01-03'],
      earnedStreakSaver: 2,
      realConsecutiveDays: 6,
    },
  });
  expect(await profile.getUserData()).toMatchObject({settings: {isKeyboardShortcutEnabled: true}});
});

test('a lesson of last week, sent late, leaves this week alone and keeps better crowns', async () => {
  const {progress} = device.services;
  await progress.batchUpdateProgressData('th', lesson(100));
  const late = lesson(50, {weekNumber: 19, bananaPoints: {addedPoints: 50, currentPoints: 0}});
  await progress.batchUpdateProgressData('th', {
    ...late,
    lessonCrowns: {crowns: 1, isUniqueCourse: false, lessonId: 1, nativeLanguage: 'en', unitId: 3},
  });
  expect(await progress.getUserLanguageProgress('th')).toMatchObject({
    bananas: 150,
    goal: {weekNumber: 20, weeklyGraphData: [0, 0, 100, 0, 0, 0, 0]},
    progress: {3: {1: 2}},
  });
});

test('who returns after most of a year starts a new weekly graph', async () => {
  const {progress} = device.services;
  const weekNumber = getCurrentWeekNumber();
  const longAgo = getCurrentWeekNumber(Date.now() - 40 * 7 * 86_400_000);
  await progress.batchUpdateProgressData('th', lesson(100, {weekNumber: longAgo}));
  await progress.batchUpdateProgressData('th', lesson(50, {weekNumber}));
  expect(await progress.getUserLanguageProgress('th')).toMatchObject({
    goal: {weekNumber, weeklyGraphData: [0, 0, 50, 0, 0, 0, 0]},
  });
});

test('other devices of the learner hear of each change, and only they', async () => {
  const stranger = createDevice(cloud);
  await stranger.signUp(`${Math.random()}@example.org`);
  const heard: FirestoreChangeEvent[] = [];
  const overheard: FirestoreChangeEvent[] = [];
  await stranger.services.websocket.connect();
  stranger.services.websocket.addListener(event => overheard.push(event));
  await device.services.websocket.connect();
  const third = new Promise<void>(resolve => {
    device.services.websocket.addListener(event => {
      heard.push(event);
      if (heard.length === 3) resolve();
    });
  });
  await device.services.settings.updateVoiceSpeed(0.8);
  await device.services.favorites.addToFavoriteWords('en', 'th', 'a0101000');
  await device.services.progress.batchUpdateProgressData('th', lesson(100));
  await third;
  expect(heard.map(({payload}) => [payload.event.document, payload.change.after])).toMatchObject([
    [`users/${uid}`, {settings: {voiceSpeed: 0.8}}],
    [`users/${uid}/favoriteWords/en_th`, {favoriteWords: {a0101000: true}}],
    [`users/${uid}/languageProgress/th`, {bananas: 100}],
  ]);
  expect(overheard).toEqual([]);
  await stranger.close();
});

test('whoever a body names, the change is the sender’s', async () => {
  const victim = createDevice(cloud);
  const other = await victim.signUp(`${Math.random()}@example.org`);
  const response = await fetch(`${device.url}/profile-service/v1/updateName`, {
    method: 'POST',
    headers: {authorization: `Bearer ${await device.auth.currentUser?.getIdToken()}`},
    body: JSON.stringify({name: 'Mallory', uid: other.uid, userId: other.uid}),
  });
  expect(response.ok).toBe(true);
  expect((await victim.services.profile.getUserData())?.profile?.name).toBe('');
  expect((await device.services.profile.getUserData())?.profile?.name).toBe('Mallory');
  await victim.close();
});

test('the third day in a row brings its reward, also when the first answer was lost', async () => {
  const timezone = getDeviceTimezone();
  const today = toLocalDateKeyUTC(Date.now(), timezone);
  const learn = (daysAgo: number) =>
    device.services.streak.recordStreakActivity({
      dateKey: addDaysToDateKey(today, -daysAgo),
      finishedAtUtc: 1_000_000_000_000 - daysAgo,
      timezone,
      enableMilestones: true,
      language: 'th',
      milestonesVersion: 2,
    });
  await learn(2);
  await learn(1);
  const reached = await learn(0);
  expect(reached).toMatchObject({currentStreak: 3, milestoneHit: {reward: {bananaPoints: 1000}}});
  expect(await learn(0)).toEqual(reached);
  // The device that sends the lesson may have counted another streak while it was alone.
  const {progress} = device.services;
  await progress.batchUpdateProgressData('th', lesson(200, {finishedAtUtc: 1_000_000_000_000}));
  expect(await progress.getUserLanguageProgress('th')).toMatchObject({bananas: 1200});
  // A late day from before the streak brings it no second time.
  expect(await learn(9)).toMatchObject({currentStreak: 3, milestoneHit: null});
  const late = lesson(100, {
    finishedAtUtc: 1_000_000_000_000 - 9,
    bananaPoints: {addedPoints: 1100, currentPoints: 0},
  });
  await progress.batchUpdateProgressData('th', late);
  expect(await progress.getUserLanguageProgress('th')).toMatchObject({bananas: 1300});
  expect(await device.services.streak.checkMigrationStatus()).toEqual({
    migrated: true,
    shouldMigrate: false,
  });
});

test('a second cloud leaves a folder in use alone', async () => {
  const dataFolder = temporaryFolder();
  const first = await startCloud({port: 0, dataFolder});
  await expect(startCloud({port: 0, dataFolder})).rejects.toThrow('already runs');
  await first.close();
  await (await startCloud({port: 0, dataFolder})).close();
});

test('killed in the middle of writes, the cloud still has all that it confirmed', async () => {
  const dataFolder = temporaryFolder();
  const child = spawn(process.execPath, ['--import=tsx', 'local-cloud/main.ts'], {
    env: {...process.env, PORT: '0', VANTU_DATA: dataFolder},
  });
  const [output] = await once(child.stdout, 'data');
  const url = /http:\S+/.exec(String(output))?.[0] ?? '';
  const writer = createDevice({url, close: async () => {}});
  await writer.signUp('eve@example.org');
  const authorization = `Bearer ${await writer.auth.currentUser?.getIdToken()}`;
  const confirmed: string[] = [];
  const write = async (series: number) => {
    for (let i = 10; i < 100; i += 1) {
      const wordId = `a01${series}00${i}`;
      await fetch(`${writer.url}/favorites-service/v1/addToFavoriteWords`, {
        method: 'POST',
        headers: {authorization},
        body: JSON.stringify({nativeLanguage: 'en', targetLanguage: 'th', wordId}),
      });
      confirmed.push(wordId);
      if (confirmed.length === 40) child.kill('SIGKILL');
    }
  };
  const writes = [1, 2, 3, 4].map(series => write(series).catch(() => {}));
  await once(child, 'exit');
  await Promise.all(writes);

  const restarted = await startCloud({port: 0, dataFolder});
  const reader = createDevice(restarted);
  await reader.signIn('eve@example.org');
  const saved = await reader.services.favorites.getFavoriteWords('en', 'th');
  expect(confirmed.length).toBeGreaterThanOrEqual(40);
  expect(Object.keys(saved?.favoriteWords ?? {})).toEqual(expect.arrayContaining(confirmed));
  await writer.close();
  await reader.close();
  await restarted.close();
});
