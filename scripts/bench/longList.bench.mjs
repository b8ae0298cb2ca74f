/*
 * Counts the frames that the browser drops while a long list is flicked. Two browsers, one with
 * pictures in the rows and one with plain boxes, get the same touches together, so the boxes show
 * how much is due to the pictures. Each round notes the frame times in the page and adds one count
 * to its list; the median of the rounds is reported for each speed.
 */
import {chromium} from '@playwright/test';
import {prepare} from '../prepare.mjs';
import {median, startCloud} from './localCloud.mjs';

export const name = 'A list of 500 rows with pictures, under the thumb';

const ROUNDS = 5;
const FLICKS = 8;
const FRAME_MS = 1000 / 60;

export async function run(executablePath) {
  await prepare();
  const cloud = await startCloud();
  const lists = [];
  try {
    for (const query of ['gallery=500', 'gallery=500&plain']) {
      lists.push(await openList(executablePath, `${cloud.url}/?${query}`));
    }
    const lines = [];
    for (const slowdown of [1, 4]) {
      // The first round loads the pictures and warms up the code.
      for (let round = -1; round < ROUNDS; round++) {
        // At the same moment, so that a busy machine disturbs both.
        await Promise.all(lists.map(list => scroll(list, slowdown, round)));
      }
      // Taking the counts out with splice leaves the arrays empty for the next speed.
      const [rows, boxes] = lists.map(({dropped}) => median(dropped.splice(0)));
      lines.push(
        `${slowdown === 1 ? 'at full speed' : `${slowdown} times slower`}: ${rows} frames dropped in ${FLICKS} flicks, ${boxes} with plain boxes`,
      );
    }
    return lines;
  } finally {
    await Promise.all(lists.map(({browser}) => browser.close()));
    await cloud.stop();
  }
}

async function openList(executablePath, url) {
  const browser = await chromium.launch({executablePath});
  const page = await browser.newPage({
    viewport: {width: 412, height: 860},
    hasTouch: true,
    isMobile: true,
  });
  await page.goto(url);
  await page.getByTestId('LongList').waitFor();
  return {browser, page, devtools: await page.context().newCDPSession(page), dropped: []};
}

/** Down and up in turns. */
async function scroll({page, devtools, dropped}, rate, round) {
  await devtools.send('Emulation.setCPUThrottlingRate', {rate});
  await page.evaluate(() => {
    globalThis.frames = [];
    const note = time => {
      frames.push(time);
      globalThis.frame = requestAnimationFrame(note);
    };
    // Notes the start and asks for the first frame; from then on the function keeps itself going
    // until it is cancelled below.
    note(performance.now());
  });
  const touch = (type, ...touchPoints) =>
    devtools.send('Input.dispatchTouchEvent', {type, touchPoints});
  // In the warm-up, -1 % 2 is -1 and counts as true, so the finger moves up from 700 to 300 and
  // the list goes down. Round 0 brings it back, from 300 to 700.
  const [start, step] = round % 2 ? [700, -40] : [300, 40];
  for (let flick = 0; flick < FLICKS; flick++) {
    await touch('touchStart', {x: 200, y: start});
    for (let move = 1; move <= 10; move++) {
      await touch('touchMove', {x: 200, y: start + move * step});
      await page.waitForTimeout(12);
    }
    await touch('touchEnd');
    // The list may coast on after the finger has left, and these frames are still noted.
    await page.waitForTimeout(500);
  }
  const frames = await page.evaluate(() => {
    cancelAnimationFrame(frame);
    return globalThis.frames;
  });
  if (round < 0) return;
  const gaps = frames.slice(1).map((time, index) => time - frames[index]);
  // A gap of 50 ms spans three frames, so two were dropped. Gaps shorter than half a frame would
  // give -1 and are held at 0.
  dropped.push(gaps.reduce((sum, gap) => sum + Math.max(0, Math.round(gap / FRAME_MS) - 1), 0));
}
