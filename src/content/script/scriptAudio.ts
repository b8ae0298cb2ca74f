import {runTasks} from '@/lib/runTasks';
import {exists, move} from '@/platform/storage/files';
import {createKeyValue} from '@/platform/storage/keyValue';
import {downloadFiles} from '../files/downloadFiles';
import {fetchFirebaseContent} from '../files/fetchFirebaseContent';
import {downloadStorageFile, getDocumentDir} from '../files/storageFiles';
import {removeDirectoryRecursive} from '../files/unzipFile';

const FOLDER = 'script_audio';
const STAGING = 'script_audio_staging';
const DOWNLOADS_AT_ONCE = 16;

/** The storage path of each kept recording, by the name under which it is kept. */
const owners = createKeyValue('script_audio');
/** By storage path, so that all who ask for a recording share one download. */
const fetches = new Map<string, Promise<string>>();
/** Archives are unpacked one after another; this never fails. */
let archives: Promise<unknown> = Promise.resolve();

const lastSegment = (path: string) => path.slice(path.lastIndexOf('/') + 1);
const onDevice = (keptPath: string) => `${getDocumentDir()}/${keptPath}`;

/** Two languages may use the same file name; the second then gets a number in front of it. */
function keptPathOf(audioPath: string): string {
  const segment = lastSegment(audioPath);
  for (let number = 1; ; number++) {
    const name = number === 1 ? segment : `${number}-${segment}`;
    const owner = owners.getString(name);
    if (owner === undefined) owners.set(name, audioPath);
    if (owner === undefined || owner === audioPath) return `${FOLDER}/${name}`;
  }
}

export const isScriptAudioCached = (audioPath: string): Promise<boolean> =>
  exists(onDevice(keptPathOf(audioPath)));

/** Gives the recording's path within the document directory, once it is there. */
export function cacheScriptAudio(audioPath: string): Promise<string> {
  const running = fetches.get(audioPath);
  if (running) return running;
  const fetching = fetchSound(audioPath).finally(() => fetches.delete(audioPath));
  fetches.set(audioPath, fetching);
  return fetching;
}

async function fetchSound(audioPath: string): Promise<string> {
  const keptPath = keptPathOf(audioPath);
  if (await isScriptAudioCached(audioPath)) return keptPath;
  // It may be in an archive that is on its way.
  await archives;
  if (await isScriptAudioCached(audioPath)) return keptPath;
  const {url} = await fetchFirebaseContent(audioPath);
  await move(await downloadStorageFile(url), onDevice(keptPath));
  return keptPath;
}

/** Fetches what is missing, if possible in one archive. Recordings that fail come when they are played. */
export async function prefetchScriptAudio(
  audioPaths: readonly string[],
  archivePath: unknown,
): Promise<void> {
  if (typeof archivePath === 'string' && archivePath) {
    archives = archives.then(() => cacheBundle(archivePath, audioPaths)).catch(() => {});
  }
  await runTasks(
    audioPaths.map(path => () => cacheScriptAudio(path).catch(() => {})),
    DOWNLOADS_AT_ONCE,
  );
}

async function cacheBundle(archivePath: string, audioPaths: readonly string[]): Promise<void> {
  const areCached = await Promise.all(audioPaths.map(isScriptAudioCached));
  const missing = audioPaths.filter((_, index) => !areCached[index]);
  if (missing.length === 0) return;
  const staging = onDevice(STAGING);
  if (await exists(staging)) await removeDirectoryRecursive(staging);
  try {
    await downloadFiles([{path: archivePath, folder: STAGING, keep: () => {}}]);
    // The archive has each name once, so only one recording can be meant by it.
    const byName = new Map(missing.map(path => [lastSegment(path), path]));
    await Promise.all(
      [...byName].map(async ([name, path]) => {
        const unpacked = `${staging}/${name}`;
        if (await exists(unpacked)) await move(unpacked, onDevice(keptPathOf(path)));
      }),
    );
  } finally {
    await removeDirectoryRecursive(staging);
  }
}
