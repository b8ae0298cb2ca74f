import {ENGLISH_LANGUAGE_CODE} from '@/lib/constants';
import {failWhenSilent} from '@/lib/failWhenSilent';
import {httpFetch} from '@/lib/http';
import {
  CHINA_SERVER_FETCH_CONTENT_BY_PATH_URL,
  CHINA_SERVER_FETCH_CONTENT_URL,
  CHINA_SERVER_ZIP_DOWNLOAD_URL,
} from '@/platform/addresses';
import {settings} from '@/platform/settings';
import type {FindFile} from '../files/downloadFiles';
import type {StorageContentMeta} from '../files/fetchFirebaseContent';
import {
  type DownloadRequest,
  downloadStorageFile,
  readAndCleanupCacheFile,
} from '../files/storageFiles';

const JSON_BODY = {'Content-Type': 'application/json'};
const pathRequest = (path: string) => ({
  method: 'POST',
  // The server expects the token alone, without a scheme before it.
  headers: {Authorization: settings.chinaServerToken ?? '', ...JSON_BODY},
  body: JSON.stringify({isProd: true, path}),
});

/** Archives come without a hash, but only a unit whose sounds have one counts as complete. */
const ARCHIVE_HASH = 'china';

/** The address of an archive. Pictures are the same for all languages. */
export const buildScaleWayPaths = (
  kind: 'images' | 'audio',
  fileName: string,
  language = '',
): string =>
  kind === 'images'
    ? `${CHINA_SERVER_ZIP_DOWNLOAD_URL}/image/aa/${fileName}`
    : `${CHINA_SERVER_ZIP_DOWNLOAD_URL}/sounds/${language}/${fileName}`;

/** Finds the files of the cloud storage on the content server for China. */
export const findOnServer: FindFile = async path => {
  if (path.endsWith('.zip')) {
    const [fileName = '', folder] = path.split('/').reverse();
    const url = buildScaleWayPaths(folder === 'images' ? 'images' : 'audio', fileName, folder);
    const download = (request?: DownloadRequest) => downloadStorageFile(url, request);
    return {url, hash: ARCHIVE_HASH, size: 0, download};
  }
  const file = await fetchScaleWayContentUrl(path.replace(/\.json$/, '_json'));
  const url = file.url ?? '';
  const download = (request?: DownloadRequest) =>
    downloadStorageFile(CHINA_SERVER_FETCH_CONTENT_URL, {
      ...request,
      method: 'POST',
      headers: JSON_BODY,
      body: JSON.stringify({url}),
    });
  return {url, hash: String(file.hashKey ?? '').trim(), size: file.fileSize ?? 0, download};
};

/** Looks a path up. What the server says of a folder, or of a file without a hash, comes as it is. */
export const fetchScaleWayContentUrl = (path: string): Promise<Partial<StorageContentMeta>> =>
  failWhenSilent(async (_, signal) => {
    const request = {...pathRequest(path), signal};
    const response = await httpFetch(CHINA_SERVER_FETCH_CONTENT_BY_PATH_URL, request);
    const answer = await response.json();
    const hash = String(answer.hashKey ?? answer.hash ?? '').trim();
    return hash ? {...answer, fileSize: answer.fileSize ?? 0, hash, hashKey: hash} : answer;
  });

/** The language in which the server holds something under the path: the learner's, else English. */
export async function offeredLanguage(language: string, path: string): Promise<string> {
  const answer: unknown = await fetchScaleWayContentUrl(path);
  const isThere =
    (typeof answer === 'object' || typeof answer === 'string') &&
    Object.keys(answer as object).length > 0;
  return isThere ? language : ENGLISH_LANGUAGE_CODE;
}

/** For what the server answers at once, without an address to fetch it from. */
export const fetchServerDocument = async (path: string): Promise<string> =>
  readAndCleanupCacheFile(
    await downloadStorageFile(CHINA_SERVER_FETCH_CONTENT_BY_PATH_URL, pathRequest(path)),
  );
