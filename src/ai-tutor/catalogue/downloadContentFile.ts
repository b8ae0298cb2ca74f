import {fetchFirebaseContent, readPublishedHash} from '@/content/files/fetchFirebaseContent';
import {downloadStorageFile, readAndCleanupCacheFile} from '@/content/files/storageFiles';

const LONGEST_DOWNLOAD_MS = 15_000;
/** The hash of a file that the storage tells nothing about. */
const HASH_OF_ANYTHING = '1';

type DownloadResult =
  | {status: 'missing'}
  | {status: 'unchanged'}
  | {
      status: 'downloaded';
      hashKey: string;
      /** Undefined when the file is not JSON. */
      json: unknown;
      url: string;
    };

/** Fetches a file of the tutor's catalogue, unless it is the one with the stored hash. */
export async function downloadAITutorContentFile(
  path: string,
  storedHash?: string,
): Promise<DownloadResult> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeOut = new Promise<never>((_, reject) => {
    const error = new Error(`AI Tutor download timed out: ${path}`);
    timer = setTimeout(reject, LONGEST_DOWNLOAD_MS, error);
  });
  try {
    return await Promise.race([download(path, storedHash), timeOut]);
  } finally {
    clearTimeout(timer);
  }
}

async function download(path: string, storedHash?: string): Promise<DownloadResult> {
  const isStored = (hash?: string) =>
    !!storedHash && storedHash !== HASH_OF_ANYTHING && hash === storedHash;
  const publishedHash = await readPublishedHash(path);
  if (publishedHash === null) return {status: 'missing'};
  if (isStored(publishedHash)) return {status: 'unchanged'};
  const {hashKey, url} = await fetchFirebaseContent(path);
  if (isStored(hashKey)) return {status: 'unchanged'};
  const text = await readAndCleanupCacheFile(await downloadStorageFile(url));
  return {status: 'downloaded', hashKey, json: parse(text), url};
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
}
