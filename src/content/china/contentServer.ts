import {failWhenSilent} from '@/lib/failWhenSilent';
import {httpFetch} from '@/lib/http';
import {
  CHINA_SERVER_FETCH_CONTENT_BY_PATH_URL,
  CHINA_SERVER_FETCH_CONTENT_URL,
  CHINA_SERVER_ZIP_DOWNLOAD_URL,
} from '@/platform/addresses';
import {settings} from '@/platform/settings';
import type {FindFile} from '../files/downloadFiles';
import {downloadStorageFile, readAndCleanupCacheFile} from '../files/storageFiles';

const JSON_BODY = {'Content-Type': 'application/json'};
const pathRequest = (path: string) => ({
  method: 'POST',
  // The server expects the token alone, without a scheme before it.
  headers: {Authorization: settings.chinaServerToken ?? '', ...JSON_BODY},
  body: JSON.stringify({isProd: true, path}),
});

/** Archives come without a hash, but only a unit whose sounds have one counts as complete. */
const ARCHIVE_HASH = 'china';

/** Finds the files of the cloud storage on the content server for China. */
export const findOnServer: FindFile = async path => {
  if (path.endsWith('.zip')) {
    const url = `${CHINA_SERVER_ZIP_DOWNLOAD_URL}/${path.slice(path.search(/sounds|image/))}`;
    return {url, hash: ARCHIVE_HASH, size: 0, download: () => downloadStorageFile(url)};
  }
  // Only this server has the same order of lines for all languages.
  const name = path.replace('/incompleteLanguages', '').replace(/\.json$/, '_json');
  const {url = '', hashKey, hash, fileSize: size = 0} = await describePath(name);
  const download = () =>
    downloadStorageFile(CHINA_SERVER_FETCH_CONTENT_URL, {
      method: 'POST',
      headers: JSON_BODY,
      body: JSON.stringify({url}),
    });
  return {url, hash: String(hashKey ?? hash ?? '').trim(), size, download};
};

type PathDescription = {url?: string; hash?: string; hashKey?: string; fileSize?: number};

/** What the server says of a file or a folder. */
const describePath = (path: string): Promise<PathDescription> =>
  failWhenSilent(async (_, signal) => {
    const request = {...pathRequest(path), signal};
    return (await httpFetch(CHINA_SERVER_FETCH_CONTENT_BY_PATH_URL, request)).json();
  });

/** The language in which the server holds something under the path: the learner's, else English. */
export async function offeredLanguage(language: string, path: string): Promise<string> {
  const answer: unknown = await describePath(path);
  const isThere =
    (typeof answer === 'object' || typeof answer === 'string') &&
    Object.keys(answer as object).length > 0;
  return isThere ? language : 'en';
}

/** For what the server answers at once, without an address to fetch it from. */
export const fetchServerDocument = async (path: string): Promise<string> =>
  readAndCleanupCacheFile(
    await downloadStorageFile(CHINA_SERVER_FETCH_CONTENT_BY_PATH_URL, pathRequest(path)),
  );
