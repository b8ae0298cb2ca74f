/*
 * Times the comparison of texts in a browser page and reports it in one line.
 */
import {measureOnPage} from './onPage.mjs';

export const name = 'Comparing what was heard with what was asked';

export async function run(chromium) {
  const milliseconds = await measureOnPage(chromium, 'compareTextsPage.ts');
  return [`300 phrases of eight words: ${milliseconds.toFixed(0)} ms`];
}
