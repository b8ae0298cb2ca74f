import {chromium} from '@playwright/test';
import {openLesson, playStep, readPhrases} from '../../e2e/lessonPlayer.ts';
import {prepare} from '../prepare.mjs';
import {median, startCloud} from './localCloud.mjs';

export const name =
  'From the tap on an answer to its feedback, on a phone a quarter as fast as this machine';

const LIMIT = 100;
const SLOWER = 4;
const NEXT_STEP_MS = 1500;
const LESSON = {gameType: 'lesson', unit: '01', lesson: '01'};
const ANSWERS =
  /^(RevealingGame\..+\.card|(Translation|Listening)Game\.\d+|GamesSorting\.Option\..+|ConversationGameOption\.\d+)$/;

export async function run(executablePath) {
  await prepare();
  const cloud = await startCloud();
  const browser = await chromium.launch({
    executablePath,
    args: ['--autoplay-policy=no-user-gesture-required'],
  });
  try {
    const context = await browser.newContext({
      baseURL: cloud.url,
      hasTouch: true,
      viewport: {width: 412, height: 860},
    });
    const page = await context.newPage();
    // tsx names functions with this helper, also those that it hands to the page.
    await page.addInitScript('globalThis.__name = value => value');
    await page.addInitScript(noteFeedback);
    await openLesson(page, LESSON);
    const phrases = await readPhrases(page, LESSON.unit);
    const phone = await context.newCDPSession(page);
    const onFreeMachine = SLOWER * Math.min(...(await page.evaluate(work, 50)));
    await phone.send('Emulation.setCPUThrottlingRate', {rate: SLOWER});
    /** Other programs make a tap slower, and this work just as much. */
    const measure = async target => {
      const [now] = await page.evaluate(work, 1);
      return Math.round((await tap(page, phone, target)) * Math.min(1, onFreeMachine / now));
    };

    const times = {choice: [], verdict: []};
    const frame = page.getByTestId('GameContainer');
    while (await frame.isVisible()) {
      if ((await page.getByTestId(ANSWERS).count()) === 0) {
        await playStep(page, phrases);
        await page.waitForTimeout(NEXT_STEP_MS);
        continue;
      }
      const check = page.getByTestId('GameContinueButton');
      for (let place = 0; await check.isDisabled(); place++) {
        times.choice.push(await measure(page.getByTestId(ANSWERS).nth(place)));
      }
      times.verdict.push(await measure(check));
      await page.getByTestId('GameContinueBtn').click();
      await page.waitForTimeout(NEXT_STEP_MS);
    }
    return Object.entries(times).map(([kind, all]) => {
      const typical = median(all);
      const verdict = typical <= LIMIT ? 'within' : 'ABOVE';
      return `${kind}: ${typical} ms, at most ${Math.max(...all)} ms in ${all.length} taps (${verdict} the ${LIMIT} ms that it may take)`;
    });
  } finally {
    await browser.close();
    await cloud.stop();
  }
}

/** In the page: how long some fixed work takes, each time that it is done. */
function work(times) {
  return Array.from({length: times}, () => {
    const start = performance.now();
    for (let i = 0; i < 20_000; i++) String(i).split('');
    return performance.now() - start;
  });
}

/** Touches like a finger, which stays for a moment, and gives the time from its lifting to the new picture. */
async function tap(page, phone, target) {
  await target.scrollIntoViewIfNeeded();
  const {x, y, width, height} = await target.boundingBox();
  const touchPoints = [{x: x + width / 2, y: y + height / 2}];
  await phone.send('Input.dispatchTouchEvent', {type: 'touchStart', touchPoints});
  await page.waitForTimeout(80);
  await phone.send('Input.dispatchTouchEvent', {type: 'touchEnd', touchPoints: []});
  const feedback = await page.waitForFunction(() => globalThis.feedbackAfter);
  const time = await feedback.jsonValue();
  await page.waitForTimeout(400);
  return time;
}

/**
 * In the page: how long after the lifted finger the next picture came, as the browser itself knows, and
 * whether something else than the tapped button had changed by then.
 */
function noteFeedback() {
  let changedAt = Number.POSITIVE_INFINITY;
  addEventListener(
    'click',
    () => {
      globalThis.feedbackAfter = 0;
      changedAt = Number.POSITIVE_INFINITY;
    },
    true,
  );
  const button = '[data-testid=GameContinueButton]';
  new MutationObserver(changes => {
    if (changes.every(({target}) => (target.parentElement ?? target).closest(button))) return;
    changedAt = Math.min(changedAt, performance.now());
  }).observe(document, {attributes: true, characterData: true, childList: true, subtree: true});
  new PerformanceObserver(list => {
    const click = list.getEntriesByName('click').at(-1);
    if (click) globalThis.feedbackAfter = Math.max(click.duration, changedAt - click.startTime);
  }).observe({type: 'event', durationThreshold: 16});
}
