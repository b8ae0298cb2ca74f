import {chromium} from '@playwright/test';
import {build} from 'esbuild';
import {prepare} from '../prepare.mjs';
import {median, startCloud} from './localCloud.mjs';

export const name = 'Cold start of a returning learner, with a whole course on the device';

const ROUNDS = 9;
const EMPTY_APP = 'http://empty.localhost/';
/** With a lesson to tap, the app is usable. */
const FIRST_LESSON = 'CourseProgression.Unit.1.Lesson.1';

export async function run(executablePath) {
  await prepare();
  const cloud = await startCloud();
  const browser = await chromium.launch({executablePath});
  try {
    const context = await browser.newContext({viewport: {width: 412, height: 860}});
    await serveEmptyApp(context);
    await becomeLearner(context, cloud.url);
    const [app, empty] = [[], []];
    // In turns, so that a busy machine slows both.
    for (let round = 0; round < ROUNDS; round++) {
      app.push(await startTime(context, cloud.url, FIRST_LESSON));
      empty.push(await startTime(context, EMPTY_APP, 'ready'));
    }
    const ratio = median(app) / median(empty);
    return [
      `the app shows its lessons after ${Math.round(median(app))} ms, an empty app its word after ${Math.round(median(empty))} ms`,
      `${ratio.toFixed(1)} times the empty app (${ratio <= 2 ? 'within' : 'ABOVE'} the 2 times that it may take)`,
    ];
  } finally {
    await browser.close();
    await cloud.stop();
  }
}

async function startTime(context, url, testId) {
  const page = await context.newPage();
  await page.goto(url, {waitUntil: 'commit'});
  const shown = await page.waitForFunction(
    id => document.querySelector(`[data-testid="${id}"]`) && performance.now(),
    testId,
    {polling: 'raf'},
  );
  const time = await shown.jsonValue();
  await page.close();
  return time;
}

/** Signs up and downloads all units, as the app does it. */
async function becomeLearner(context, url) {
  const page = await context.newPage();
  await page.goto(url);
  await page.waitForFunction(() => globalThis.vantu?.navigation.getCurrentRoute());
  await page.evaluate(async () => {
    vantu.store.dispatch({type: 'update_target_language', targetLanguage: 'th'});
    await vantu.firebase.auth.createUser('bench@example.org', 'a long secret');
  });
  await page.getByTestId(FIRST_LESSON).waitFor();
  await page.evaluate(() => {
    vantu.store.dispatch({type: 'IS_SHOW_WELCOME_MODAL', payload: false});
    vantu.store.dispatch({type: 'offline_mode/download_all', payload: true});
  });
  await page.waitForFunction(
    () => {
      const units = Object.values(vantu.store.getState().offlineMode.normalUnits);
      return units.length > 0 && units.every(({status}) => status === 'completed');
    },
    null,
    {timeout: 180_000, polling: 500},
  );
  await page.close();
}

async function serveEmptyApp(context) {
  const {outputFiles} = await build({
    entryPoints: [new URL('emptyApp.js', import.meta.url).pathname],
    bundle: true,
    minify: true,
    write: false,
    alias: {'react-native': 'react-native-web'},
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js'],
    loader: {'.js': 'jsx', '.png': 'dataurl'},
    define: {__DEV__: 'false', global: 'globalThis', process: '{"env":{"NODE_ENV":"production"}}'},
  });
  await context.route(`${EMPTY_APP}**`, route =>
    route.fulfill(
      route.request().url().endsWith('.js')
        ? {contentType: 'text/javascript', body: outputFiles[0].text}
        : {contentType: 'text/html', body: '<div id="root"></div><script src="/app.js"></script>'},
    ),
  );
}
