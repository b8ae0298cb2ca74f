import {existsSync} from 'node:fs';
import {fileURLToPath} from 'node:url';
import {renderAsync} from '@resvg/resvg-js';
import sharp from 'sharp';

/** Pixels for each point, as on most phones; the files' names say so. */
export const DENSITY = 3;

const EMOJI = fileURLToPath(
  new URL('../node_modules/@lobehub/fluent-emoji-3d/assets/', import.meta.url),
);
const emojiData = new Map();

/** Makes the PNG file of a picture from `kinds.mjs`. */
export async function render({width, height, body}, density = DENSITY) {
  const used = new Set([...body.matchAll(/href="emoji:([^"]*)"/g)].map(match => match[1]));
  let svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width * density}" height="${height * density}"
    viewBox="0 0 ${width} ${height}">${body}</svg>`;
  for (const emoji of used) {
    svg = svg.replaceAll(`"emoji:${emoji}"`, `"${await readEmoji(emoji)}"`);
  }
  const pixels = await renderAsync(svg, {font: {loadSystemFonts: false}});
  return sharp(pixels.asPng()).png({palette: true, quality: 95, effort: 7}).toBuffer();
}

async function readEmoji(emoji) {
  if (!emojiData.has(emoji)) {
    const png = await sharp(findEmoji(emoji)).png().toBuffer();
    emojiData.set(emoji, `data:image/png;base64,${png.toString('base64')}`);
  }
  return emojiData.get(emoji);
}

/** The set's file names leave out the variation selector in some places. */
function findEmoji(emoji) {
  const codes = [...emoji].map(character => character.codePointAt(0).toString(16));
  const names = [codes, codes.filter(code => code !== 'fe0f'), [...codes, 'fe0f']];
  const file = names.map(name => `${EMOJI}${name.join('-')}.webp`).find(existsSync);
  if (!file) throw new Error(`There is no picture of ${emoji} (${codes.join('-')})`);
  return file;
}
