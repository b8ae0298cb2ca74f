import {once} from 'node:events';
import {readFile} from 'node:fs/promises';
import {createServer} from 'node:http';
import type {AddressInfo} from 'node:net';
import {expect, type Page} from '@playwright/test';
import type {AppConsoleHandle} from '@/app/start/connectModules';
import {wait} from '@/lib/wait';
import {startAsLearner} from './learner';
import {test} from './test';

declare const vantu: AppConsoleHandle;

const expectRoute = (page: Page, name: string) =>
  expect.poll(() => page.evaluate(() => vantu.navigation.getCurrentRoute()?.name)).toBe(name);

test.use({serviceWorkers: 'allow'});

test('the first start fetches texts and courses; the next one needs no network', async ({
  context,
  page,
}) => {
  let textRequests = 0;
  // Also when the texts are the last to come, they come once.
  await page.route(/en\.json$/, async route => {
    textRequests += 1;
    await wait(300);
    await route.continue();
  });
  await page.goto('/');
  await expect(page.getByTestId('SplashScene')).toBeVisible();
  await expectRoute(page, 'onboarding');
  await page.waitForFunction(() => vantu.store.getState().global.labelLanguage);
  expect(textRequests).toBe(1);

  // From then on the browser has the app's own files, as a phone has.
  await page.evaluate(() => navigator.serviceWorker.ready);
  await context.setOffline(true);
  await page.reload();
  await expectRoute(page, 'onboarding');
  await expect(page.getByTestId('SplashScene')).toHaveCount(0);
});

test('an update that lacks a file leaves the old page for a start without a network', async ({
  context,
  page,
}) => {
  const worker = await readFile('scripts/offlineWorker.js', 'utf8');
  let version = 'old';
  const asked: unknown[] = [];
  const server = createServer(({url}, response) => {
    asked.push(url);
    if (url === '/') response.end(`The ${version} page`);
    else if (url === '/offlineWorker.js') {
      response.setHeader('content-type', 'text/javascript');
      response.end(`const FILES = ["/${version}.js"];${worker}`);
    } else response.writeHead(url === '/old.js' ? 200 : 404).end();
  }).listen(0);
  await once(server, 'listening');
  await page.goto(`http://localhost:${(server.address() as AddressInfo).port}`);
  const install = () =>
    page.evaluate(async () => {
      await navigator.serviceWorker.register('/offlineWorker.js');
      await (await navigator.serviceWorker.ready).update();
    });
  const isInstalling = () =>
    page.evaluate(async () => (await navigator.serviceWorker.ready).installing !== null);
  await install();
  version = 'new';
  await install();
  await expect.poll(isInstalling).toBe(false);
  expect(asked).toContain('/new.js');

  await context.setOffline(true);
  await page.reload();
  await expect(page.getByText('The old page')).toBeVisible();
  server.close();
});

test('a newcomer does not wait for what only learners need', async ({page}) => {
  const html = await (await page.request.get('/')).text();
  const scripts = [...html.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => `${path}`);
  const files = await Promise.all(scripts.map(path => page.request.get(path)));
  const size = files.reduce((sum, file) => sum + Number(file.headers()['content-length']), 0);
  expect(size).toBeGreaterThan(0);
  expect(size).toBeLessThan(620_000);
});

test('an older tab goes on from what a newer one has stored', async ({context, page}) => {
  await page.goto('/');
  await expectRoute(page, 'onboarding');
  const newer = await context.newPage();
  await newer.goto('/');
  await newer.getByTestId('IntroScreen.StartButton').click();
  await newer.getByTestId('ListOption-th').click();
  await newer.getByTestId('LearnWithVantuScreen.ContinueButton').waitFor();
  await newer.close();

  await Promise.all([
    page.waitForEvent('load'),
    page.evaluate(() => dispatchEvent(new Event('focus'))),
  ]);
  await expect
    .poll(() => page.evaluate(() => vantu.store.getState().auth.targetLanguage))
    .toBe('th');
});

test('a page whose data somebody deletes starts anew', async ({context, page}) => {
  await startAsLearner(page);
  const {origin} = new URL(page.url());
  const browser = await context.newCDPSession(page);
  await Promise.all([
    page.waitForEvent('load'),
    browser.send('Storage.clearDataForOrigin', {origin, storageTypes: 'all'}),
  ]);
  await expectRoute(page, 'onboarding');
});

test('who has forbidden all cookies reads what is missing', async ({page}) => {
  await page.addInitScript(() =>
    Object.defineProperty(window, 'localStorage', {
      get() {
        throw new DOMException('Access is denied', 'SecurityError');
      },
    }),
  );
  await page.goto('/');
  await expect(page.getByText('Please allow cookies')).toBeVisible();
});

test('signing out leads to the first screen, also from one that both sides have', async ({
  page,
}) => {
  await startAsLearner(page);
  await page.getByTestId('CourseProgression.NavigationBar.FlagIcon').click();
  await expectRoute(page, 'course');
  await page.evaluate(() => vantu.firebase.auth.signOut());
  await expectRoute(page, 'onboarding');
});

test.describe('without the worker that keeps files', () => {
  test.use({serviceWorkers: 'block'});

  test('a screen whose code came only in part opens at the next try', async ({page}) => {
    await page.goto('/');
    await page.route(/shared-/, route => route.abort());
    await page.getByTestId('IntroScreen.StartButton').click();
    const tryAgain = page.getByTestId('LazyScreen.TryAgain');
    await tryAgain.waitFor();
    await page.unrouteAll();
    await tryAgain.click();
    await expect(page.getByTestId('ListOption-th')).toBeVisible();
  });
});
