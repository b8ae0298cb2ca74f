import type {OnProgress} from '../files/downloadFiles';

/** Every file is looked up, downloaded and read. */
const STEPS_OF_FILE = 3;
/** Kept back for the moment in which the unit joins the downloaded ones. */
const LAST_PERCENT = 10;

/** Gives a function that counts one step of a download and reports the share of those done. */
export function countSteps(files: readonly unknown[], onProgress?: OnProgress): () => void {
  const total = files.length * STEPS_OF_FILE;
  let done = 0;
  return () => {
    done++;
    onProgress?.(Math.round((done / total) * 100) - LAST_PERCENT);
  };
}
