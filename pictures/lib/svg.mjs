import {isPart, shadingName, shadingsOf} from '../../src/images/characters/drawingParts.ts';

/** A character's drawing as SVG text, for the pictures that show it. */
export function drawingToSvg(drawing) {
  const shadings = [...shadingsOf(drawing)].map(
    ([name, [light, dark]]) =>
      `<radialGradient id="${name}" cx=".35" cy=".25" r=".85">
         <stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/>
       </radialGradient>`,
  );
  return `<defs>${shadings.join('')}</defs>${draw(drawing)}`;
}

function draw(item) {
  if (isPart(item)) {
    const turn = item.turn ? ` transform="rotate(${item.turn} ${item.pivot.join(' ')})"` : '';
    return `<g${turn}>${item.children.map(draw).join('')}</g>`;
  }
  const {d, fill = 'none', line = 'none', width = 0, opacity = 1} = item;
  const paint = typeof fill === 'string' ? fill : `url(#${shadingName(fill)})`;
  return `<path d="${d}" fill="${paint}" opacity="${opacity}" stroke="${line}"
    stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
}
