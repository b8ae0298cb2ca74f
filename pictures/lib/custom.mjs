/** Pictures that no kind covers: each is drawn here, once. */
import {colorTokens} from '../../src/ui/theme/colors.ts';
import {iconSvg} from './icons.mjs';
import {
  BLUE,
  disc,
  GREY,
  gradient,
  INK,
  LIGHT_GREY,
  ORANGE,
  PALETTES,
  picture,
  place,
  vantu,
  WHITE,
  YELLOW,
  zuli,
} from './kinds.mjs';

const line = (d, color, width) =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

const box = (x, y, width, height, viewBox, body) =>
  `<svg x="${x}" y="${y}" width="${width}" height="${height}" viewBox="${viewBox}">${body}</svg>`;

/** "vantu" in one round line; 268 wide and 92 high, the letters' line included. */
const WORDMARK = [
  'M9 33L31 83L53 33',
  'M113 58A24 25 0 1 1 65 58A24 25 0 1 1 113 58M113 33V83',
  'M135 83V33M135 58C135 26 177 26 177 58V83',
  'M201 9V66C201 80 208 84 218 82M190 35H217',
  'M237 33V58C237 90 279 90 279 58V33M279 33V83',
].join('');

const wordmark = (width, height) =>
  picture(width, height, box(0, 0, width, height, '0 0 288 92', line(WORDMARK, ORANGE, 17)));

const logo = (width, height) => {
  const head = vantu('happy', {onlyHead: true});
  return picture(
    width,
    height,
    box(
      0,
      0,
      width,
      height,
      '0 0 424 150',
      box(0, 22, 150, 96, head.viewBox, head.body) +
        box(164, 36, 254, 82, '0 0 288 92', line(WORDMARK, ORANGE, 17)),
    ),
  );
};

/** The elephant on the brand's colour, wherever the app shows its icon. */
function appIcon(size, corner = 0, figure = 0.96) {
  const side = size * figure;
  return picture(
    size,
    size,
    `${gradient(['#FFD27A', ORANGE])}<clipPath id="icon"><rect width="${size}" height="${size}" rx="${corner}"/></clipPath>
     <g clip-path="url(#icon)"><rect width="${size}" height="${size}" fill="url(#palette)"/>
     ${box((size - side) / 2, size * 0.5 - side * 0.39, side, side, '0 6 240 240', vantu('happy').body)}</g>`,
  );
}

/** For launchers that cut the icon themselves: the elephant within the part that all of them keep. */
const appForeground = size =>
  picture(size, size, place(vantu('happy'), size * 0.2, size * 0.2, size * 0.6));

/** The elephant's head for Android's notifications, which show white alone: all else are holes. */
const notificationIcon = size => {
  const trunk = 'M12 11.5V18.5C12 21.2 16 21.2 16 18.8';
  return picture(
    size,
    size,
    box(
      0,
      0,
      size,
      size,
      '0 0 24 24',
      `<mask id="holes"><g fill="#FFFFFF"><ellipse cx="5.2" cy="9.6" rx="4.5" ry="5.6"/><ellipse cx="18.8" cy="9.6" rx="4.5" ry="5.6"/></g>
       <circle cx="12" cy="9.8" r="7.7"/><circle cx="12" cy="9.8" r="6.6" fill="#FFFFFF"/>
       ${line(trunk, '#000000', 5.4)}${line(trunk, '#FFFFFF', 3.2)}
       <circle cx="8.6" cy="8.8" r="1.1"/><circle cx="15.4" cy="8.8" r="1.1"/></mask>
       <rect width="24" height="24" fill="#FFFFFF" mask="url(#holes)"/>`,
    ),
  );
};

const outlined = `<filter id="outline" x="-20%" y="-20%" width="140%" height="140%">
  <feMorphology in="SourceAlpha" operator="dilate" radius="3"/><feGaussianBlur stdDeviation=".6"/>
  <feComponentTransfer result="edge"><feFuncR type="linear" slope="0" intercept="1"/><feFuncG type="linear" slope="0" intercept="1"/><feFuncB type="linear" slope="0" intercept="1"/><feFuncA type="linear" slope="3"/></feComponentTransfer>
  <feMerge><feMergeNode in="edge"/><feMergeNode in="SourceGraphic"/></feMerge></filter>`;

const greyed =
  '<filter id="grey"><feColorMatrix type="saturate" values="0"/><feComponentTransfer><feFuncR type="linear" slope=".45" intercept=".45"/><feFuncG type="linear" slope=".45" intercept=".48"/><feFuncB type="linear" slope=".45" intercept=".5"/></feComponentTransfer></filter>';

const flame = (width, height = width) =>
  picture(width, height, place('🔥', (width - height) / 2, 0, height));

const greyFlame = (width, height = width) =>
  picture(width, height, `${greyed}<g filter="url(#grey)">${flame(width, height).body}</g>`);

/** A shield with the flame that it keeps alive. */
const saver = size =>
  picture(size, size, place('🛡️', 0, 0, size) + place('🔥', size * 0.28, size * 0.22, size * 0.44));

const steps = ['🔥', '🛡️', '📅'].map(
  (emoji, index) =>
    `<circle cx="${45 + index * 105}" cy="45" r="42" fill="${PALETTES[['orange', 'blue', 'green'][index]][0]}" opacity=".6"/>${place(emoji, 18 + index * 105, 18, 54)}`,
);

function minutes(count, palette) {
  const angle = (count / 60) * 2 * Math.PI;
  const end = `${24 + 15 * Math.sin(angle)} ${24 - 15 * Math.cos(angle)}`;
  const [light, full] = PALETTES[palette];
  return picture(
    48,
    48,
    `<circle cx="24" cy="24" r="21" fill="${WHITE}" stroke="${full}" stroke-width="4"/>
     <circle cx="24" cy="24" r="15" fill="${light}" opacity=".5"/>
     <path d="M24 24V9A15 15 0 0 1 ${end}Z" fill="${full}"/>
     ${line('M24 10V24', INK, 3)}${line(`M24 24L${end}`, INK, 3)}<circle cx="24" cy="24" r="2.6" fill="${INK}"/>`,
  );
}

/** Parts of the way up, and how much of it each level has reached. */
const WAY = [
  [8, 150],
  [24, 72],
  [112, 58],
  [272, 44],
];
const LEVELS = [0.25, 0.6, 0.83, 1];

/**
 * The way up: the elephant stands where the learner is, a flag where the plan leads. The app writes over
 * the lower half, so nothing but a pale ground is there.
 */
function levelGraph(reached) {
  const at = part =>
    [0, 1].map(axis => {
      const [start, first, second, end] = WAY.map(point => point[axis]);
      const rest = 1 - part;
      return (
        rest ** 3 * start +
        3 * rest ** 2 * part * first +
        3 * rest * part ** 2 * second +
        part ** 3 * end
      );
    });
  const way = `M${WAY[0]}C${WAY.slice(1)}`;
  const [x, y] = at(LEVELS[reached - 1]);
  const [goalX, goalY] = at(LEVELS[reached]);
  const upTo = (id, from, to) =>
    `<clipPath id="${id}"><rect x="${from}" width="${to - from}" height="170"/></clipPath>`;
  const {secondary, success} = colorTokens;
  const dot = (left, top, color) =>
    `<circle cx="${left}" cy="${top}" r="7" fill="${color}" stroke="${WHITE}" stroke-width="3"/>`;
  return picture(
    300,
    170,
    `<linearGradient id="ground" x2="0" y2="1"><stop stop-color="${success[100]}"/><stop offset="1" stop-color="${success[20]}"/></linearGradient>
     ${upTo('known', 0, x)}${upTo('next', x, goalX)}
     <path d="${way}V160q0 10-10 10H18q-10 0-10-10Z" fill="url(#ground)"/>${line(way, LIGHT_GREY, 5)}
     <g clip-path="url(#next)">${line(way, success[500], 5)}</g>
     <g clip-path="url(#known)">${line(way, secondary[500], 5)}</g>
     ${line(`M${goalX} ${goalY}v-34`, INK, 2.5)}
     <path d="M${goalX + 1} ${goalY - 35}l20 7l-20 8Z" fill="${success[500]}"/>
     ${place(vantu('joyful'), x - 23, y - 48, 46)}${dot(x, y, secondary[500])}${dot(goalX, goalY, success[500])}`,
  );
}

const roundButton = name =>
  picture(
    48,
    48,
    `<circle cx="24" cy="24" r="23" fill="${WHITE}" stroke="${colorTokens.background[100]}" stroke-width="2"/>${iconSvg(name, 12, 12, 24, INK)}`,
  );

const ringed = (name, palette) => {
  const [, full] = PALETTES[palette];
  return picture(
    32,
    32,
    `<circle cx="16" cy="16" r="14" fill="${full}" stroke="${WHITE}" stroke-width="3"/>${iconSvg(name, 8, 8, 16, WHITE)}`,
  );
};

const DIGITS = {
  0: 'M30 8C58 8 58 92 30 92C2 92 2 8 30 8Z',
  2: 'M8 30C8 0 54 0 52 32C50 52 20 68 8 92H54',
  6: 'M46 8C16 18 6 50 8 68C10 100 54 100 54 68C54 38 14 40 8 66',
};

/** A year in the wordmark's round line. */
const year = (digits, width, height) =>
  picture(
    width,
    height,
    `${place('✨', 6, 10, height * 0.24)}${place('🎉', width - height * 0.3, height * 0.62, height * 0.28)}
     ${box(width * 0.12, height * 0.2, width * 0.76, height * 0.6, '-10 -10 330 120', [...digits].map((digit, index) => `<g transform="translate(${index * 80 + 5})">${line(DIGITS[digit], '#FFFFFF', 26)}${line(DIGITS[digit], ORANGE, 17)}</g>`).join(''))}`,
  );

/** Both characters side by side. */
function together(vantuMood, zuliMood, around, {holds, ground = 'yellow'} = {}) {
  const [first, second] = around;
  const background =
    ground === 'orange'
      ? `<rect width="200" height="200" fill="url(#ground)"/>`
      : `<ellipse cx="100" cy="104" rx="98" ry="92" fill="url(#ground)" opacity=".75"/>`;
  return picture(
    200,
    200,
    `${gradient([PALETTES[ground][0], WHITE], 'ground').replace('x2="1"', 'x2="0"')}${background}
     ${first ? place(first, 84, 8, 40) : ''}${second ? place(second, 156, 22, 32, 10) : ''}
     ${place(zuli(zuliMood), 96, 74, 98)}${place(vantu(vantuMood, {holds}), 4, 48, 132)}`,
  );
}

const standing = (figure, width, height) => {
  const side = Math.min(width, height);
  return picture(width, height, place(figure, (width - side) / 2, height - side, side));
};

/** A lamp of clay: with its flame 22 high, without it only the bowl. */
const diya = isLit => {
  const bowl = `<path d="M1 3C3 5 15 5 17 3C17 9 13 12 9 12C5 12 1 9 1 3Z" fill="${isLit ? '#D9702B' : '#C2CED6'}"/><ellipse cx="9" cy="3.4" rx="8" ry="2.2" fill="${isLit ? '#F7A155' : '#E0E7EB'}"/>`;
  return isLit
    ? picture(
        18,
        22,
        `<path d="M9 0C12 4 13 6 13 8.5A4 4 0 0 1 5 8.5C5 6 6 4 9 0Z" fill="#FF9900"/><path d="M9 5C10.5 7 11 8 11 9.2A2 2 0 0 1 7 9.2C7 8 7.5 7 9 5Z" fill="#FFE7A6"/><g transform="translate(0 9.5)">${bowl}</g>`,
      )
    : picture(18, 13, bowl);
};

const snail = (color = INK) =>
  picture(
    24,
    24,
    line(
      'M2.5 19.5H17C20 19.5 21.3 17.5 21.3 15V9.5M21.3 9.5L22.6 6.2M21.3 9.5L18.8 6.6',
      color,
      2.1,
    ) +
      line('M4.6 19.3A7.2 7.2 0 1 1 16.8 13.8C16.8 17 14.6 18.6 12.2 18.2', color, 2.1) +
      line('M10 15.6A2.6 2.6 0 1 1 12.6 12.6', color, 2.1),
  );

const slashed = (name, color) =>
  picture(
    24,
    24,
    `<mask id="cut"><rect width="24" height="24" fill="#FFFFFF"/>${line('M4 20.5L20 3.5', '#000000', 4.6)}</mask>
     <g mask="url(#cut)">${iconSvg(name, 0, 0, 24, color)}</g>${line('M4 20.5L20 3.5', color, 2.2)}`,
  );

const stars = Array.from({length: 5}, (_, index) =>
  iconSvg('star-fill', index * 15, 0, 14, YELLOW),
);

const dots = Array.from({length: 3}, (_, index) => index);

export const custom = {
  appForeground,
  appIcon,
  bubbleTail: picture(
    30,
    20,
    `${line('M4 2C5 12 13 17 25 15.5M19.5 10.5L25.5 15.5L20.5 19', INK, 2.2)}`,
  ),
  bullet: picture(8, 8, `<circle cx="4" cy="4" r="3" fill="${ORANGE}"/>`),
  cafe: picture(
    206,
    300,
    `${gradient(['#FFE7C2', '#E7A86B'])}<rect width="206" height="300" fill="url(#palette)"/>
     <rect y="212" width="206" height="88" fill="#A9653A"/><rect y="204" width="206" height="12" rx="6" fill="#C98450"/>
     <rect x="18" y="52" width="76" height="96" rx="10" fill="#BFE6FF"/><rect x="52" y="52" width="6" height="96" fill="#FFF5E5"/><rect x="18" y="96" width="76" height="6" fill="#FFF5E5"/>
     <rect x="112" y="86" width="80" height="6" rx="3" fill="#A9653A"/><rect x="112" y="138" width="80" height="6" rx="3" fill="#A9653A"/>
     ${place('🫖', 116, 52, 36)}${place('🪴', 154, 48, 40)}${place('🍰', 116, 106, 34)}${place('🥐', 154, 106, 34)}
     ${place('☕', 22, 166, 48)}${place('🧁', 134, 168, 44)}
     ${line('M60 0V20', '#7A4524', 2.5)}${line('M150 0V14', '#7A4524', 2.5)}<path d="M44 36A16 16 0 0 1 76 36Z" fill="${ORANGE}"/><path d="M134 30A16 16 0 0 1 166 30Z" fill="${ORANGE}"/>`,
  ),
  diya,
  flame,
  google: picture(
    24,
    24,
    `<path d="M21.6 12.2c0-.7-.1-1.3-.2-1.9H12v3.7h5.4a4.6 4.6 0 0 1-2 3v2.5h3.2c1.9-1.7 3-4.3 3-7.3Z" fill="#4285F4"/><path d="M12 22c2.7 0 5-.9 6.6-2.4l-3.2-2.5c-.9.6-2 1-3.4 1a5.9 5.9 0 0 1-5.6-4.1H3.1v2.6A10 10 0 0 0 12 22Z" fill="#34A853"/><path d="M6.4 14a6 6 0 0 1 0-3.9V7.5H3.1a10 10 0 0 0 0 9Z" fill="#FBBC05"/><path d="M12 5.9c1.5 0 2.8.5 3.8 1.5l2.9-2.9A10 10 0 0 0 3.1 7.5l3.3 2.6A5.9 5.9 0 0 1 12 5.9Z" fill="#EA4335"/>`,
  ),
  greyFlame,
  introGround: picture(
    206,
    225,
    `<linearGradient id="intro" x2="0" y2="1"><stop stop-color="#FFE3B3"/><stop offset="1" stop-color="#FFF5E5"/></linearGradient>
     <path d="M0 0H206V182C170 232 36 232 0 182Z" fill="url(#intro)"/>`,
  ),
  levelGraph,
  logo,
  minutes,
  notificationIcon,
  ringed,
  roundButton,
  savedDay: picture(
    32,
    36,
    `<path d="M16 1C20 4 26 5 30 5C31 20 27 30 16 35C5 30 1 20 2 5C6 5 12 4 16 1Z" fill="${colorTokens.secondary[100]}" stroke="${BLUE}" stroke-width="1.6"/>`,
  ),
  saver,
  saverSteps: picture(
    300,
    90,
    `${steps.join('')}${iconSvg('caret-right-bold', 87, 35, 20, GREY)}${iconSvg('caret-right-bold', 192, 35, 20, GREY)}`,
  ),
  shareGround: picture(
    180,
    320,
    `${outlined}${gradient(['#FFC861', ORANGE])}<rect width="180" height="320" fill="url(#palette)"/>
     <circle cx="90" cy="92" r="150" fill="#FFFFFF" opacity=".1"/><circle cx="90" cy="92" r="110" fill="#FFFFFF" opacity=".12"/><circle cx="90" cy="92" r="74" fill="#FFFFFF" opacity=".2"/>
     <g filter="url(#outline)">${place('🔥', 20, 14, 140)}</g>${place('✨', 8, 34, 34)}${place('⭐', 142, 122, 26, 12)}`,
  ),
  slashed,
  snail,
  sorbianFlag: picture(
    32,
    32,
    `<clipPath id="round"><circle cx="16" cy="16" r="16"/></clipPath><g clip-path="url(#round)">
     <rect width="32" height="11" fill="#0052b4"/><rect y="11" width="32" height="10" fill="#d80027"/>
     <rect y="21" width="32" height="11" fill="#eeeeee"/></g>`,
  ),
  standing,
  stars: picture(74, 14, stars.join('')),
  together,
  /** The button has a frame of its own around it. */
  tutorMicrophone: picture(
    64,
    64,
    box(8, 8, 48, 48, '0 0 48 48', disc('microphone-fill', 'blue').body),
  ),
  waitingDots: active =>
    picture(
      16,
      4,
      dots
        .map(
          index =>
            `<circle cx="${2 + index * 6}" cy="2" r="2" fill="${index === active ? INK : LIGHT_GREY}"/>`,
        )
        .join(''),
    ),
  wordmark,
  writingGrid: picture(
    320,
    320,
    `<rect x="1" y="1" width="318" height="318" rx="16" fill="${WHITE}" stroke="${LIGHT_GREY}" stroke-width="2"/>
     <path d="M160 2V318M2 160H318" stroke="${LIGHT_GREY}" stroke-width="1.5" stroke-dasharray="7 7"/>`,
  ),
  year,
};

/** Words that no emoji means, in the soft light of the emoji; a row of `words.tsv` names them. */
export const drawnWords = {
  wallet: drawWord(`
    <defs>
      <linearGradient id="notes" x2="1" y2="1"><stop stop-color="#A9E5A0"/><stop offset="1" stop-color="#4CAF6A"/></linearGradient>
      <linearGradient id="leather" x2="1" y2="1"><stop stop-color="#B97A4B"/><stop offset="1" stop-color="#7A4526"/></linearGradient>
      <linearGradient id="clasp" x2="0" y2="1"><stop stop-color="#9C6039"/><stop offset="1" stop-color="#643619"/></linearGradient>
    </defs>
    <rect x="8" y="28" width="80" height="60" rx="10" fill="#5E331A"/>
    <rect x="18" y="15" width="60" height="44" rx="4" fill="url(#notes)" transform="rotate(-7 46 40)"/>
    <rect x="16" y="23" width="64" height="44" rx="4" fill="url(#notes)"/>
    <path d="M22 29H74" stroke="#FFFFFF" stroke-opacity=".55" stroke-width="2.5" stroke-linecap="round"/>
    <rect x="8" y="36" width="84" height="53" rx="10" fill="url(#leather)"/>
    <rect x="13.500" y="41.500" width="73" height="42" rx="6" fill="none" stroke="#F1C79C" stroke-opacity=".7" stroke-width="1.8" stroke-dasharray="4 3"/>
    <path d="M92 52H71A10.500 10.500 0 0 0 71 73H92A4 4 0 0 0 96 69V56A4 4 0 0 0 92 52" fill="url(#clasp)"/>
    <circle cx="72" cy="62.500" r="4.500" fill="#FFD766"/>`),
  tableLamp: drawWord(`
    <defs>
      <radialGradient id="glow"><stop stop-color="#FFE58A" stop-opacity=".9"/><stop offset="1" stop-color="#FFE58A" stop-opacity="0"/></radialGradient>
      <linearGradient id="shade" x2="1" y2=".4"><stop stop-color="#FFC36B"/><stop offset="1" stop-color="#F07F1D"/></linearGradient>
      <linearGradient id="wood" x2="1"><stop stop-color="#C58A5B"/><stop offset="1" stop-color="#7A4A2B"/></linearGradient>
    </defs>
    <ellipse cx="50" cy="58" rx="46" ry="20" fill="url(#glow)"/>
    <rect x="46" y="52" width="8" height="32" rx="3" fill="url(#wood)"/>
    <ellipse cx="50" cy="87" rx="21" ry="6.5" fill="url(#wood)"/>
    <ellipse cx="50" cy="55" rx="33" ry="6" fill="#FFF3C4"/>
    <path d="M34 11Q50 7 66 11L83 54Q50 63 17 54Z" fill="url(#shade)"/>
    <path d="M38 15L27 50" stroke="#FFFFFF" stroke-opacity=".45" stroke-width="5" stroke-linecap="round"/>`),
  rolledBandage: drawWord(`
    <defs>
      <linearGradient id="gauze" x2="0" y2="1"><stop stop-color="#FFFFFF"/><stop offset="1" stop-color="#D8D3C8"/></linearGradient>
      <linearGradient id="strip" x2="0" y2="1"><stop stop-color="#F6F2EA"/><stop offset="1" stop-color="#DCD6CA"/></linearGradient>
    </defs>
    <path d="M30 74H92Q97 74 97 79V84Q97 88 92 88H30Z" fill="url(#strip)"/>
    <path d="M36 18H62A17 35 0 0 1 62 88H36Z" fill="url(#gauze)"/>
    <ellipse cx="36" cy="53" rx="19" ry="35" fill="#F4F0E7"/>
    <path d="M36 26C25 26 22 40 22 53S26 80 36 80 49 68 49 53 44 34 36 34 28 43 28 53 31 72 36 72 43 63 43 53 40 42 36 42" fill="none" stroke="#C9C1B2" stroke-width="2.6" stroke-linecap="round"/>
    <path d="M62 43V63M54.500 53H69.500" stroke="#E5484D" stroke-width="7" stroke-linecap="round"/>`),
};

function drawWord(body) {
  return size => picture(size, size, box(0, 0, size, size, '0 0 100 100', body));
}
