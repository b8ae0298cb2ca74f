import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {markTransientNetworkError} from '@/backend/errors/transientErrors';
import {runTasks} from '@/lib/runTasks';
import {randomId} from '@/platform/device/randomId';
import {type Download, downloadFile} from '@/platform/network/download';
import {documentDirectory, exists, list, readText, remove} from '@/platform/storage/files';
import {describeFailure, hideToken} from './downloadErrors';

export const PROGRESS_ONE_THIRD = 33;
export const PROGRESS_TWO_THIRDS = 66;
export const PROGRESS_COMPLETE = 100;
const PROGRESS_INTERVAL_MS = 50;

const STALE_CACHE_MAX_AGE_MS = 3_600_000;
const DELETIONS_AT_ONCE = 8;
/** Some systems tell a file's age in seconds; in milliseconds this was in 2001. */
const FIRST_MILLISECONDS = 1_000_000_000_000;

const source = 'DownloadUtilities';

/** The root of all downloaded content. */
export const getDocumentDir = (): string => documentDirectory;
/** Where every download lands first. */
export const getCacheDir = (): string => `${documentDirectory}/caches`;

export type DownloadRequest = Pick<Download, 'method' | 'headers' | 'body'> & {
  /** Marks archives, which nobody reads as text. */
  isCacheFile?: boolean;
  /** Takes whole percentages. */
  onProgress?: (percentage: number) => void;
};

/** Downloads an address into a new file of the cache folder and gives its path. */
export async function downloadStorageFile(
  url: string,
  {isCacheFile = false, method = 'GET', onProgress, ...request}: DownloadRequest = {},
): Promise<string> {
  const path = `${getCacheDir()}/${randomId()}`;
  const shownUrl = hideToken(url);
  const about = {source, url: shownUrl, isCacheFile, method};
  leaveBreadcrumb('Download: downloadStorageFile: started', about, 'process');

  let status: number | undefined;
  try {
    const report = onProgress && throttledPercentage(onProgress);
    ({status} = await downloadFile({...request, url, path, method, onProgress: report}));
  } catch (error) {
    leaveFailure('request failed', about, error);
    throw markTransientNetworkError(error);
  }

  try {
    const isAccepted = !status || (status >= 200 && status < 300);
    const fileWritten = await exists(path);
    if (!isAccepted || !fileWritten) {
      throw new Error(
        `downloadStorageFile incomplete (status=${status || 'unknown'}, fileWritten=${fileWritten}): ${shownUrl}`,
      );
    }
  } catch (error) {
    leaveFailure('response processing failed', about, error);
    BugTracker.notify(error);
    throw error;
  }
  onProgress?.(PROGRESS_COMPLETE);
  leaveBreadcrumb('Download: downloadStorageFile: succeeded', about, 'state');
  return path;
}

function throttledPercentage(onProgress: (percentage: number) => void) {
  let last = 0;
  return (received: number, expected: number) => {
    const now = Date.now();
    if (expected <= 0 || now - last < PROGRESS_INTERVAL_MS) return;
    last = now;
    onProgress(Math.round((received / expected) * 100));
  };
}

function leaveFailure(what: string, about: Record<string, unknown>, error: unknown): void {
  const message = `Download: downloadStorageFile: ${what}`;
  leaveBreadcrumb(message, {...about, ...describeFailure(error)}, 'error');
}

/** The text of a file; nothing, and a report, when it can't be read. */
export async function readLocalFile(path: string): Promise<string | undefined> {
  try {
    return await readText(path);
  } catch (error) {
    BugTracker.notify(error);
    return undefined;
  }
}

/** The text of a downloaded file, which is then no longer needed. */
export async function readAndCleanupCacheFile(path: string): Promise<string> {
  try {
    return await readText(path);
  } finally {
    void deleteCacheFileQuietly(path);
  }
}

export async function deleteCacheFileQuietly(path: string): Promise<void> {
  try {
    if (path && (await exists(path))) await remove(path);
  } catch {
    // The next purge takes it.
  }
}

/** Deletes what failed downloads have left behind, and tells how many files that were. */
export async function purgeStaleCacheFiles(maxAgeMs = STALE_CACHE_MAX_AGE_MS): Promise<number> {
  try {
    if (!(await exists(getCacheDir()))) return 0;
    const entries = await list(getCacheDir());
    const now = Date.now();
    const stale = entries.filter(({isDirectory, modified}) => {
      const time = modified < FIRST_MILLISECONDS ? modified * 1000 : modified;
      return !isDirectory && modified > 0 && now - time > maxAgeMs;
    });
    const deletions = stale.map(({path}) => async () => {
      try {
        await remove(path);
        return 1;
      } catch {
        return 0;
      }
    });
    const removed = (await runTasks<number>(deletions, DELETIONS_AT_ONCE)).reduce(
      (sum, count) => sum + count,
      0,
    );
    leaveBreadcrumb(
      'Download: purgeStaleCacheFiles: completed',
      {source, removed, scanned: entries.length, maxAgeMs},
      'state',
    );
    return removed;
  } catch (error) {
    const {errorMessage} = describeFailure(error);
    leaveBreadcrumb('Download: purgeStaleCacheFiles: failed', {source, errorMessage}, 'error');
    return 0;
  }
}
