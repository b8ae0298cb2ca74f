/*
 * Reports what the offline queue itself costs when it sends its writes, beside the pauses it asks
 * for.
 */
import {measureOnPage} from './onPage.mjs';

export const name = 'Sending 500 writes that were made offline';

export async function run(chromium) {
  const {success, work, paused} = await measureOnPage(chromium, 'offlineQueuePage.ts');
  const each = work / success;
  // With 1,000 ms of work and 50,000 ms of pauses, this is 2 %.
  const share = (100 * work) / paused;
  return [
    `${success} sent, one at a time, with ${Math.round(paused / 1000)} s of pauses in between`,
    `work of the queue: ${each.toFixed(2)} ms for each, ${share.toFixed(1)} % of the pauses`,
  ];
}
