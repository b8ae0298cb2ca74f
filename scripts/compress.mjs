import {readdirSync, readFileSync, writeFileSync} from 'node:fs';
import {gzipSync} from 'node:zlib';

/** Pictures and sounds are small already. */
const LARGE = /\.(css|html|js|json|svg|ttf)$/;

/** Puts a compressed copy beside each file, for all browsers that take it. */
export function compress(folder) {
  const names = readdirSync(folder, {recursive: true}).filter(name => LARGE.test(name));
  for (const name of names) {
    const file = `${folder}/${name}`;
    writeFileSync(`${file}.gz`, gzipSync(readFileSync(file)));
  }
}
