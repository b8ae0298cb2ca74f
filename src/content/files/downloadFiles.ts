import {isPlainRecord} from '@/lib/isPlainRecord';
import {runTasks} from '@/lib/runTasks';
import type {AppDispatch} from '@/store/rootReducer';
import {fetchFirebaseContent, readPublishedHash} from './fetchFirebaseContent';
import {downloadStorageFile, readAndCleanupCacheFile} from './storageFiles';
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
  storedHash?: string | number | null;
  /** What becomes of it; for course content, the action that stores it. */
  keep(file: FetchedFile): Kept;
};

type FoundFile = Omit<FetchedFile, 'content'> & {
  /** Gives the path of the downloaded file. */
  download(): Promise<string>;
};
/** Looks a path up at one of the places that hold the content. */
export type FindFile = (path: string) => Promise<FoundFile>;

export const findInStorage =
  (attempts?: number): FindFile =>
  async path => {
    const {url, hashKey: hash, fileSize: size} = await fetchFirebaseContent(path, attempts);
    return {hash, size, url, download: () => downloadStorageFile(url)};
  };

type DownloadOptions = {
  find?: FindFile;
  /** Asked before anything changes on the device; what is no longer wanted gives nothing. */
  isWanted?: () => boolean;
  /** Called for every file of every phase, when the phase begins. */
  onStep?: () => void;
};

/** Fetches all files or fails: first each is looked up, then each downloaded, then each read. */
export async function downloadFiles<Kept>(
  files: readonly ContentFile<Kept>[],
  {find = findInStorage(), isWanted = () => true, onStep = () => {}}: DownloadOptions = {},
): Promise<Kept[]> {
  const found = await runTasks(
    files.map(({path, isNeeded = true}) => {
      onStep();
      return () => (isNeeded ? find(path) : undefined);
    }),
    TASKS_AT_ONCE,
  );
  const downloaded = await runTasks(
    found.map(file => {
      onStep();
      return () => file?.download();
    }),
    TASKS_AT_ONCE,
  );
  // Unpacking would overwrite the sounds of the same names that are wanted now.
  if (!isWanted()) return [];

  const readers = files.flatMap((file, index) => {
    const [about, localPath] = [found[index], downloaded[index]];
    if (!about || !localPath) return [];
    onStep();
    const {hash, size, url} = about;
    return async () => file.keep({content: await readContent(localPath, file), hash, size, url});
  });
  return runTasks(readers, TASKS_AT_ONCE);
}

const readContent = async (localPath: string, {folder, schema}: ContentFile<unknown>) =>
  folder
    ? unzipFile(localPath, folder)
    : validateDownloadedContent(await readAndCleanupCacheFile(localPath), schema);

/** What the text says. Fails when that is something else than it should be, or an error's document. */
export function validateDownloadedContent(text: string, schema?: Schema): unknown {
  const content: unknown = JSON.parse(text);
  const error = isPlainRecord(content) ? content.error : undefined;
  if (isPlainRecord(error) && typeof error.code === 'number') {
    throw new Error('The downloaded file holds an error instead of content');
  }
  const damage = schema?.safeParse(content).error;
  if (damage) throw new Error('The downloaded file is damaged', {cause: damage});
  return content;
}

/** Fetches a file of the cloud storage, unless the stored one is still the same. */
export async function fetchIfChanged<Kept>(
  file: ContentFile<Kept>,
  options?: DownloadOptions,
): Promise<{status: 'missing' | 'unchanged' | 'unwanted'} | {status: 'changed'; kept: Kept}> {
  const hash = await readPublishedHash(file.path);
  if (hash === null) return {status: 'missing'};
  if (hash !== undefined && hash === file.storedHash) return {status: 'unchanged'};
  const [kept] = await downloadFiles([file], options);
  return kept === undefined ? {status: 'unwanted'} : {status: 'changed', kept};
}
