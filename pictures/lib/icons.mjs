import {createRequire} from 'node:module';

const require = createRequire(import.meta.url);
const sets = {};

/** An icon of a set ("x-bold", "circle-flags:th") as an SVG element; without a set it is Phosphor's. */
export function iconSvg(name, x, y, size, color = '#000000') {
  const [icon, set = 'ph'] = name.split(':').reverse();
  sets[set] ??= require(`@iconify-json/${set}/icons.json`);
  const {icons, aliases = {}, ...defaults} = sets[set];
  const found = icons[icon] ?? icons[aliases[icon]?.parent];
  if (!found) throw new Error(`There is no icon ${set}:${icon}`);
  const {body, width, height, left, top} = {
    width: 16,
    height: 16,
    left: 0,
    top: 0,
    ...defaults,
    ...found,
  };
  return `<svg x="${x}" y="${y}" width="${size}" height="${size}" viewBox="${left} ${top} ${width} ${height}">
    ${body.replaceAll('currentColor', color)}</svg>`;
}
