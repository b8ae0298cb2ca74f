/**
 * Makes the app's pictures and the tables that name them: `npm run pictures`. What each shows stands
 * in `named.mjs`, `tables.mjs` and `words.tsv`.
 */
import {execFileSync} from 'node:child_process';
import {mkdir, readFile, rm, writeFile} from 'node:fs/promises';
import {dirname} from 'node:path';
import {fileURLToPath} from 'node:url';
import {animations} from './animations.mjs';
import {custom, drawnWords} from './lib/custom.mjs';
import {disc, emoji, pair, picture} from './lib/kinds.mjs';
import {toLottie} from './lib/lottie.mjs';
import {DENSITY, render} from './lib/render.mjs';
import {drawingToSvg} from './lib/svg.mjs';
import {named} from './named.mjs';
import * as tables from './tables.mjs';

const inProject = path => fileURLToPath(new URL(`../${path}`, import.meta.url));

const FOLDERS = ['aiTutor', 'animations', 'courses', 'icons', 'tutor', 'units', 'vantuWrapped'];
const WORD_SIZE = 64;
const AT_ONCE = 8;
/** Posters are seen for a moment only, or where nothing should move. */
const POSTER_SCALE = 2 / 3;

const withFolder = ([file, shown]) => [file.includes('/') ? file : `icons/${file}`, shown];
const mapRows = (table, change) =>
  Object.fromEntries(Object.entries(table).map(([key, row]) => [key, change(row)]));

const namedImages = mapRows(named, withFolder);
const wordPictures = await readWords();
const {vantuWrappedImages, vantuWrappedSharePictures, ...keyed} = tables;

const pictures = new Map(
  [namedImages, wordPictures, ...Object.values(tables)].flatMap(table => Object.values(table)),
);
for (const [name, animation] of Object.entries(animations)) {
  pictures.set(`animations/${fileName(name)}.png`, poster(animation));
}
pictures.set('units/word.png', disc('chat-circle-dots-fill', 'grey', WORD_SIZE));

for (const folder of FOLDERS)
  await rm(inProject(`src/images/${folder}`), {recursive: true, force: true});
const files = [...pictures];
while (files.length > 0) await Promise.all(files.splice(0, AT_ONCE).map(makePicture));
for (const [name, animation] of Object.entries(animations)) {
  await write(`src/images/animations/${fileName(name)}.json`, JSON.stringify(toLottie(animation)));
}
await write('src/images/app/icon.png', await render(custom.appIcon(1024), 1));
await write('src/images/app/foreground.png', await render(custom.appForeground(1024), 1));
await write('src/images/app/launch.png', await render(custom.logo(272, 118)));
await write('src/images/app/notification.png', await render(custom.notificationIcon(96), 1));
await write('src/images/app/favicon.png', await render(custom.appIcon(96, 22), 1));

await writeTable('imageAssets', {ImageAssets: namedImages});
await writeTable('wordPictures', {wordPictures}, true);
await writeTable('vantuWrappedImages', {vantuWrappedImages, vantuWrappedSharePictures});
for (const [name, table] of Object.entries(keyed)) await writeTable(name, {[name]: table}, true);
execFileSync(inProject('node_modules/.bin/biome'), ['format', '--write', inProject('src/images')]);
console.log(`${pictures.size} pictures`);

async function makePicture([file, shown]) {
  try {
    await write(`src/images/${file.replace('.png', `@${DENSITY}x.png`)}`, await render(shown));
  } catch (error) {
    throw new Error(`${file}: ${error.message}`);
  }
}

function fileName(constant) {
  return constant.toLowerCase().replaceAll('_', '-');
}

/** An animation standing still. */
function poster({width, height, layers, posterAtEnd}) {
  const drawn = layers.map(({content, clip}) => {
    const body = drawingToSvg(content, posterAtEnd);
    return clip
      ? `<clipPath id="clip"><path d="${clip}"/></clipPath><g clip-path="url(#clip)">${body}</g>`
      : body;
  });
  const [x, y] = [width * POSTER_SCALE, height * POSTER_SCALE];
  return picture(
    x,
    y,
    `<svg width="${x}" height="${y}" viewBox="0 0 ${width} ${height}">${drawn.join('')}</svg>`,
  );
}

async function readWords() {
  const [, ...rows] = (await readFile(inProject('pictures/words.tsv'), 'utf8')).trim().split('\n');
  return Object.fromEntries(
    rows.map(row => {
      const [id, , shown] = row.split('\t');
      const [first, second] = shown.split(' ');
      // "a0101000": the last five digits are the lesson, the kind and the word.
      const file = `units/unit${id.slice(1, -5)}/${id}.png`;
      const picture = second
        ? pair(first, second, WORD_SIZE)
        : (drawnWords[first]?.(WORD_SIZE) ?? emoji(first, WORD_SIZE));
      return [id, [file, picture]];
    }),
  );
}

async function write(path, content) {
  await mkdir(dirname(inProject(path)), {recursive: true});
  await writeFile(inProject(path), content);
}

/** `isSparse`: the app looks up keys that may be missing. */
async function writeTable(module, constants, isSparse = false) {
  const files = Object.values(constants).flatMap(table =>
    Object.values(table).map(([file]) => file),
  );
  const repeated = [...new Set(files.filter((file, index) => files.indexOf(file) !== index))];
  const pictureOf = file => `handle(require('./${file}'))`;
  const lines = [
    '// Made by `npm run pictures`.',
    "import {handle} from './handle';",
    '',
    ...repeated.map((file, index) => `const shared${index} = ${pictureOf(file)};`),
  ];
  for (const [name, table] of Object.entries(constants)) {
    const type = isSparse ? ': Readonly<Record<string, number>>' : '';
    lines.push(
      `export const ${name}${type} = {`,
      ...Object.entries(table).map(([key, [file]]) => {
        const index = repeated.indexOf(file);
        return `  '${key}': ${index < 0 ? pictureOf(file) : `shared${index}`},`;
      }),
      isSparse ? '};' : '} as const;',
    );
  }
  await write(`src/images/${module}.ts`, `${lines.join('\n')}\n`);
}
