/**
 * The kinds of pictures. Each gives the picture as SVG text with its size in points; emoji stand in
 * it as `href="emoji:🐘"` until the picture is made.
 */
import {ellipse} from '../../src/images/characters/drawingParts.ts';
import {vantu as drawVantu} from '../../src/images/characters/vantuDrawing.ts';
import {zuli as drawZuli} from '../../src/images/characters/zuliDrawing.ts';
import {colorTokens} from '../../src/ui/theme/colors.ts';
import {iconSvg} from './icons.mjs';
import {drawingToSvg} from './svg.mjs';

export const INK = colorTokens.common[700];
export const GREY = colorTokens.background[400];
export const LIGHT_GREY = colorTokens.background[140];
export const BLUE = colorTokens.secondary[500];
export const ORANGE = colorTokens.primary[500];
export const GREEN = colorTokens.success[550];
export const RED = colorTokens.error[400];
export const YELLOW = colorTokens.info[380];
export const WHITE = '#FFFFFF';

/** From the light upper left to the full lower right. */
export const PALETTES = {
  yellow: [colorTokens.info[180], colorTokens.info[380]],
  orange: [colorTokens.primary[300], colorTokens.primary[500]],
  blue: [colorTokens.secondary[200], colorTokens.secondary[400]],
  green: [colorTokens.success[200], colorTokens.success[550]],
  pink: [colorTokens.pink[200], colorTokens.redLight[350]],
  violet: [colorTokens.purple[200], colorTokens.purple[500]],
  red: [colorTokens.error[200], colorTokens.error[400]],
  teal: ['#B8F1EA', '#2CC4B4'],
  grey: [colorTokens.background[100], colorTokens.background[300]],
};

export const picture = (width, height, body) => ({width, height, body});

export const gradient = ([light, full], id = 'palette') =>
  `<linearGradient id="${id}" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${full}"/></linearGradient>`;

/** What stands in a picture: an emoji, or a character from `vantu()` or `zuli()`. */
export function place(what, x, y, size, turn = 0) {
  const middle = `${x + size / 2} ${y + size / 2}`;
  const body =
    typeof what === 'string'
      ? `<image href="emoji:${what}" width="${size}" height="${size}"/>`
      : `<svg width="${size}" height="${size}" viewBox="${what.viewBox}">${what.body}</svg>`;
  return `<g transform="rotate(${turn} ${middle}) translate(${x} ${y})">${body}</g>`;
}

/** `holds` and `wears` are emoji. */
export function vantu(mood, {holds, wears, head = false, onlyHead = false} = {}) {
  const drawing = drawVantu(mood, holds ? 'holding' : undefined);
  if (onlyHead) {
    const face = drawing.children.find(part => part.name === 'head');
    return {body: drawingToSvg(face), viewBox: '0 6 240 148'};
  }
  const arms = drawing.children.filter(part => part.name?.endsWith('Arm'));
  const rest = drawing.children.filter(part => !arms.includes(part));
  const body = [
    drawingToSvg({...drawing, children: rest}),
    wears ? place(wears, 68, -22, 104, -4) : '',
    holds ? place(holds, 74, 142, 92) : '',
    drawingToSvg({...drawing, children: arms}),
  ];
  return {
    body: body.join(''),
    viewBox: head ? '0 -4 240 176' : wears ? '-6 -14 252 252' : '0 0 240 240',
  };
}

export function zuli(mood) {
  return {body: drawingToSvg(drawZuli(mood)), viewBox: '0 0 240 240'};
}

export const icon = (name, color = INK, size = 24) =>
  picture(size, size, iconSvg(name, 0, 0, size, color));

/** A round icon that is white where it is cut out. */
export const filledIcon = (name, color, size = 24) =>
  picture(
    size,
    size,
    `<circle cx="${size / 2}" cy="${size / 2}" r="${size * 0.37}" fill="${WHITE}"/>${icon(name, color, size).body}`,
  );

/** For buttons that are as large as their picture. */
export const buttonIcon = (name, size = 64) =>
  picture(size, size, iconSvg(name, size * 0.2, size * 0.2, size * 0.6, INK));

/** A white icon on a coloured disc. */
export const disc = (name, palette, size = 48, color = WHITE) =>
  picture(
    size,
    size,
    `${gradient(PALETTES[palette])}<circle cx="${size / 2}" cy="${size / 2}" r="${size / 2}" fill="url(#palette)"/>
     ${iconSvg(name, size * 0.23, size * 0.23, size * 0.54, color)}`,
  );

export const emoji = (what, size = 48) => picture(size, size, place(what, 0, 0, size));

/** Two emoji for a meaning that one alone does not have. */
export const pair = (first, second, size = 48) =>
  picture(
    size,
    size,
    place(first, 0, 0, size * 0.78) + place(second, size * 0.46, size * 0.46, size * 0.54),
  );

/** A white sticker round the emoji lifts it off a coloured ground. */
export const badge = (what, palette, size = 64) => {
  const points = Array.from({length: 144}, (_, k) => {
    const angle = (Math.PI * k) / 72;
    const radius = 68 + 2.5 * Math.cos(12 * angle);
    return `${(72 + radius * Math.sin(angle)).toFixed(1)},${(72 - radius * Math.cos(angle)).toFixed(1)}`;
  });
  const [, full] = PALETTES[palette];
  return picture(
    size,
    size,
    `<svg width="${size}" height="${size}" viewBox="0 0 144 144">${gradient(PALETTES[palette])}
       <polygon points="${points.join(' ')}" fill="url(#palette)" stroke="${full}" stroke-width="2" stroke-linejoin="round"/>
       <circle cx="72" cy="72" r="55" fill="#FFFFFF" fill-opacity=".45"/>
       ${place(what, 30, 30, 84)}
     </svg>`,
  );
};

/** For emoji that are a square scene: it fills the badge's window. */
export const badgeWindow = (what, palette, size = 64) => {
  const plain = badge('', palette, size);
  return picture(
    size,
    size,
    plain.body.replace(
      place('', 30, 30, 84),
      `<clipPath id="window"><circle cx="72" cy="72" r="53"/></clipPath><g clip-path="url(#window)">${place(what, 8, 8, 128)}</g>`,
    ),
  );
};

export const avatar = (what, palette, size = 96) =>
  picture(
    size,
    size,
    `<svg width="${size}" height="${size}" viewBox="0 0 96 96">${gradient(PALETTES[palette])}
       <clipPath id="round"><circle cx="48" cy="48" r="48"/></clipPath>
       <g clip-path="url(#round)"><rect width="96" height="96" fill="url(#palette)"/>
       ${typeof what === 'string' ? place(what, 15, 16, 66) : place(what, 4, 6, 88)}</g>
     </svg>`,
  );

/** A round picture as the main figure of a scene, with a white rim that lifts it off the ground. */
export const framed = ({width, height, body}) => ({
  body: `<circle cx="${width / 2}" cy="${height / 2}" r="${width / 2 + 4}" fill="${WHITE}"/>${body}`,
  viewBox: `-4 -4 ${width + 8} ${height + 8}`,
});

/** Where the smaller things stand: the side, how far down, and their turn. */
const AROUND = [
  ['left', 0.56, -10],
  ['right', 0.04, 12],
  ['right', 0.62, -6],
  ['left', 0.04, 8],
];

/** An illustration: the main figure on a soft ground, with up to four smaller things around. */
export const scene = (palette, main, around = [], {width = 200, height = 200} = {}) => {
  const figure = Math.min(height * 0.94, width * 0.66);
  const small = figure * 0.36;
  const [x, y] = [width / 2, height / 2];
  // In a wide picture they keep close to the figure.
  const reach = Math.min(width / 2, figure * 0.5 + small * 0.95);
  const things = around.map((what, index) => {
    const [side, top, turn] = AROUND[index];
    const left = side === 'left' ? x - reach : x + reach - small;
    return place(what, left, y - figure / 2 + top * figure, small, turn);
  });
  return picture(
    width,
    height,
    `${gradient([PALETTES[palette][0], WHITE], 'ground').replace('x2="1"', 'x2="0"')}
     <path d="${ellipse(x, y, Math.min(width / 2, reach * 1.08), height * 0.49)}" fill="url(#ground)" opacity=".75"/>
     ${things.join('')}${place(main, x - figure / 2, y - figure / 2, figure)}`,
  );
};

/** A card with a main figure and up to two smaller things. */
export const cover = (
  palette,
  [main, second, third],
  {width = 104, height = 80, corner = 14} = {},
) =>
  picture(
    width,
    height,
    `${gradient(PALETTES[palette])}<clipPath id="card"><rect width="${width}" height="${height}" rx="${corner}"/></clipPath>
     <g clip-path="url(#card)"><rect width="${width}" height="${height}" fill="url(#palette)"/>
     <circle cx="${width * 0.9}" cy="${height * 0.1}" r="${height * 0.42}" fill="#FFFFFF" opacity=".2"/>
     <circle cx="${width * 0.08}" cy="${height * 0.98}" r="${height * 0.46}" fill="#FFFFFF" opacity=".16"/>
     ${third ? place(third, width * 0.05, height * 0.08, height * 0.36, -10) : ''}
     ${place(main, width / 2 - height * 0.38, height * 0.12, height * 0.76)}
     ${second ? place(second, width * 0.95 - height * 0.42, height * 0.54, height * 0.42, 8) : ''}</g>`,
  );

/** The same figures without a ground. */
export const cutout = ([main, second], size = 72) =>
  picture(
    size,
    size,
    second
      ? place(main, 0, 0, size * 0.84) + place(second, size * 0.58, size * 0.58, size * 0.42, 8)
      : place(main, size * 0.04, size * 0.04, size * 0.92),
  );

export const flag = (name, size = 32) =>
  picture(size, size, iconSvg(`circle-flags:${name}`, 0, 0, size));

export const brand = (name, color, size = 24) =>
  picture(
    size,
    size,
    iconSvg(`simple-icons:${name}`, size * 0.06, size * 0.06, size * 0.88, color),
  );
