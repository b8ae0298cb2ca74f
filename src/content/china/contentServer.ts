import {httpFetch} from '@/lib/http';
import {
  CHINA_SERVER_FETCH_CONTENT_BY_PATH_URL,
  CHINA_SERVER_FETCH_CONTENT_URL,
  CHINA_SERVER_ZIP_DOWNLOAD_URL,
} from '@/platform/addresses';
import {getFirebaseImageScale} from '@/platform/media/imageScale';
import {settings} from '@/platform/settings';
import {readText} from '@/platform/storage/files';
import type {OnProgress} from '../download/fetchUnitContent';
import type {StorageContentMeta} from '../files/fetchFirebaseContent';
import {downloadStorageFile} from '../files/storageFiles';
import {type UnzippedFile, unzipFile} from '../files/unzipFile';

const AUTH_TOKEN = settings.chinaServerToken ?? '';
const JSON_BODY = {'Content-Type': 'application/json'};
/** The server expects the token alone, without a scheme before it. */
const pathRequest = (path: string) => ({
  headers: {Authorization: AUTH_TOKEN, ...JSON_BODY},
  body: JSON.stringify({isProd: true, path}),
});

/** The server names a file by its path in the cloud storage, with another ending. */
export const serverPath = (storagePath: string): string => storagePath.replace(/\.json$/, '_json');

/** Looks up a file. What the server says of a folder, or of a file without a hash, comes as it is. */
export async function fetchScaleWayContentUrl(path: string): Promise<Partial<StorageContentMeta>> {
  const request = {method: 'POST', ...pathRequest(path)};
  const response = await httpFetch(CHINA_SERVER_FETCH_CONTENT_BY_PATH_URL, request);
  const answer = await response.json();
  const hash = String(answer.hashKey ?? answer.hash ?? '').trim();
  return hash ? {...answer, fileSize: answer.fileSize ?? 0, hash, hashKey: hash} : answer;
}

/** The language in which the server holds something under the path: the learner's, else English. */
export async function offeredLanguage(language: string, path: string): Promise<string> {
  const answer: unknown = await fetchScaleWayContentUrl(path);
  const isThere =
    (typeof answer === 'object' || typeof answer === 'string') &&
    Object.keys(answer as object).length > 0;
  return isThere ? language : 'en';
}

type ServerFile = {text: string; hash: string; size: number};

/** The text of a file with its hash and size. */
export async function fetchServerFile(path: string, onProgress?: OnProgress): Promise<ServerFile> {
  const {url = '', hashKey: hash = '', fileSize: size = 0} = await fetchScaleWayContentUrl(path);
  const text = await postForText(CHINA_SERVER_FETCH_CONTENT_URL, {
    headers: JSON_BODY,
    body: JSON.stringify({url}),
    onProgress,
  });
  return {text, hash: hash.trim(), size};
}

/** For what the server answers at once, without an address to fetch it from. */
export const fetchServerDocument = (path: string, onProgress?: OnProgress): Promise<string> =>
  postForText(CHINA_SERVER_FETCH_CONTENT_BY_PATH_URL, {...pathRequest(path), onProgress});

type PostRequest = {headers: Record<string, string>; body: string; onProgress?: OnProgress};

async function postForText(url: string, {headers, body, onProgress}: PostRequest) {
  return readText(await downloadStorageFile(url, false, headers, onProgress, 'POST', body));
}

/** The address of an archive. Pictures are the same for all languages. */
export const buildScaleWayPaths = (
  kind: 'images' | 'audio',
  fileName: string,
  language = '',
): string =>
  kind === 'images'
    ? `${CHINA_SERVER_ZIP_DOWNLOAD_URL}/image/aa/${fileName}`
    : `${CHINA_SERVER_ZIP_DOWNLOAD_URL}/sounds/${language}/${fileName}`;

export const unitImagesArchive = (unit: string): string =>
  buildScaleWayPaths('images', `unit${unit}@${getFirebaseImageScale()}x.zip`);

export const fetchServerArchive = async (url: string, folder: string): Promise<UnzippedFile[]> =>
  unzipFile(await downloadStorageFile(url, true), folder);
