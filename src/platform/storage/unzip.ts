import {makeDirectory, readBytes, writeFiles} from './files';

/** Files unpacked in one go; between two goes the app draws and answers taps. */
const FILES_AT_ONCE = 16;

/**
 * Unpacks an archive into a folder, whose other files stay. An archive that would write outside
 * the folder is refused before anything is written. Ends early when it is no longer wanted.
 */
export async function unzip(archive: string, folder: string, isWanted = () => true): Promise<void> {
  const [{unzipSync}, bytes] = await Promise.all([import('fflate'), readBytes(archive)]);
  const names: string[] = [];
  unzipSync(bytes, {
    filter: ({name}) => {
      names.push(name);
      return false;
    },
  });
  const outside = names.find(leavesFolder);
  if (outside !== undefined) throw new Error(`The archive holds a file outside it: ${outside}`);

  await makeDirectory(folder);
  const files = names.filter(name => !name.endsWith('/'));
  for (let at = 0; at < files.length && isWanted(); at += FILES_AT_ONCE) {
    const wanted = new Set(files.slice(at, at + FILES_AT_ONCE));
    const unpacked = unzipSync(bytes, {filter: ({name}) => wanted.has(name)});
    await writeFiles(
      Object.entries(unpacked).map(([name, content]) => [`${folder}/${name}`, content] as const),
    );
  }
}

function leavesFolder(name: string): boolean {
  return /^[/\\]|^[a-z]:/i.test(name) || name.split(/[/\\]/).includes('..');
}
