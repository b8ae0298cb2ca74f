import {validateDownloadedContent} from '@/content/files/downloadFiles';
import {fetchFirebaseContent} from '@/content/files/fetchFirebaseContent';
import {downloadStorageFile, readAndCleanupCacheFile} from '@/content/files/storageFiles';
import {isPlainRecord} from '@/lib/isPlainRecord';
import {retry} from '@/lib/retry';
import {runTasks} from '@/lib/runTasks';
import type {WordsByUnit} from './wordsLearned';

const DOWNLOADS_AT_ONCE = 8;

export async function fetchWordsByUnit(
  targetLanguage: string,
  unitIds: readonly string[],
): Promise<WordsByUnit> {
  const words = await runTasks(
    unitIds.map(unitId => () => fetchWords(targetLanguage, unitId)),
    DOWNLOADS_AT_ONCE,
  );
  return Object.fromEntries(unitIds.map((unitId, index) => [unitId, words[index] ?? []]));
}

async function fetchWords(targetLanguage: string, unitId: string): Promise<unknown[]> {
  const path = `vantu/content/courses/${targetLanguage}/words/${Number(unitId)}.json`;
  let url: string;
  try {
    ({url} = await fetchFirebaseContent(path, undefined, 2));
  } catch (error) {
    // Some units teach no words.
    if (error instanceof Error && error.message.includes('storage/object-not-found')) return [];
    throw error;
  }
  if (!url) throw new Error(`No download URL for ${path}`);
  const words = await retry(
    async () =>
      validateDownloadedContent(await readAndCleanupCacheFile(await downloadStorageFile(url))),
    [0],
  );
  if (Array.isArray(words)) return words;
  return isPlainRecord(words) ? Object.values(words) : [];
}
