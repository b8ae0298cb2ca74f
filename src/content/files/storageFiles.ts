import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {markTransientNetworkError} from '@/backend/errors/transientErrors';
import {runTasks} from '@/lib/runTasks';
import {randomId} from '@/platform/device/randomId';
import {type Download, downloadFile} from '@/platform/network/download';
import {documentDirectory, exists, list, readText, remove} from '@/platform/storage/files';
import {describeFailure, hideToken} from './downloadErrors';

const STALE_CACHE_MAX_AGE_MS = 3_600_000;
const DELETIONS_AT_ONCE = 8;
/** Some systems tell a file's age in seconds; in milliseconds this was in 2001. */
const FIRST_MILLISECONDS = 1_000_000_000_000;

const source = 'DownloadUtilities';

/** The root of all downloaded content. */
export const getDocumentDir = (): string => documentDirectory;
/** Where every download lands first. */
const getCacheDir = (): string => `${documentDirectory}/caches`;

/** Downloads an address into a new file of the cache folder and gives its path. */
export async function downloadStorageFile(
  url: string,
  {method = 'GET', ...request}: Pick<Download, 'method' | 'headers' | 'body'> = {},
): Promise<string> {
  const path = `${getCacheDir()}/${randomId()}`;
  const shownUrl = hideToken(url);
  const about = {source, url: shownUrl, method};
  leaveBreadcrumb('Download: downloadStorageFile: started', about, 'process');

  let status: number | undefined;
  try {
    ({status} = await downloadFile({...request, url, path, method}));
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
  leaveBreadcrumb('Download: downloadStorageFile: succeeded', about, 'state');
  return path;
}

function leaveFailure(what: string, about: Record<string, unknown>, error: unknown): void {
  const message = `Download: downloadStorageFile: ${what}`;
  leaveBreadcrumb(message, {...about, ...describeFailure(error)}, 'error');
}

/** The text of a downloaded file, which is then no longer needed. */
export async function readAndCleanupCacheFile(path: string): Promise<string> {
  try {
    return await readText(path);
  } finally {
    void deleteCacheFileQuietly(path);
  }
}

async function deleteCacheFileQuietly(path: string): Promise<void> {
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
