import {chromium} from '@playwright/test';
import {prepare} from '../prepare.mjs';
import {median, startCloud} from './localCloud.mjs';

export const name = 'Scrolling the course path on a slow phone (4 times slower processor)';

const ROUNDS = 7;
const ROW = 112;
const ROWS_IN_ROUND = 14;
const PLAIN_LIST = `<body style="margin:0">${`<div style="height:${ROW}px">A row</div>`.repeat(120)}`;

export async function run(executablePath) {
  await prepare();
  const cloud = await startCloud();
  const browser = await chromium.launch({executablePath});
  try {
    const context = await browser.newContext({viewport: {width: 412, height: 860}});
    const path = await openPath(context, cloud.url);
    const plain = await context.newPage();
    await plain.setContent(PLAIN_LIST);
    const [onPath, onPlain] = [[], []];
    // In turns, so that a busy machine slows both.
    for (let round = 0; round < ROUNDS; round++) {
      onPath.push(await scrollOn(browser, path));
      onPlain.push(await scrollOn(browser, plain));
    }
    const dropped = median(onPath);
    const bare = await path.evaluate(() => globalThis.bare);
    return [
      `${percent(dropped)} of the frames are dropped (${dropped < 0.05 ? 'within' : 'ABOVE'} the 5 % that may be), ${percent(median(onPlain))} in a list of plain texts`,
      `${percent(bare.seen / bare.looks)} of the looks at it found a part without tiles`,
    ];
  } finally {
    await browser.close();
    await cloud.stop();
  }
}

const percent = value => `${(100 * value).toFixed(1)} %`;

/** The built-in curriculum with its 52 units, since the curriculum service can't be reached. */
async function openPath(context, url) {
  await context.route(/curriculum-service/, route => route.abort());
  const page = await context.newPage();
  await page.goto(url);
  await page.waitForFunction(() => globalThis.vantu?.navigation?.getCurrentRoute());
  await page.evaluate(async () => {
    vantu.store.dispatch({type: 'update_target_language', targetLanguage: 'th'});
    await vantu.firebase.auth.createUser('bench@example.org', 'a long secret');
    vantu.store.dispatch({type: 'IS_SHOW_WELCOME_MODAL', payload: false});
  });
  await page.getByTestId('CourseProgression.UnitHeader.61').waitFor();
  await page.evaluate(lookForBareParts, 3 * ROW);
  return page;
}

/** Smooth, but with nothing to see, would be no good either. At most two rows in turn have no tile. */
function lookForBareParts(height) {
  globalThis.bare = {looks: 0, seen: 0};
  setInterval(() => {
    const tiles = [...document.querySelectorAll('[data-testid^="CourseProgression.Unit"]')].map(
      tile => tile.getBoundingClientRect(),
    );
    const isBare = (top, bottom) => !tiles.some(tile => tile.bottom > top && tile.top < bottom);
    const end = innerHeight - 80; // above the tabs
    globalThis.bare.looks++;
    if (isBare(end - height, end) || isBare(115, 115 + height)) globalThis.bare.seen++;
  }, 100);
}

/** Gives the share of dropped frames. */
async function scrollOn(browser, page) {
  await page.bringToFront();
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', {rate: 4});
  await browser.startTracing(page, {categories: ['disabled-by-default-devtools.timeline.frame']});
  await devTools.send('Input.synthesizeScrollGesture', {
    x: 200,
    y: 500,
    yDistance: -ROWS_IN_ROUND * ROW,
    speed: 2000,
    gestureSourceType: 'mouse',
  });
  const {traceEvents} = JSON.parse(await browser.stopTracing());
  await devTools.detach();
  const count = event => traceEvents.filter(({name}) => name === event).length;
  return count('DroppedFrame') / count('BeginFrame');
}
