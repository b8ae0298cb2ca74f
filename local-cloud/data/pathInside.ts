import {join, resolve, sep} from 'node:path';

/** The place of a file in a folder, or nothing where the name leads out of it. */
export function pathInside(folder: string, name: string): string | null {
  const path = resolve(join(folder, name));
  return path.startsWith(resolve(folder) + sep) ? path : null;
}
