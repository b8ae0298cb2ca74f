import {Directory, File, Paths} from 'expo-file-system';
import {useEffect, useState} from 'react';
import {wait} from '@/lib/wait';
import type {FileStat} from '../types';

export type {FileStat};

/** The app's own files, which stay until the app deletes them; its last segment is "files". */
export const documentDirectory = toPath(Paths.document.uri);
/** Files that the system may delete when the device runs out of space. */
export const cacheDirectory = toPath(Paths.cache.uri);

export async function exists(path: string): Promise<boolean> {
  return Paths.info(toUri(path)).exists;
}

export async function isDirectory(path: string): Promise<boolean> {
  return Paths.info(toUri(path)).isDirectory === true;
}

/** Fails when nothing is there. */
export async function stat(path: string): Promise<FileStat> {
  const info = Paths.info(toUri(path));
  if (!info.exists) throw new Error(`No such file: ${path}`);
  return describe(path, info.isDirectory === true);
}

export async function readText(path: string): Promise<string> {
  return new File(toUri(path)).text();
}

export async function readBytes(path: string): Promise<Uint8Array> {
  return new File(toUri(path)).bytes();
}

/** Replaces the file; missing folders are made. */
export async function writeFile(path: string, content: string | Uint8Array): Promise<void> {
  const file = new File(toUri(path));
  file.create({intermediates: true, overwrite: true});
  file.write(content);
}

/** Many files at once, which browsers do much faster than one after another. */
export async function writeFiles(files: readonly (readonly [string, Uint8Array])[]): Promise<void> {
  for (const [path, content] of files) await writeFile(path, content);
  // The calls above never wait: without a pause the app would stand still for a whole archive.
  await wait(0);
}

/** Makes the folder and those above it; one that exists stays as it is. */
export async function makeDirectory(path: string): Promise<void> {
  new Directory(toUri(path)).create({intermediates: true, idempotent: true});
}

/** What stands directly in the folder. */
export async function list(path: string): Promise<FileStat[]> {
  return new Directory(toUri(path))
    .listAsRecords()
    .map(entry => describe(toPath(entry.uri), entry.isDirectory));
}

/** Deletes a file, or a folder with everything in it. Fails when nothing is there. */
export async function remove(path: string): Promise<void> {
  if (await isDirectory(path)) new Directory(toUri(path)).delete();
  else new File(toUri(path)).delete();
}

/** Moves a file; what stood at the new place is replaced, missing folders are made. */
export async function move(from: string, to: string): Promise<void> {
  await makeDirectory(to.slice(0, to.lastIndexOf('/')));
  await new File(toUri(from)).move(new File(toUri(to)), {overwrite: true});
}

/** Bytes that can still be stored. */
export async function freeSpace(): Promise<number> {
  return Paths.availableDiskSpace;
}

/** An address under which players and pictures find the file. */
export async function urlOf(path: string): Promise<string> {
  return toUri(path);
}

/** The same for a component; undefined until it is known, and when there is no such file. */
export function useFileUrl(path: string | undefined): string | undefined {
  const [found, setFound] = useState<{path: string; url: string}>();
  useEffect(() => {
    let wanted = true;
    if (path) {
      void exists(path).then(isThere => {
        if (wanted && isThere) setFound({path, url: toUri(path)});
      });
    }
    return () => {
      wanted = false;
    };
  }, [path]);
  return found?.path === path ? found?.url : undefined;
}

function describe(path: string, isFolder: boolean): FileStat {
  const name = path.slice(path.lastIndexOf('/') + 1);
  if (isFolder) return {name, path, isDirectory: true, modified: 0};
  return {
    name,
    path,
    isDirectory: false,
    // A folder can hold the sounds of a whole course, and the system takes its time for each answer.
    get modified() {
      return new File(toUri(path)).info().modificationTime ?? 0;
    },
  };
}

function toUri(path: string): string {
  return `file://${path.split('/').map(encodeURIComponent).join('/')}`;
}

function toPath(uri: string): string {
  return decodeURIComponent(uri.replace(/^file:\/\//, '').replace(/\/$/, ''));
}
