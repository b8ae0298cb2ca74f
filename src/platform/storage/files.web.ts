import {useEffect, useState} from 'react';
import {answerOf, createDatabase} from '../browser/database.web';
import type {FileStat} from '../types';

export type {FileStat};

export const documentDirectory = '/vantu/files';
export const cacheDirectory = '/vantu/cache';

// One record per file or folder. Dates stand apart from the contents, so that looking through a
// folder does not read its files.
const STATS = 'stats';
const CONTENTS = 'contents';

const TYPES: Record<string, string> = {
  mp3: 'audio/mpeg',
  png: 'image/png',
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  webp: 'image/webp',
  svg: 'image/svg+xml',
};

const use = createDatabase('files', [STATS, CONTENTS]);

function change(steps: (stats: IDBObjectStore, contents: IDBObjectStore) => void): Promise<void> {
  return use(
    database =>
      new Promise((resolve, reject) => {
        const transaction = database.transaction([STATS, CONTENTS], 'readwrite');
        transaction.oncomplete = () => resolve();
        transaction.onabort = () => reject(transaction.error);
        steps(transaction.objectStore(STATS), transaction.objectStore(CONTENTS));
      }),
  );
}

let lookingUp: IDBObjectStore | undefined;

async function find(path: string): Promise<FileStat | undefined> {
  if (path === documentDirectory || path === cacheDirectory) return folder(path);
  return use(database => {
    if (!lookingUp) {
      // Files that are looked up at once share a transaction: to open one takes longer than to look.
      lookingUp = database.transaction(STATS).objectStore(STATS);
      queueMicrotask(() => {
        lookingUp = undefined;
      });
    }
    return answerOf<FileStat | undefined>(lookingUp.get(path));
  });
}

function nameOf(path: string): string {
  return path.slice(path.lastIndexOf('/') + 1);
}

function folder(path: string): FileStat {
  return {name: nameOf(path), path, isDirectory: true, modified: 0};
}

/** The folders between the app's own directories and the file. */
function foldersAbove(path: string): string[] {
  const folders: string[] = [];
  let above = path.slice(0, path.lastIndexOf('/'));
  while (above.split('/').length > 3) {
    folders.push(above);
    above = above.slice(0, above.lastIndexOf('/'));
  }
  return folders;
}

/** Everything below a folder. "0" is the character after "/". */
function below(path: string): IDBKeyRange {
  return IDBKeyRange.bound(`${path}/`, `${path}0`, false, true);
}

export async function exists(path: string): Promise<boolean> {
  return (await find(path)) !== undefined;
}

export async function isDirectory(path: string): Promise<boolean> {
  return (await find(path))?.isDirectory === true;
}

export async function stat(path: string): Promise<FileStat> {
  const found = await find(path);
  if (!found) throw new Error(`No such file: ${path}`);
  return found;
}

export async function readBytes(path: string): Promise<Uint8Array> {
  const bytes = await use(database =>
    answerOf<Uint8Array | undefined>(
      database.transaction(CONTENTS).objectStore(CONTENTS).get(path),
    ),
  );
  if (!bytes) throw new Error(`No such file: ${path}`);
  return bytes;
}

export async function readText(path: string): Promise<string> {
  return new TextDecoder().decode(await readBytes(path));
}

export async function writeFile(path: string, content: string | Uint8Array): Promise<void> {
  const bytes = typeof content === 'string' ? new TextEncoder().encode(content) : content;
  await writeFiles([[path, bytes]]);
}

export async function writeFiles(files: readonly (readonly [string, Uint8Array])[]): Promise<void> {
  const modified = Date.now();
  await change((stats, contents) => {
    for (const above of new Set(files.flatMap(([path]) => foldersAbove(path)))) {
      stats.put(folder(above), above);
    }
    for (const [path, bytes] of files) {
      stats.put({name: nameOf(path), path, isDirectory: false, modified}, path);
      contents.put(bytes, path);
    }
  });
  for (const [path] of files) forgetUrl(path);
}

export async function makeDirectory(path: string): Promise<void> {
  await change(stats => {
    for (const above of foldersAbove(`${path}/`)) stats.put(folder(above), above);
  });
}

export async function list(path: string): Promise<FileStat[]> {
  if (!(await isDirectory(path))) throw new Error(`No such folder: ${path}`);
  const all = await use(database =>
    answerOf<FileStat[]>(database.transaction(STATS).objectStore(STATS).getAll(below(path))),
  );
  return all.filter(entry => !entry.path.includes('/', path.length + 1));
}

export async function remove(path: string): Promise<void> {
  await stat(path);
  await change((stats, contents) => {
    for (const store of [stats, contents]) {
      store.delete(path);
      store.delete(below(path));
    }
  });
  for (const known of [...urls.keys()]) {
    if (known === path || known.startsWith(`${path}/`)) forgetUrl(known);
  }
}

export async function move(from: string, to: string): Promise<void> {
  await writeFile(to, await readBytes(from));
  await remove(from);
}

export async function freeSpace(): Promise<number> {
  const {quota = 0, usage = 0} = (await navigator.storage?.estimate()) ?? {};
  return quota - usage;
}

const urls = new Map<string, Promise<string>>();

export function urlOf(path: string): Promise<string> {
  const known = urls.get(path);
  if (known) return known;
  const url = readBytes(path).then(bytes => {
    const type = TYPES[nameOf(path).split('.').pop() ?? ''];
    return URL.createObjectURL(new Blob([bytes as Uint8Array<ArrayBuffer>], {type}));
  });
  urls.set(path, url);
  url.catch(() => urls.delete(path));
  return url;
}

function forgetUrl(path: string) {
  urls.get(path)?.then(URL.revokeObjectURL, () => {});
  urls.delete(path);
}

export function useFileUrl(path: string | undefined): string | undefined {
  const [found, setFound] = useState<{path: string; url: string}>();
  useEffect(() => {
    let wanted = true;
    if (path) {
      urlOf(path).then(
        url => {
          if (wanted) setFound({path, url});
        },
        () => {},
      );
    }
    return () => {
      wanted = false;
    };
  }, [path]);
  return found?.path === path ? found?.url : undefined;
}
