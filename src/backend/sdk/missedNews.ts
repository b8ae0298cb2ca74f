import {writesArrived} from './writesOnTheWay';

/** Writes come in groups, and each brings news of its own. */
const SETTLED_MS = 1_000;
/** Between the readings that nothing but time leads to. */
const FIRST_PAUSE_MS = 10_000;
const LONGEST_PAUSE_MS = 600_000;

let readAll: (() => Promise<void>) | undefined;
let pause = FIRST_PAUSE_MS;
/** There is one as long as news are missing. */
let nextReading: ReturnType<typeof setTimeout> | undefined;

/** Takes what reads all that the backend has of the learner, which stands above the client. */
export function configureMissedNews(read: () => Promise<void>) {
  readAll = read;
}

/** For news that could not be taken, or not be read: `catchUp` or time will bring them. */
export function missNews() {
  readIn(pause);
}

/** The backend answers, and has all that was done here. */
export function catchUp() {
  pause = FIRST_PAUSE_MS;
  if (nextReading) readIn(SETTLED_MS);
}

/** The next learner has missed nothing yet. */
export function forgetMissedNews() {
  clearTimeout(nextReading);
  nextReading = undefined;
  pause = FIRST_PAUSE_MS;
}

function readIn(milliseconds: number) {
  if (!readAll) return;
  const read = readAll;
  clearTimeout(nextReading);
  nextReading = setTimeout(() => {
    // Each write that arrives would have the reading done again. `catchUp` follows the last one.
    if (writesArrived()) {
      missNews();
      return;
    }
    nextReading = undefined;
    pause = Math.min(pause * 2, LONGEST_PAUSE_MS);
    read().catch(missNews);
  }, milliseconds);
}
