import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {BugTracker} from '@/backend/errors/bugTracker';
import {
  isExpectedTransientError,
  markTransientNetworkError,
} from '@/backend/errors/transientErrors';
import {getDatabaseService} from '@/backend/firebase/facade';
import {failWhenSilent, SilenceError} from '@/lib/failWhenSilent';
import {wait} from '@/lib/wait';
import {storageMetadataToContentHashKey} from './contentHashKey';
import {codeOf, DownloadError} from './downloadErrors';
import {waitForAuthSession} from './waitForAuthSession';

/** Where a file of the cloud storage can be downloaded, and what tells whether it has changed. */
export type StorageContentMeta = {
  url: string;
  /** Bytes; 0 when unknown. */
  fileSize: number;
  hash: string;
  hashKey: string;
};

const LONGEST_WAIT_MS = 4000;
/** After these nobody can sign in any more, so asking again is no use. */
const FATAL_REFRESH_CODES = [
  'auth/user-disabled',
  'auth/user-not-found',
  'auth/invalid-user-token',
];

const source = 'DownloadUtilities';
const NAME = 'Download: fetchFirebaseContent:';

/**
 * Looks up a file of the cloud storage, trying again after failures that may pass. It fails with a
 * `DownloadError` whose message holds "storage/object-not-found" when there is no such file, and
 * with a `SilenceError` when the storage does not answer: after that wait the learner decides.
 */
export async function fetchFirebaseContent(
  path: string,
  onMeta?: (meta: StorageContentMeta) => void,
  attempts = 4,
): Promise<StorageContentMeta> {
  let hasWaited = false;
  const waitForSession = async () => {
    if (hasWaited) return false;
    hasWaited = true;
    return waitForAuthSession();
  };
  for (let attempt = 0; attempt < attempts; attempt++) {
    const isLast = attempt === attempts - 1;
    try {
      const meta = await lookUp(path);
      onMeta?.(meta);
      return meta;
    } catch (error) {
      if (error instanceof SilenceError) {
        leaveBreadcrumb(`${NAME} no answer`, {source, path}, 'error');
        throw markTransientNetworkError(error);
      }
      const errorCode = codeOf(error);
      if (errorCode === 'storage/unauthorized') {
        const isAllowedNow = await renewSession({path, attempt, attempts, waitForSession});
        if (isAllowedNow && !isLast) continue;
      }
      if (errorCode === 'storage/object-not-found' || errorCode === 'storage/quota-exceeded') {
        leaveBreadcrumb(
          `${NAME} ${errorCode} error`,
          {source, path, errorCode, ...whoAsks(), attempt: attempt + 1, totalAttempts: attempts},
          'error',
        );
        BugTracker.notify(error);
        throw storageError(errorCode, path);
      }
      if (isLast) {
        leaveBreadcrumb(`${NAME} retries exhausted`, {source, errorCode, path}, 'error');
        BugTracker.notify(error);
        throw new DownloadError(
          `Failed to fetch storage content after ${attempts} attempts: ${path}`,
        );
      }
      await wait(Math.min(2 ** attempt * 1000, LONGEST_WAIT_MS) + Math.floor(Math.random() * 1000));
    }
  }
  throw new DownloadError('Unknown error');
}

/** The hash of a file now: null when there is none, undefined when the storage does not tell. */
export async function readPublishedHash(path: string): Promise<string | null | undefined> {
  try {
    return (await lookUp(path)).hashKey;
  } catch (error) {
    return codeOf(error) === 'storage/object-not-found' ? null : undefined;
  }
}

async function lookUp(path: string): Promise<StorageContentMeta> {
  const {storage} = getDatabaseService;
  const file = await failWhenSilent((_, signal) => storage.lookUpFile(path, signal));
  const hash = storageMetadataToContentHashKey(file);
  leaveBreadcrumb(`${NAME} succeeded`, {source, path, fileSize: file.size}, 'state');
  return {url: file.url, fileSize: file.size, hash, hashKey: hash};
}

type Refusal = {
  path: string;
  attempt: number;
  attempts: number;
  /** Waits only once in a lookup. */
  waitForSession: () => Promise<boolean>;
};

/**
 * Storage refuses learners whose token is too old, and everybody until the stored sign-in has been
 * read. Tells whether the next attempt may succeed.
 */
async function renewSession({path, attempt, attempts, waitForSession}: Refusal) {
  const user = currentUser();
  const willRetry = attempt < attempts - 1;
  leaveBreadcrumb(
    `${NAME} storage/unauthorized error`,
    {
      source,
      attempt: attempt + 1,
      isEmailVerified: user?.emailVerified ?? false,
      path,
      retriesRemaining: attempts - attempt - 1,
      userEmail: user?.email || 'no-email',
      ...whoAsks(),
    },
    'error',
  );
  const tokenRefreshed = user ? await refreshToken(path, !willRetry) : false;
  const isSessionFound = !user && (await waitForSession());
  const isAllowedNow = tokenRefreshed || isSessionFound;

  let outcome = user ? 'token refresh failed' : 'no session yet';
  if (isSessionFound) outcome = 'session hydrated';
  if (tokenRefreshed) outcome = 'token refreshed';
  let next = isAllowedNow ? 'retrying' : 'waiting before retry';
  if (!willRetry) next = 'no attempts left';
  leaveBreadcrumb(
    `${NAME} ${outcome}, ${next}`,
    {source, path, tokenRefreshed, willRetry, ...whoAsks()},
    'process',
  );
  return isAllowedNow;
}

async function refreshToken(path: string, isLast: boolean): Promise<boolean> {
  try {
    return Boolean(await failWhenSilent(async () => currentUser()?.getIdToken(true)));
  } catch (error) {
    const errorCode = codeOf(error);
    const isFatal = FATAL_REFRESH_CODES.includes(errorCode);
    const refreshErrorMessage = error instanceof Error ? error.message : 'unknown';
    leaveBreadcrumb(
      `${NAME} token refresh failed`,
      {source, errorCode, path, refreshErrorMessage, userId: whoAsks().userId},
      'error',
    );
    if ((isFatal || isLast) && !isExpectedTransientError(error)) BugTracker.notify(error);
    if (isFatal) throw storageError('storage/unauthorized', path);
    return false;
  }
}

const currentUser = () => getDatabaseService.auth.get().currentUser;

function whoAsks() {
  const user = currentUser();
  return {isUserAuthenticated: Boolean(user), userId: user?.uid ?? 'no-user'};
}

const storageError = (code: string, path: string) =>
  new DownloadError(`Storage error: ${code} for path: ${path}`);
