/**
 * The animations, as scenes of the characters and a few small things. Each begins and ends in a whole
 * picture, since that one stands in for it while it loads and where it may not move.
 */
import {ellipse} from '../src/images/characters/drawingParts.ts';
import {vantu} from '../src/images/characters/vantuDrawing.ts';
import {zuli} from '../src/images/characters/zuliDrawing.ts';
import {animate} from './lib/lottie.mjs';

const GOLD = ['#FFE08A', '#FFB21F'];
const BLUE = '#41B0F7';

const PAPER = '#FFFFFF';

/** Puts a drawing at a place, smaller or larger, and lets the whole of it move. */
const at = (x, y, size, children, {shift = [[0, [0, 0]]], ...motion} = {}) => ({
  name: 'placed',
  motion: {
    scale: [[0, size]],
    ...motion,
    shift: shift.map(([frame, [dx, dy]]) => [frame, [x + dx, y + dy]]),
  },
  children: [children].flat(),
});

const group = (...children) => ({name: 'group', children});
const line = (d, color, width) => ({d, line: color, width});

/** Repeats a motion until the end: `[[0, 1], [20, 2]]` every 40 frames, for instance. */
const repeat = (keys, every, until) =>
  Array.from({length: Math.ceil(until / every)}, (_, round) =>
    keys.map(([frame, value]) => [frame + round * every, value]),
  )
    .flat()
    .filter(([frame], index, all) => frame <= until && frame !== all[index + 1]?.[0]);

const blink = (frame, until) => [
  [0, [1, 1]],
  [frame, [1, 1]],
  [frame + 5, [1, 0.08]],
  [frame + 10, [1, 1]],
  [until, [1, 1]],
];

const sway = (from, to, every, until) =>
  repeat(
    [
      [0, from],
      [every / 2, to],
      [every, from],
    ],
    every,
    until,
  );

/** What a character holds lies over its body and under its arms. */
const holding = (character, thing) => {
  const isArm = part => part.name?.endsWith('Arm');
  return {
    ...character,
    children: [
      ...character.children.filter(part => !isArm(part)),
      thing,
      ...character.children.filter(isArm),
    ],
  };
};

const SPARKLE = 'M0 -10C1 -3 3 -1 10 0C3 1 1 3 0 10C-1 3 -3 1 -10 0C-3 -1 -1 -3 0 -10Z';
const STAR = 'M0 -20L6 -7L20 -5.500L9.5 4L12.5 18L0 11L-12.5 18L-9.5 4L-20 -5.500L-6 -7Z';
const HEART = 'M0 16C-20 2 -18 -14 -8 -14C-3 -14 0 -10 0 -7C0 -10 3 -14 8 -14C18 -14 20 2 0 16Z';

const star = {name: 'star', children: [{d: STAR, fill: GOLD, line: '#FFC83D', width: 6}]};
const sparkle = color => ({d: SPARKLE, fill: color});

const twinkle = (start, until) => [
  [0, 0],
  [start, 0],
  [start + 14, 1],
  [until, 1],
];

const crown = {
  name: 'crown',
  children: [
    {
      d: 'M-34 24L-41 -16C-42 -20 -38 -22 -35 -19L-19 -4L-4 -28C-2 -31 2 -31 4 -28L19 -4L35 -19C38 -22 42 -20 41 -16L34 24C33 28 30 30 26 30L-26 30C-30 30 -33 28 -34 24Z',
      fill: GOLD,
    },
    {d: 'M-33 17L33 17L32 25C31 29 29 30 26 30L-26 30C-29 30 -31 29 -32 25Z', fill: '#F58A00'},
    {d: ellipse(0, 6, 5, 6), fill: '#FF6F97'},
    {d: ellipse(-19, 9, 3.5), fill: BLUE},
    {d: ellipse(19, 9, 3.5), fill: BLUE},
    ...[-39, 0, 39].map(x => ({d: ellipse(x, x === 0 ? -32 : -21, 5.5), fill: GOLD})),
  ],
};

/** Crowns that hop one after the other, under stars that stay. */
function crowns(places) {
  const frames = 100;
  const sparkles = [
    [26, 34, 0.9],
    [214, 30, 1.1],
    [14, 110, 0.7],
    [228, 110, 0.7],
  ];
  return {
    width: 240,
    height: 124,
    frames,
    posterAtEnd: true,
    layers: [
      {
        content: group(
          ...places.map(([x, y, size, turn], index) =>
            at(
              x,
              y,
              size,
              {...crown, turn, pivot: [0, 0]},
              {
                scale: [
                  [0, size * 0.8],
                  [index * 12, size * 0.8],
                  [index * 12 + 16, size * 1.16],
                  [index * 12 + 34, size],
                ],
                shift: [
                  [index * 12, [0, 4]],
                  [index * 12 + 16, [0, -10]],
                  [index * 12 + 34, [0, 0]],
                ],
              },
            ),
          ),
          ...sparkles.map(([x, y, size], index) =>
            at(x, y, size, sparkle('#FFC83D'), {opacity: twinkle(40 + index * 8, frames)}),
          ),
        ),
      },
    ],
  };
}

/** White pages would melt into a white screen. */
const PAGE_EDGE = {line: '#CFE3EF', width: 1.5};
const bookPage = 'M0 -34C14 -42 36 -42 50 -36L50 26C36 20 14 20 0 28Z';
const turned = d => d.replace(/(-?[\d.]+) (-?[\d.]+)/g, (_, x, y) => `${-x} ${y}`);
const pageLines = [
  line('M10 -24C20 -28 30 -29 40 -27', '#CCEBFF', 4),
  line('M10 -10C20 -14 30 -15 40 -13', '#CCEBFF', 4),
  line('M10 4C20 0 30 -1 40 1', '#CCEBFF', 4),
];

/** An open book whose pages turn; its middle is the origin. */
const book = (every, until) => ({
  name: 'book',
  children: [
    {
      d: 'M0 -30C16 -40 40 -40 56 -34L56 34C40 28 16 28 0 36C-16 28 -40 28 -56 34L-56 -34C-40 -40 -16 -40 0 -30Z',
      fill: ['#FFB546', '#F58A00'],
    },
    {d: bookPage, fill: PAPER, ...PAGE_EDGE},
    {d: turned(bookPage), fill: '#F5FBFF', ...PAGE_EDGE},
    ...pageLines,
    ...pageLines.map(each => ({...each, d: turned(each.d)})),
    {
      name: 'page',
      pivot: [0, 0],
      motion: {
        scale: repeat(
          [
            [0, [1, 1]],
            [every * 0.3, [1, 1]],
            [every * 0.9, [-1, 1]],
            [every - 1, [-1, 1]],
          ],
          every,
          until,
        ),
      },
      children: [{d: bookPage, fill: PAPER, ...PAGE_EDGE}, ...pageLines],
    },
    line('M0 -32L0 30', '#99D8FF', 2.5),
  ],
});

const shadow = (x, width, motion) => ({
  name: 'shadow',
  pivot: [x, 232],
  motion,
  children: [{d: ellipse(x, 232, width, 6), fill: '#E3E8EC'}],
});

const clipboard = until => ({
  name: 'clipboard',
  children: [
    {
      d: 'M80 142L160 142C164 142 166 144 166 148L166 216C166 220 164 222 160 222L80 222C76 222 74 220 74 216L74 148C74 144 76 142 80 142Z',
      fill: ['#FFB546', '#E07F00'],
    },
    {d: 'M82 150L158 150L158 214L82 214Z', fill: PAPER},
    {
      d: 'M106 136L134 136C137 136 138 138 138 140L138 150L102 150L102 140C102 138 103 136 106 136Z',
      fill: '#859EAD',
    },
    ...[166, 183, 200].flatMap((y, index) => [
      line(`M120 ${y}L143 ${y}`, '#C2CED6', 5),
      {d: ellipse(107, y, 6), fill: '#E0E7EB'},
      {
        name: 'check',
        pivot: [107, y],
        motion: {
          scale: [
            [0, 1],
            [10 + index * 4, 1],
            [20 + index * 4, 0],
            [40 + index * 32, 0],
            [54 + index * 32, 1.2],
            [62 + index * 32, 1],
            [until, 1],
          ],
        },
        children: [
          {d: ellipse(107, y, 7), fill: '#22C45D'},
          line(`M104 ${y}L106 ${y + 2.5}L110.5 ${y - 2.5}`, PAPER, 2.6),
        ],
      },
    ]),
  ],
});

const CONFETTI = ['#FF9900', BLUE, '#FF85EB', '#22C45D', '#A66DFF', '#FFC83D'];

/** Falls once, in the first part of an animation. No piece is seen while an edge would cut it. */
const confetti = (width, height) =>
  Array.from({length: Math.round(width / 11)}, (_, index) => {
    const x = 8 + ((index * 97) % (width - 14));
    const start = (index * index * 11) % 71;
    const drift = Math.max(8 - x, Math.min(width - 8 - x, ((index * 29) % 40) - 20));
    return at(
      x,
      0,
      1,
      {
        d: index % 3 ? 'M-5 -3L5 -3L5 3L-5 3Z' : ellipse(0, 0, 4),
        fill: CONFETTI[index % CONFETTI.length],
      },
      {
        shift: [
          [start, [0, -14]],
          [start + 100, [drift, height + 14]],
        ],
        turn: [
          [start, index * 40],
          [start + 100, index * 40 + 500],
        ],
        opacity: [
          [start + 6, 0],
          [start + 18, 1],
          [start + 82, 1],
          [start + 94, 0],
        ],
        isLinear: true,
      },
    );
  });

/** From frame 189 on it repeats itself every 70 frames, so that screens can go on with that part. */
function lessonComplete() {
  const frames = 330;
  const hops = (height, delay) => [
    [0, [0, 0]],
    [14 + delay, [0, 3]],
    [38 + delay, [0, -height * 1.5]],
    [62 + delay, [0, 0]],
    [119, [0, 0]],
    ...[119, 189, 259].flatMap(start => [
      [start + 20 + delay, [0, -height]],
      [start + 40 + delay, [0, 0]],
      [start + 70, [0, 0]],
    ]),
  ];
  const flaps = (from, to) =>
    sway(from, to, 35, 189).concat(
      [189, 224, 259, 294].flatMap(start => [
        [start + 17, to],
        [start + 35, from],
      ]),
    );
  const [width, height] = [360, 264];
  return {
    width,
    height,
    frames,
    layers: [
      {
        content: group(
          at(60, 24, 1, [
            at(120, 44, 1.5, star, {
              scale: [
                [0, 1.5],
                [20, 1.2],
                [44, 2],
                [66, 1.5],
                [189, 1.5],
                [224, 1.7],
                [259, 1.5],
                [294, 1.7],
                [329, 1.5],
              ],
              turn: [
                [0, 0],
                [44, 72],
                [189, 72],
                [224, 80],
                [259, 72],
                [294, 80],
                [329, 72],
              ],
            }),
            ...[
              [64, 30],
              [178, 26],
              [30, 66],
              [212, 70],
            ].map(([x, y], index) =>
              at(x, y, 1, sparkle('#FFC83D'), {
                scale: [
                  [0, 1],
                  [60 + index * 6, 0.3],
                  [110, 1],
                  [189, 1],
                  [207 + index * 8, 0.3],
                  [259, 1],
                  [277 + index * 8, 0.3],
                  [329, 1],
                ],
              }),
            ),
            shadow(78, 44),
            shadow(176, 34),
            at(
              4,
              76,
              0.66,
              animate(vantu('joyful'), {
                leftArm: {turn: flaps(84, 104)},
                rightArm: {turn: flaps(-84, -104)},
                leftEar: {turn: flaps(0, -7)},
                rightEar: {turn: flaps(0, 7)},
              }),
              {shift: hops(14, 0)},
            ),
            at(
              106,
              108,
              0.54,
              animate(zuli('joyful'), {
                leftWing: {turn: flaps(95, 130)},
                rightWing: {turn: flaps(-95, -130)},
                crest: {turn: flaps(-4, 6)},
              }),
              {shift: hops(22, 8)},
            ),
          ]),
          ...confetti(width, height),
        ),
      },
    ],
  };
}

const FLOATING = [
  [44, 150, 1.3, 'star'],
  [352, 118, 1.1, 'bubble'],
  [70, 262, 1, 'heart'],
  [340, 246, 1.2, 'note'],
  [30, 376, 0.9, 'bubble'],
  [372, 372, 1.2, 'star'],
  [120, 96, 0.8, 'dot'],
  [284, 92, 0.9, 'sparkle'],
  [24, 216, 0.7, 'sparkle'],
  [384, 186, 0.8, 'dot'],
  [58, 452, 0.7, 'sparkle'],
  [346, 458, 0.8, 'heart'],
];

const SMALL_THINGS = {
  star,
  bubble: group(
    {
      d: 'M-18 -14L18 -14C24 -14 26 -10 26 -6L26 6C26 12 22 14 18 14L-4 14L-14 23L-13 14L-18 14C-24 14 -26 10 -26 6L-26 -6C-26 -12 -22 -14 -18 -14Z',
      fill: ['#B8E4FF', '#66C3FF'],
    },
    ...[-11, 0, 11].map(x => ({d: ellipse(x, 0, 3), fill: PAPER})),
  ),
  heart: {d: HEART, fill: ['#FFC3D5', '#FF85A8']},
  note: group(
    line('M-8 12L-8 -14L12 -18L12 8', '#A66DFF', 5),
    {d: ellipse(-13, 13, 7, 5.5), fill: '#A66DFF'},
    {d: ellipse(7, 9, 7, 5.5), fill: '#A66DFF'},
  ),
  dot: {d: ellipse(0, 0, 9), fill: ['#BDF2D0', '#51E186']},
  sparkle: sparkle('#FFAD33'),
};

const wholeCircle = ellipse(120, 120, 116);

const talkingMouth = until => sway([1, 1], [1, 0.35], 22, until);

export const animations = {
  VANTU_SURVEY: {
    width: 240,
    height: 240,
    frames: 180,
    layers: [
      {
        content: animate(holding(vantu('happy', 'holding'), clipboard(180)), {
          head: {turn: sway(0, 4, 180, 180)},
          eyes: {scale: blink(120, 180)},
          leftEar: {turn: sway(0, -5, 90, 180)},
          rightEar: {turn: sway(0, 5, 90, 180)},
        }),
      },
    ],
  },
  VANTU_SPEAKING: {
    width: 240,
    height: 240,
    frames: 132,
    layers: [
      {
        content: group(
          at(
            0,
            48,
            0.8,
            animate(vantu('waving'), {
              mouth: {scale: talkingMouth(132)},
              rightArm: {turn: sway(-92, -66, 33, 132)},
              eyes: {scale: blink(70, 132)},
              leftEar: {turn: sway(0, -5, 66, 132)},
            }),
          ),
          at(
            186,
            42,
            1.7,
            group(
              {
                d: 'M-18 -15L18 -15C25 -15 27 -11 27 -6L27 6C27 12 23 15 18 15L-4 15L-15 25L-13 15L-18 15C-25 15 -27 11 -27 6L-27 -6C-27 -12 -23 -15 -18 -15Z',
                fill: ['#CCEBFF', '#99D8FF'],
              },
              ...[-12, 0, 12].map((x, index) =>
                at(
                  x,
                  0,
                  1,
                  {d: ellipse(0, 0, 3.6), fill: PAPER},
                  {
                    shift: repeat(
                      [
                        [0, [0, 0]],
                        [8 + index * 8, [0, 0]],
                        [16 + index * 8, [0, -5]],
                        [24 + index * 8, [0, 0]],
                        [44, [0, 0]],
                      ],
                      44,
                      132,
                    ),
                  },
                ),
              ),
            ),
            {scale: sway(1.7, 1.8, 66, 132)},
          ),
        ),
      },
    ],
  },
  VANTU_READING: {
    width: 240,
    height: 240,
    frames: 240,
    layers: [
      {
        content: animate(holding(vantu('happy', 'holding'), at(120, 188, 0.95, book(120, 240))), {
          eyes: {
            shift: repeat(
              [
                [0, [-3, 4]],
                [50, [3, 4]],
                [62, [-3, 4]],
                [108, [3, 4]],
                [120, [-3, 4]],
              ],
              120,
              240,
            ),
            scale: blink(170, 240),
          },
          head: {turn: sway(-2, 2, 120, 240)},
          leftEar: {turn: sway(0, -6, 120, 240)},
          rightEar: {turn: sway(0, 6, 120, 240)},
        }),
      },
    ],
  },
  CIRCLE_VANTU: {
    width: 240,
    height: 240,
    frames: 180,
    layers: [
      {content: group({d: wholeCircle, fill: ['#FFEBCC', '#FFB546']})},
      {
        clip: wholeCircle,
        content: at(
          10,
          38,
          0.92,
          animate(vantu('waving'), {
            rightArm: {turn: sway(-92, -64, 45, 180)},
            leftEar: {turn: sway(0, -7, 90, 180)},
            rightEar: {turn: sway(0, 7, 90, 180)},
            eyes: {scale: blink(100, 180)},
            head: {turn: sway(-3, 3, 180, 180)},
          }),
        ),
      },
    ],
  },
  FLOATING_ELEMENT: {
    width: 400,
    height: 800,
    frames: 360,
    layers: [
      {
        content: group(
          ...FLOATING.map(([x, y, size, thing], index) => {
            const way = index % 2 ? 1 : -1;
            return at(x, y, size, SMALL_THINGS[thing], {
              shift: sway([0, 0], [way * 5, way * 14], index % 3 ? 360 : 180, 360),
              turn: sway(way * -8, way * 8, 360, 360),
            });
          }),
        ),
      },
    ],
  },
  VANTU_JUMP: {
    width: 240,
    height: 240,
    frames: 72,
    layers: [
      {
        content: group(
          shadow(120, 50, {
            scale: [
              [0, 1],
              [14, 1.05],
              [36, 0.6],
              [58, 1],
              [72, 1],
            ],
          }),
          at(22, 41, 0.82, {
            ...animate(vantu('joyful'), {
              leftArm: {
                turn: [
                  [0, 84],
                  [14, 50],
                  [36, 112],
                  [58, 84],
                  [72, 84],
                ],
              },
              rightArm: {
                turn: [
                  [0, -84],
                  [14, -50],
                  [36, -112],
                  [58, -84],
                  [72, -84],
                ],
              },
              leftEar: {
                turn: [
                  [0, 0],
                  [14, 8],
                  [36, -12],
                  [58, 8],
                  [72, 0],
                ],
              },
              rightEar: {
                turn: [
                  [0, 0],
                  [14, -8],
                  [36, 12],
                  [58, -8],
                  [72, 0],
                ],
              },
            }),
            motion: {
              scale: [
                [0, [1, 1]],
                [14, [1.07, 0.9]],
                [26, [0.95, 1.06]],
                [36, [1, 1]],
                [56, [0.97, 1.03]],
                [63, [1.06, 0.93]],
                [72, [1, 1]],
              ],
              shift: [
                [0, [0, 0]],
                [14, [0, 0]],
                [36, [0, -48]],
                [58, [0, 0]],
                [72, [0, 0]],
              ],
            },
          }),
        ),
      },
    ],
  },
  VANTU_ZULI_LESSON_COMPLETE: lessonComplete(),
  CROWN_ANIMATION_ONE: crowns([[120, 66, 1.4, 0]]),
  CROWN_ANIMATION_TWO: crowns([
    [70, 68, 0.98, -8],
    [170, 68, 0.98, 8],
  ]),
  CROWN_ANIMATION_THREE: crowns([
    [42, 80, 0.74, -12],
    [120, 60, 0.98, 0],
    [198, 80, 0.74, 12],
  ]),
  LOADING_ANIM_VANTU_BOOK: {
    width: 240,
    height: 240,
    frames: 160,
    layers: [
      {
        content: group(
          at(120, 140, 1.7, book(80, 160), {shift: sway([0, 0], [0, -6], 80, 160)}),
          ...[
            [62, 44, 'star', 0.8],
            [120, 26, 'heart', 0.8],
            [180, 46, 'note', 0.8],
          ].map(([x, y, thing, size], index) =>
            at(x, y, size, SMALL_THINGS[thing], {
              shift: sway([0, 0], [0, -10 - index * 2], 80, 160),
              turn: sway(-8, 8, 160, 160),
            }),
          ),
        ),
      },
    ],
  },
  LOADING_ANIM_ORBIT_LINEAR: {
    width: 240,
    height: 240,
    frames: 240,
    layers: [
      {
        content: group(
          line(ellipse(120, 120, 100), '#E0E7EB', 3),
          at(
            46,
            66,
            0.62,
            animate(
              vantu('happy').children.find(part => part.name === 'head'),
              {
                leftEar: {turn: sway(0, -8, 120, 240)},
                rightEar: {turn: sway(0, 8, 120, 240)},
                eyes: {scale: blink(150, 240)},
              },
            ),
          ),
          {
            name: 'orbit',
            pivot: [120, 120],
            motion: {
              turn: [
                [0, 0],
                [240, 360],
              ],
              isLinear: true,
            },
            children: [
              {d: ellipse(120, 20, 14), fill: ['#FFC266', '#FF9900']},
              {d: ellipse(206.6, 170, 10), fill: ['#99D8FF', '#009DFF']},
              {d: ellipse(33.4, 170, 8), fill: ['#E0D1FF', '#A66DFF']},
            ],
          },
        ),
      },
    ],
  },
};
