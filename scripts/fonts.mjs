import {copyFileSync, existsSync, mkdirSync, readFileSync, rmSync, writeFileSync} from 'node:fs';

const OUT = 'public/fonts';
const FALLBACKS = ['noto-sans', 'noto-sans-thai-looped', 'noto-sans-myanmar'];

/**
 * Writes the browser's fonts (public/fonts) from the table in fonts.json. A face brings its own
 * letters, and those of the other families for scripts that it lacks, so that every text shows
 * whatever face it names. The browser loads only the files whose letters it meets.
 */
export function writeFonts() {
  const faces = JSON.parse(readFileSync('fonts.json', 'utf8'));
  rmSync(OUT, {recursive: true, force: true});
  mkdirSync(OUT, {recursive: true});

  const rules = [];
  for (const [name, file] of Object.entries(faces)) {
    const [, family, weight] = file.match(/^([^/]+)\/(\d+)/);
    const scripts = new Map();
    for (const source of [family, ...FALLBACKS]) {
      const ranges = JSON.parse(
        readFileSync(`node_modules/@fontsource/${source}/unicode.json`, 'utf8'),
      );
      for (const [script, range] of Object.entries(ranges)) {
        const file = `${source}-${script}-${weight}-normal.woff2`;
        const from = `node_modules/@fontsource/${source}/files/${file}`;
        if (scripts.has(script) || !existsSync(from)) continue;
        scripts.set(script, {file, range});
        copyFileSync(from, `${OUT}/${file}`);
      }
    }
    // Where ranges overlap the last rule wins: basic Latin letters come from the face itself.
    for (const {file, range} of [...scripts.values()].reverse()) {
      rules.push(
        `@font-face{font-family:"${name}";font-weight:1 1000;font-display:block;src:url(${file}) format("woff2");unicode-range:${range}}`,
      );
    }
  }
  writeFileSync(`${OUT}/fonts.css`, `${rules.join('\n')}\n`);
  for (const source of new Set(Object.values(faces).map(file => file.split('/')[0]))) {
    copyFileSync(`node_modules/@fontsource/${source}/LICENSE`, `${OUT}/LICENSE-${source}.txt`);
  }
}
