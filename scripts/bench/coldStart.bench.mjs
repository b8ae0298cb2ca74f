import {once} from 'node:events';
import {createServer} from 'node:http';
import {join} from 'node:path';
import {chromium} from '@playwright/test';
import {build} from 'esbuild';
import {prepare} from '../prepare.mjs';
import {LESSON, openAsLearner} from './learner.mjs';
import {median, startCloud} from './localCloud.mjs';

export const name = 'Cold start of a returning learner, with a whole course on the device';

const ROUNDS = 25;
const MOST = 1.9;
const PAGE =
  '<!doctype html><div id="root" style="display: flex; height: 100vh"></div><script src="/app.js"></script>';

export async function run(executablePath) {
  await prepare();
  const cloud = await startCloud();
  const emptyApp = await serveEmptyApp();
  // One for each, or else the empty app would be slower beside the other.
  const browsers = await Promise.all([0, 1].map(() => chromium.launch({executablePath})));
  try {
    const [forApp, forEmpty] = await Promise.all(
      browsers.map(browser => browser.newContext({viewport: {width: 412, height: 860}})),
    );
    const app = {page: await openAsLearner(forApp, cloud.url), target: LESSON, times: []};
    const empty = {page: await forEmpty.newPage(), target: '[data-testid=ready]', times: []};
    await empty.page.goto(emptyApp.url);
    for (let round = 0; round < ROUNDS; round++) {
      // In turns, so that a busy machine slows both.
      for (const {page, target, times} of [app, empty]) times.push(await startTime(page, target));
      // Whatever the tap reached must have answered it.
      await app.page.getByTestId('CourseProgression.LessonConfirmation.Modal').waitFor();
    }
    const ratio = median(app.times) / median(empty.times);
    return [
      `a lesson of the app can be tapped after ${Math.round(median(app.times))} ms, the word of an empty app after ${Math.round(median(empty.times))} ms`,
      `${ratio.toFixed(1)} times the empty app (${ratio <= MOST ? 'within' : 'ABOVE'} the ${MOST} times that it may take)`,
    ];
  } finally {
    await Promise.all(browsers.map(browser => browser.close()));
    emptyApp.stop();
    await cloud.stop();
  }
}

/** Loads an open tab anew: opening one takes longer than the app, and would hide what it costs. */
async function startTime(page, target) {
  await page.reload({waitUntil: 'commit'});
  const tapped = await page.waitForFunction(tap, target, {polling: 'raf'});
  const time = await tapped.jsonValue();
  // What follows the first screen must not slow the other app.
  await page.waitForTimeout(1500);
  return time;
}

/** In the page: taps the first target that a finger would reach, as soon as one is there, and gives the time. */
function tap(target) {
  const reached = [...document.querySelectorAll(target)].find(element => {
    const {x, y, width, height} = element.getBoundingClientRect();
    return element.contains(document.elementFromPoint(x + width / 2, y + height / 2));
  });
  const time = performance.now();
  reached?.click();
  return reached && time;
}

/** Gives its address. The browser keeps its code, as it does with the app's. */
async function serveEmptyApp() {
  const {outputFiles} = await build({
    entryPoints: [join(import.meta.dirname, 'emptyApp.js')],
    bundle: true,
    minify: true,
    write: false,
    alias: {'react-native': 'react-native-web'},
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js'],
    loader: {'.js': 'jsx', '.png': 'dataurl'},
    define: {__DEV__: 'false', global: 'globalThis', process: '{"env":{"NODE_ENV":"production"}}'},
  });
  const server = createServer(({url}, response) => {
    const isCode = url === '/app.js';
    response.setHeader('content-type', isCode ? 'text/javascript' : 'text/html');
    if (isCode) response.setHeader('cache-control', 'max-age=31536000, immutable');
    response.end(isCode ? outputFiles[0].contents : PAGE);
  });
  await once(server.listen(0, 'localhost'), 'listening');
  // The app has a process of its own, too.
  return {url: `http://empty.localhost:${server.address().port}`, stop: () => server.close()};
}
