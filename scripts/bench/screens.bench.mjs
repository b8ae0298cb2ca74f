import {chromium} from '@playwright/test';
import {prepare} from '../prepare.mjs';
import {LESSON, openAsLearner} from './learner.mjs';
import {startCloud} from './localCloud.mjs';

export const name = 'Opening screens, for a learner with everything learned';

const ROUNDS = 2;
const SLOWDOWN = 4;
const MOST_MS = 700;
const LONGEST_TASK_MS = 100;

const inHome = screen => ['home', {screen}];
const inReview = (screen, params) => ['review-root', {screen, params}];
const lesson = gameType => [
  'games',
  {screen: 'games', params: {gameType, unit: '01', lesson: '01'}},
];
const SCREENS = {
  alphabet: inHome('script_screen'),
  'review tab': inHome('review_screen'),
  'profile tab': inHome('profile_screen'),
  "the tutor's lessons": ['ai-tutor'],
  search: ['unit-search', {isSearchUnit: true}],
  'choice of a course': ['course'],
  unit: ['unit', {unit: '01'}],
  'saved words': inReview('vocabulary-review-scene', {isSavedWord: true}),
  'vocabulary of the units': inReview('vocabulary-review-list'),
  conversations: inReview('dialogue-review-list'),
  'grammar gym': ['course-progression-grammar-gym-scene', {unitId: '1', pathUnitId: '1'}],
  dialogues: ['dialog-root', {screen: 'dialog-list'}],
  leaderboard: ['leaderboard'],
  settings: ['settings-root'],
  lesson: lesson('lesson'),
  exam: lesson('exam'),
  'letters to write': lesson('writing'),
};

export async function run(executablePath) {
  await prepare();
  const cloud = await startCloud();
  const browser = await chromium.launch({executablePath});
  try {
    const context = await browser.newContext({viewport: {width: 412, height: 860}});
    await context.addInitScript(watch);
    const page = await openAsLearner(context, cloud.url);
    const devTools = await context.newCDPSession(page);
    const openAll = async rate => {
      await devTools.send('Emulation.setCPUThrottlingRate', {rate: 1});
      await page.reload();
      await page.locator(LESSON).first().waitFor();
      await page.evaluate(() => {
        globalThis.longestTask = 0;
      });
      await page.waitForTimeout(5000);
      await devTools.send('Emulation.setCPUThrottlingRate', {rate});
      const times = {};
      for (const [screen, route] of Object.entries(SCREENS)) {
        times[screen] = await page.evaluate(open, route);
      }
      return {times, longestTask: await page.evaluate(() => globalThis.longestTask)};
    };

    // A busy machine only makes them longer, so the least of the rounds is nearest to the truth.
    const least = Object.fromEntries(Object.keys(SCREENS).map(screen => [screen, Infinity]));
    let longestTask = Infinity;
    for (let round = 0; round < ROUNDS; round++) {
      const {times} = await openAll(SLOWDOWN);
      for (const screen in times) least[screen] = Math.min(least[screen], times[screen]);
      longestTask = Math.min(longestTask, (await openAll(1)).longestTask);
    }
    const slowest = Object.entries(least).sort(([, a], [, b]) => b - a);
    const verdict = (value, most) => `${value <= most ? 'within' : 'ABOVE'} the ${most} ms`;
    return [
      `slowest, with a ${SLOWDOWN} times slower processor: ${slowest
        .slice(0, 4)
        .map(([screen, time]) => `${screen} ${Math.round(time)} ms`)
        .join(', ')} (${verdict(slowest[0][1], MOST_MS)} that they may take)`,
      `longest task after the start, at full speed: ${longestTask} ms (${verdict(longestTask, LONGEST_TASK_MS)} that a tap may wait)`,
    ];
  } finally {
    await browser.close();
    await cloud.stop();
  }
}

/** Notes the longest task, and when something new was last drawn where it can be seen. */
function watch() {
  globalThis.longestTask = 0;
  new PerformanceObserver(list => {
    for (const {duration} of list.getEntries()) {
      globalThis.longestTask = Math.max(globalThis.longestTask, duration);
    }
  }).observe({type: 'longtask'});
  const isInView = node => {
    const place = (node instanceof Element ? node : node.parentElement)?.getBoundingClientRect();
    return (
      place?.width > 0 && place.right > 0 && place.left < innerWidth && place.top < innerHeight
    );
  };
  new MutationObserver(changes => {
    const nodes = changes.flatMap(({addedNodes}) => [...addedNodes]);
    requestAnimationFrame(() =>
      requestAnimationFrame(() => {
        const now = performance.now();
        globalThis.changedAt = now;
        if (nodes.some(isInView)) globalThis.drawnAt = now;
      }),
    );
  }).observe(document, {subtree: true, childList: true});
}

/** Opens a screen from the path, and gives the time until it stands still. */
async function open([route, params]) {
  const wait = ms => new Promise(resolve => setTimeout(resolve, ms));
  const standStill = async () => {
    do await wait(100);
    while (performance.now() - globalThis.changedAt < 500);
  };
  const start = performance.now();
  globalThis.changedAt = globalThis.drawnAt = start;
  vantu.navigation.navigate(route, params);
  await standStill();
  const time = globalThis.drawnAt - start;
  vantu.navigation.navigate('home', {screen: 'learn_screen'}, {pop: true});
  await standStill();
  return time;
}
