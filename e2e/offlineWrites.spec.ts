import {type ChildProcess, spawn} from 'node:child_process';
import {once} from 'node:events';
import {mkdtemp, rm} from 'node:fs/promises';
import {tmpdir} from 'node:os';
import {join} from 'node:path';
import {type BrowserContext, expect, type Page} from '@playwright/test';
import type {ConsoleHandle} from '@/backend/consoleHandle';
import {goOffline, goOnline} from './learner';
import {test} from './test';

declare const vantu: ConsoleHandle;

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

/** Opens the app again as after a kill: Firebase knows who was signed in. */
async function restart(page: Page): Promise<Page> {
  const context = page.context();
  await page.close({runBeforeUnload: false});
  const next = await context.newPage();
  await next.goto('/');
  await next.evaluate(async () => {
    await vantu.firebase.auth.get().authStateReady();
    await vantu.initializeSdk();
  });
  return next;
}

const queueLength = (page: Page) => page.evaluate(() => vantu.sdk?.offline.queueLength);

// The app also tells the backend about the device and the week, whenever it gets round to it.
const LEARNERS_OWN = /^(addTo|removeFrom|batch|updateVoiceSpeed)/;

/** The learner's writes that the backend has answered, in their order. */
function recordWrites(context: BrowserContext): string[] {
  const writes: string[] = [];
  context.on('response', response => {
    const method = response.url().split('/v1/')[1] ?? '';
    if (response.ok() && LEARNERS_OWN.test(method)) {
      writes.push(`${method} ${response.request().postData()}`);
    }
  });
  return writes;
}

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

  let app = await restart(page);
  expect(await queueLength(app)).toBeGreaterThanOrEqual(5);

  // Somebody else uses the device meanwhile.
  const writes = recordWrites(app.context());
  await signOut(app);
  await goOnline(app);
  await signUp(app, ben);
  await expect.poll(() => queueLength(app)).toBe(0);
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
  app = await restart(app);
  await expect.poll(() => queueLength(app)).toBe(0);
  // The restart may hit a write between its answer and the note of it: that one is sent again.
  expect(writes.length).toBeLessThanOrEqual(6);
  expect(writes.filter((write, index) => write !== writes[index - 1])).toEqual([
    'addToFavoriteWords {"nativeLanguage":"en","targetLanguage":"th","wordId":"a0101000"}',
    'addToFavoriteWords {"nativeLanguage":"en","targetLanguage":"th","wordId":"a0101001"}',
    'updateVoiceSpeed {"voiceSpeed":0.5}',
    'removeFromFavoriteWords {"nativeLanguage":"en","targetLanguage":"th","wordId":"a0101000"}',
    'updateVoiceSpeed {"voiceSpeed":0.75}',
  ]);
  expect(await changed).toBe('en th');
  const kept = await second.evaluate(async ([native, target]) => {
    const words = await vantu.sdk?.favorites.getFavoriteWords(native, target);
    const document = await vantu.sdk?.profile.getUserData();
    return {...words, speed: document?.settings?.voiceSpeed};
  }, languages);
  expect(kept).toEqual({favoriteWords: {a0101001: true}, speed: 0.75});
  await secondContext.close();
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
    const writes = recordWrites(page.context());
    await goOnline(page);
    await expect.poll(() => writes.length).toBeGreaterThan(3);
    await killCloud();
    expect(writes.length).toBeLessThan(12);
    await startCloudProcess(new URL(url).port);
    await expect.poll(() => queueLength(page), {timeout: 25_000}).toBe(0);
    const progress = await page.evaluate(() => vantu.sdk?.progress.getUserLanguageProgress('th'));
    expect(progress).toMatchObject({bananas: 120, coins: 12});
  });
});
