import {failWhenSilent} from './failWhenSilent';

beforeEach(() => jest.useFakeTimers());

/** Work that gives a sign every so many seconds, and ends after some signs. */
async function run(pause: number, signs: number) {
  let wasAborted = false;
  const outcome = failWhenSilent(async (onSign, signal) => {
    signal.addEventListener('abort', () => {
      wasAborted = true;
    });
    for (let sign = 0; sign < signs; sign++) {
      await new Promise(resolve => setTimeout(resolve, pause * 1000));
      onSign();
    }
    return 'done';
  }).catch((error: Error) => error.name);
  await jest.advanceTimersByTimeAsync(300_000);
  return [await outcome, wasAborted];
}

test('slow work goes on, silent work ends', async () => {
  expect(await run(10, 20)).toEqual(['done', false]);
  expect(await run(20, 1)).toEqual(['SilenceError', true]);
});

test('after a sleep of the device a connection has time to answer', async () => {
  const outcome = failWhenSilent(async () => {
    await new Promise(resolve => setTimeout(resolve, 6000));
    return 'done';
  });
  // Timers that were due meanwhile fire once.
  jest.setSystemTime(Date.now() + 3_600_000);
  await jest.advanceTimersByTimeAsync(6000);
  expect(await outcome).toBe('done');
});
