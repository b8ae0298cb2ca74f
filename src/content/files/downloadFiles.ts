import {isPlainRecord} from '@/lib/isPlainRecord';
import {runTasks} from '@/lib/runTasks';
import type {AppDispatch} from '@/store/rootReducer';
import {fetchFirebaseContent} from './fetchFirebaseContent';
import {type DownloadRequest, downloadStorageFile, readAndCleanupCacheFile} from './storageFiles';
import {unzipFile} from './unzipFile';

const TASKS_AT_ONCE = 15;

/** Takes whole percentages. */
export type OnProgress = (percentage: number) => void;

/** A file as it has come; `hash` changes when the file changes. */
export type FetchedFile = {
  /** Of a text what its JSON says, of an archive all files of its folder. */
  content: unknown;
  hash: string;
  /** Bytes; 0 when unknown. */
  size: number;
  /** Anyone can read the file there. */
  url: string;
};

type Schema = {safeParse(content: unknown): {error?: Error}};

/** A file of the content: where it lies, what it holds and where it is kept. */
export type ContentFile<Kept = Parameters<AppDispatch>[0]> = {
  path: string;
  /** For a text: a file that holds anything else is damaged. */
  schema?: Schema;
  /** For an archive: where in the document directory it is unpacked. */
  folder?: string;
  isNeeded?: boolean;
  /** What becomes of it; for course content, the action that stores it. */
  keep(file: FetchedFile): Kept;
};

type FoundFile = Omit<FetchedFile, 'content'> & {
  /** Gives the path of the downloaded file. */
  download(request?: Pick<DownloadRequest, 'isCacheFile' | 'onProgress'>): Promise<string>;
};
/** Looks a path up at one of the places that hold the content. */
export type FindFile = (path: string) => Promise<FoundFile>;

export const findInStorage =
  (attempts?: number): FindFile =>
  async path => {
    const {
      url,
      hashKey: hash,
      fileSize: size,
    } = await fetchFirebaseContent(path, undefined, attempts);
    return {hash, size, url, download: request => downloadStorageFile(url, request)};
  };

type DownloadOptions = {
  find?: FindFile;
  /** Asked before anything changes on the device; what is no longer wanted gives nothing. */
  isWanted?: () => boolean;
  /** Called for every file of every phase, when the phase begins. */
  onStep?: () => void;
};

/** Fetches all files or fails: first each is looked up, then each downloaded, then each read. */
export const downloadFiles = async <Kept>(
  files: readonly ContentFile<Kept>[],
  options: DownloadOptions = {},
): Promise<Kept[]> =>
  downloadConcurrentStorageFiles(
    files,
    await fetchConcurrentFirebaseContents(files, options),
    options,
  );

/** Finds the files, each at its place in the list; one that isn't needed gives nothing. */
export function fetchConcurrentFirebaseContents(
  files: readonly Pick<ContentFile<unknown>, 'path' | 'isNeeded'>[],
  {find = findInStorage(), onStep}: Pick<DownloadOptions, 'find' | 'onStep'> = {},
): Promise<(FoundFile | undefined)[]> {
  const lookups = files.map(({path, isNeeded = true}) => {
    onStep?.();
    return () => (isNeeded ? find(path) : undefined);
  });
  return runTasks(lookups, TASKS_AT_ONCE);
}

/** Downloads what was found, and reads it when all of it has come. */
export async function downloadConcurrentStorageFiles<Kept>(
  files: readonly ContentFile<Kept>[],
  found: readonly (FoundFile | undefined)[],
  {isWanted = () => true, onStep}: Omit<DownloadOptions, 'find'> = {},
): Promise<Kept[]> {
  const downloads = files.map(({folder}, index) => {
    onStep?.();
    return () => found[index]?.download({isCacheFile: folder !== undefined});
  });
  const downloaded = await runTasks(downloads, TASKS_AT_ONCE);
  // Unpacking would overwrite the sounds of the same names that are wanted now.
  if (!isWanted()) return [];

  const readers = files.flatMap((file, index) => {
    const [about, localPath] = [found[index], downloaded[index]];
    if (!about || !localPath) return [];
    onStep?.();
    const {hash, size, url} = about;
    return async () => {
      const content = await readContent(localPath, file, isWanted);
      return file.keep({content, hash, size, url});
    };
  });
  const read = await runTasks(readers, TASKS_AT_ONCE);
  return isWanted() ? read : [];
}

const readContent = async (
  localPath: string,
  {folder, schema}: ContentFile<unknown>,
  isWanted: () => boolean,
) =>
  folder
    ? unzipFile(localPath, folder, isWanted)
    : validateDownloadedContent(await readAndCleanupCacheFile(localPath), schema);

function isErrorDocument(content: unknown): boolean {
  const error = isPlainRecord(content) ? content.error : undefined;
  return isPlainRecord(error) && typeof error.code === 'number';
}

/** Storage may answer with a document about an error. Fails on text that is not JSON. */
export const isDownloadedContentError = (text: string): boolean =>
  isErrorDocument(JSON.parse(text));

/** What the text says. Fails when that is something else than it should be, or an error's document. */
export function validateDownloadedContent(text: string, schema?: Schema): unknown {
  const content: unknown = JSON.parse(text);
  if (isErrorDocument(content)) {
    throw new Error('The downloaded file holds an error instead of content');
  }
  const damage = schema?.safeParse(content).error;
  if (damage) throw new Error('The downloaded file is damaged', {cause: damage});
  return content;
}
