import {isPart, shadingName, shadingsOf} from '../../src/images/characters/drawingParts.ts';

/**
 * A drawing as SVG text, for the pictures that show it. One that moves stands as in its first frame,
 * or with `isEnd` as in its last.
 */
export function drawingToSvg(drawing, isEnd = false) {
  const shadings = [...shadingsOf(drawing)].map(
    ([name, [light, dark]]) =>
      `<radialGradient id="${name}" cx=".35" cy=".25" r=".85">
         <stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/>
       </radialGradient>`,
  );
  return `<defs>${shadings.join('')}</defs>${draw(drawing, isEnd)}`;
}

function draw(item, isEnd) {
  if (isPart(item)) {
    const {pivot = [0, 0], motion = {}, children} = item;
    const value = (name, otherwise) => motion[name]?.at(isEnd ? -1 : 0)[1] ?? otherwise;
    const [x, y] = pivot;
    const [dx, dy] = value('shift', [0, 0]);
    return `<g opacity="${value('opacity', 1)}" transform="translate(${x + dx} ${y + dy})
      rotate(${value('turn', item.turn ?? 0)}) scale(${value('scale', 1)}) translate(${-x} ${-y})"
      >${children.map(child => draw(child, isEnd)).join('')}</g>`;
  }
  const {d, fill = 'none', line = 'none', width = 0, opacity = 1} = item;
  const paint = typeof fill === 'string' ? fill : `url(#${shadingName(fill)})`;
  return `<path d="${d}" fill="${paint}" opacity="${opacity}" stroke="${line}"
    stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
}
