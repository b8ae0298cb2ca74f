import {type ChildProcess, spawn} from 'node:child_process';
import {once} from 'node:events';
import {mkdtemp, rm} from 'node:fs/promises';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {type BrowserContext, chromium, expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {goOffline, goOnline, readCultureNote, startAsLearner, waitForHome} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;

type Account = {email: string; password: string};

const ann: Account = {email: 'ann@example.org', password: 'secret-of-ann'};
const ben: Account = {email: 'ben@example.org', password: 'secret-of-ben'};
const languages = ['en', 'th'] as const;

async function signUp(page: Page, {email, password}: Account) {
  const isNewUser = await page.evaluate(
    async ([email, password]) => {
      const {additionalUserInfo} = await vantu.firebase.auth.createUser(email, password);
      await vantu.initializeSdk();
      return additionalUserInfo?.isNewUser;
    },
    [email, password] as const,
  );
  expect(isNewUser).toBe(true);
}

async function signIn(page: Page, {email, password}: Account) {
  await page.evaluate(
    async ([email, password]) => {
      await vantu.firebase.auth.signIn(email, password);
      await vantu.initializeSdk();
    },
    [email, password] as const,
  );
}

async function signOut(page: Page) {
  await page.evaluate(async () => {
    await vantu.firebase.auth.signOut();
    vantu.cleanupSdk();
  });
}

/** Opens the app again: Firebase knows who was signed in. */
async function start(context: BrowserContext): Promise<Page> {
  const page = await context.newPage();
  await page.goto('/');
  await page.evaluate(async () => {
    await vantu.firebase.auth.get().authStateReady();
    await vantu.initializeSdk();
  });
  return page;
}

async function restart(page: Page): Promise<Page> {
  await page.close({runBeforeUnload: false});
  return start(page.context());
}

const queueLength = (page: Page) => page.evaluate(() => vantu.sdk?.offline.queueLength);

/** The backend adds points up: it holds another sum if one write comes twice or not at all. */
const earn = (page: Page, points: number[]) =>
  page.evaluate(async points => {
    for (const added of points) await vantu.sdk?.progress.updateUserBananaPoints('th', 0, added);
  }, points);

/** What the backend holds of the signed-in learner. */
const readKept = (page: Page) =>
  page.evaluate(async ([native, target]) => {
    const words = await vantu.sdk?.favorites.getFavoriteWords(native, target);
    const progress = await vantu.sdk?.progress.getUserLanguageProgress(target);
    const document = await vantu.sdk?.profile.getUserData();
    return {...words, bananas: progress?.bananas, speed: document?.settings?.voiceSpeed};
  }, languages);

test('what was done offline reaches the right account, once and in order', async ({
  page,
  browser,
  baseURL,
}) => {
  await page.goto('/');
  await signUp(page, ann);
  await goOffline(page);
  await page.evaluate(async ([native, target]) => {
    await vantu.sdk?.favorites.addToFavoriteWords(native, target, 'a0101000');
    await vantu.sdk?.favorites.addToFavoriteWords(native, target, 'a0101001');
    await vantu.sdk?.settings.updateVoiceSpeed(0.5);
    await vantu.sdk?.favorites.removeFromFavoriteWords(native, target, 'a0101000');
    await vantu.sdk?.settings.updateVoiceSpeed(0.75);
  }, languages);
  await earn(page, [1, 10]);

  const app = await restart(page);
  // Of each setting and each word only the newest write.
  await expect.poll(() => queueLength(app)).toBeGreaterThanOrEqual(5);

  // Somebody else uses the device meanwhile.
  await signOut(app);
  await goOnline(app);
  await signUp(app, ben);
  await earn(app, [100]);
  await expect.poll(() => readKept(app)).toEqual({favoriteWords: {}, bananas: 100});
  await signOut(app);

  const secondContext = await browser.newContext({baseURL});
  const second = await secondContext.newPage();
  await second.goto('/');
  await signIn(second, ann);
  const changed = second.evaluate(
    () =>
      new Promise<string>(resolve => {
        vantu.sdk?.websocket.addRoutedListener({
          favoriteWordsAny: (native, target) => resolve(`${native} ${target}`),
        });
      }),
  );
  await expect.poll(() => second.evaluate(() => vantu.sdk?.websocket.isConnected())).toBe(true);

  await signIn(app, ann);
  expect(await changed).toBe('en th');
  const kept = {favoriteWords: {a0101001: true}, bananas: 11, speed: 0.75};
  await expect.poll(() => readKept(second)).toEqual(kept);
  await expect.poll(() => queueLength(app)).toBe(0);
  expect(await readKept(second)).toEqual(kept);
  await secondContext.close();
});

test('two tabs send what was done in both of them once', async ({page}) => {
  await page.goto('/');
  await signUp(page, ann);
  await goOffline(page);
  await earn(page, [1, 10, 100]);
  const second = await start(page.context());
  await expect.poll(() => queueLength(second)).toBeGreaterThanOrEqual(3);
  await earn(second, [1000, 10_000]);

  await Promise.all([goOnline(page), goOnline(second)]);
  for (const tab of [page, second]) await expect.poll(() => queueLength(tab)).toBe(0);
  expect(await readKept(page)).toMatchObject({bananas: 11_111});
});

test('a browser that is killed has kept what was written just before', async ({
  baseURL,
  launchOptions,
}) => {
  const profile = await mkdtemp(join(tmpdir(), 'vantu-'));
  const open = () => chromium.launchPersistentContext(profile, {...launchOptions, baseURL});
  const killed = await open();
  const page = await killed.newPage();
  await page.goto('/');
  await signUp(page, ann);
  await goOffline(page);
  await page.evaluate(async ([native, target]) => {
    await vantu.sdk?.favorites.addToFavoriteWords(native, target, 'a0101000');
  }, languages);
  const browser = await killed.newCDPSession(page);
  await browser.send('Browser.crash').catch(() => {});

  const context = await open();
  const next = await start(context);
  const savedWords = () =>
    next.evaluate(
      async ([native, target]) => vantu.sdk?.favorites.getFavoriteWords(native, target),
      languages,
    );
  await expect.poll(savedWords).toEqual({favoriteWords: {a0101000: true}});
  await context.close();
  await rm(profile, {recursive: true});
});

test('after the browser has closed its databases, a page opens lessons and keeps what they bring', async ({
  page,
}) => {
  await page.addInitScript(() => {
    const databases: IDBDatabase[] = [];
    const {open} = IDBFactory.prototype;
    IDBFactory.prototype.open = function (name, version) {
      const opening = open.call(this, name, version);
      opening.addEventListener('success', () => databases.push(opening.result));
      return opening;
    };
    Object.assign(globalThis, {
      closeDatabases() {
        for (const database of databases) database.close();
      },
    });
  });
  // As Safari does to pages in the background.
  const closeDatabases = () => page.evaluate('closeDatabases()');
  await startAsLearner(page);
  await closeDatabases();
  await page.evaluate(() =>
    vantu.navigation.navigate('download-screen', {unit: '01', lesson: '01', isLessonRelated: true}),
  );
  await expect(page.getByTestId('GameContainer')).toBeVisible();

  await closeDatabases();
  await goOffline(page);
  await readCultureNote(page);
  await expect(page.getByTestId('ResultScene')).toBeVisible();
  const crowns = () => page.evaluate(() => vantu.store.getState().profileProgress.unitCrowns);
  await expect.poll(crowns).toEqual({1: {9: 3}});
  const waitingLessons = () =>
    page.evaluate(
      () =>
        vantu.sdk?.offline
          .getStatus()
          .operations.filter(({method}) => method === 'batchUpdateProgressData').length,
    );
  await expect.poll(waitingLessons).toBe(1);
  await page.reload();
  await waitForHome(page);
  await expect.poll(crowns).toEqual({1: {9: 3}});
  await expect.poll(waitingLessons).toBe(1);
});

test('a day learned on a network that hangs counts, also while the sign-in service is overloaded', async ({
  page,
}) => {
  await startAsLearner(page);
  const learner = () => page.evaluate(() => vantu.firebase.auth.get().currentUser?.uid);
  const uid = await learner();
  await expect
    .poll(() => page.evaluate(() => vantu.store.getState().auth.currentUser.uid))
    .toBe(uid);
  const context = page.context();
  const isOutside = (url: URL) => /-service\.|identitytoolkit|\/health/.test(url.href);
  await context.route(isOutside, () => {});
  await page.reload();
  await expect(page.getByTestId(/^CourseProgression/).first()).toBeVisible();
  await readCultureNote(page);
  await expect.poll(() => queueLength(page)).toBeGreaterThan(0);

  await context.unrouteAll();
  const overload = {error: {code: 503, message: 'The service is currently unavailable.'}};
  await context.route(
    url => url.href.includes('accounts:lookup'),
    route => route.fulfill({status: 503, json: overload}),
  );
  await page.reload();
  await expect.poll(learner).toBe(uid);
  const streak = () =>
    page.evaluate(async () => (await vantu.sdk?.profile.getUserData())?.profile?.currentStreak);
  await expect.poll(streak).toBe(1);
});

test.describe('with a backend that dies', () => {
  let dataFolder: string;
  let cloud: ChildProcess;
  let url: string;

  /** It comes back at the address it had. */
  async function startCloudProcess(port: string) {
    cloud = spawn(process.execPath, ['--import=tsx', 'local-cloud/main.ts'], {
      env: {...process.env, PORT: port, VANTU_DATA: dataFolder},
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    const [greeting] = cloud.stdout ? await once(cloud.stdout, 'data') : [];
    url = String(greeting).match(/http:\S+/)?.[0] ?? '';
  }

  async function killCloud() {
    cloud.kill('SIGKILL');
    await once(cloud, 'exit');
  }

  test.beforeEach(async () => {
    dataFolder = await mkdtemp(join(tmpdir(), 'vantu-'));
    await startCloudProcess('0');
  });
  test.afterEach(async () => {
    await killCloud();
    await rm(dataFolder, {recursive: true});
  });

  test('a replay loses and doubles nothing', async ({page}) => {
    await page.goto(url);
    await signUp(page, ann);
    await goOffline(page);
    await page.evaluate(async () => {
      for (let lesson = 0; lesson < 12; lesson++) {
        await vantu.sdk?.progress.batchUpdateProgressData(
          'th',
          {
            bananaPoints: {addedPoints: 10, currentPoints: lesson * 10},
            coins: {addedCoins: 1, currentCoins: lesson},
            weekNumber: 2,
            weeklyGraph: {addedPoints: 10, currentDayPoints: lesson * 10, dayNumber: 0},
          },
          {
            attemptId: `attempt ${lesson}`,
            dateKey: '2026-01-05',
            eventAtUtc: 1,
            timezone: 'UTC',
            results: [],
          },
        );
      }
    });
    await goOnline(page);
    await expect.poll(() => queueLength(page)).toBeLessThan(9);
    await killCloud();
    expect(await queueLength(page)).toBeGreaterThan(0);
    await startCloudProcess(new URL(url).port);
    await expect.poll(() => queueLength(page)).toBe(0);
    const progress = await page.evaluate(() => vantu.sdk?.progress.getUserLanguageProgress('th'));
    expect(progress).toMatchObject({bananas: 120, coins: 12});
  });
});
