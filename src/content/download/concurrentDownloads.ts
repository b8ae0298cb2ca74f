import {CONTENT_INDEXES} from '@/lib/constants';
import {runTasks} from '@/lib/runTasks';
import {fetchFirebaseContent, type StorageContentMeta} from '../files/fetchFirebaseContent';
import {downloadStorageFile, readAndCleanupCacheFile} from '../files/storageFiles';
import {UNIT_SOUNDS, type UnzippedFile, unzipFile} from '../files/unzipFile';
import {validateDownloadedContent} from './contentValidation';
import {type ContentPaths, isArchive} from './unitFiles';

const TASKS_AT_ONCE = 15;

/** By position in `CONTENT_INDEXES`; what the course does not need stays out. */
export type UnitLookups = (StorageContentMeta | undefined)[];
/** The text of a file, or all files of the folder that an archive was unpacked into. */
export type UnitFileContents = (string | UnzippedFile[] | undefined)[];

/** Looks up all files of a unit side by side and fails with the first that can't be found. */
export function fetchConcurrentFirebaseContents(
  paths: ContentPaths,
  hasWriting: boolean,
  isCharacterSoundsDownloaded: boolean,
  signal?: AbortSignal,
  onStep?: () => void,
  attempts?: number,
): Promise<UnitLookups> {
  const isNeeded = (index: number) => {
    if (index === CONTENT_INDEXES.CHARACTER_SOUNDS) {
      return hasWriting && !isCharacterSoundsDownloaded;
    }
    return index !== CONTENT_INDEXES.UNIT_CHARACTER || hasWriting;
  };
  const tasks = Object.values(paths).map((path, index) => {
    onStep?.();
    return () => (isNeeded(index) ? fetchFirebaseContent(path, undefined, attempts) : undefined);
  });
  return runTasks(tasks, TASKS_AT_ONCE, signal);
}

/** Downloads what was looked up, and only when all of it has come unpacks and reads it. */
export async function downloadConcurrentStorageFiles(
  lookups: UnitLookups,
  signal: AbortSignal | undefined,
  onStep: () => void,
  isStillWanted: () => boolean,
): Promise<UnitFileContents> {
  const downloads = lookups.map((lookup, index) => {
    onStep();
    return () => lookup && downloadStorageFile(lookup.url, index === CONTENT_INDEXES.UNIT_SOUNDS);
  });
  const files = await runTasks(downloads, TASKS_AT_ONCE, signal);
  // Unpacking would overwrite the sounds of the same names that are wanted now.
  if (!isStillWanted()) return [];

  const readers = files.map((file, index) => {
    if (!file) return () => undefined;
    onStep();
    return () => (isArchive(index) ? unzipFile(file, UNIT_SOUNDS) : readContent(file));
  });
  return runTasks<UnitFileContents[number]>(readers, TASKS_AT_ONCE, signal);
}

async function readContent(file: string): Promise<string> {
  const text = await readAndCleanupCacheFile(file);
  await validateDownloadedContent(text);
  return text;
}
