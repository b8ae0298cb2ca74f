const TICK_MS = 3000;
const LONGEST_SILENCE_TICKS = 5;

/** Nothing was heard for about 15 seconds. */
export class SilenceError extends Error {
  override name = 'SilenceError';
}

/**
 * Ends work that hangs. The work calls `onSign` when something has come, and is left alone for as
 * long as that goes on. The signal tells it to let go of the connection.
 */
export function failWhenSilent<Result>(
  work: (onSign: () => void, signal: AbortSignal) => Promise<Result>,
): Promise<Result> {
  return new Promise((resolve, reject) => {
    const abort = new AbortController();
    // Ticks, not time: a phone that has slept has heard nothing, and the connection may still hold.
    let silentTicks = 0;
    const timer = setInterval(() => {
      if (++silentTicks < LONGEST_SILENCE_TICKS) return;
      clearInterval(timer);
      reject(new SilenceError('The server does not answer'));
      abort.abort();
    }, TICK_MS);
    const onSign = () => {
      silentTicks = 0;
    };
    work(onSign, abort.signal)
      .then(resolve, reject)
      .finally(() => clearInterval(timer));
  });
}
