import {type Box, ellipse, mirror, type Part, type Shape} from './drawingParts';

const FEATHERS = ['#FFE08A', '#FFB21F'] as const;
const WING = ['#FFB546', '#F58A00'] as const;
const WING_TIP = ['#C5A8FF', '#8B5CF0'] as const;
const BELLY = '#FFF6DC';
const BEAK = ['#FF9A5C', '#F26A2E'] as const;
const BEAK_INSIDE = '#8E2F4A';
const TONGUE = '#FF7D94';
const INK = '#22384A';
const CHEEK = '#FF8F7A';

export type ZuliMood = 'happy' | 'joyful' | 'listening' | 'thinking' | 'sad';

const line = (d: string, width = 5.5): Shape => ({d, line: INK, width});

const eye = (x: number, look = 0): Shape[] => [
  {d: ellipse(x, 96, 12, 15), fill: INK},
  {d: ellipse(x + 4 + look, 90 + look * -1.5, 5, 5.5), fill: '#FFFFFF'},
  {d: ellipse(x - 4, 102, 2.6, 2.8), fill: '#FFFFFF', opacity: 0.8},
];

const LOOKS: Record<
  ZuliMood,
  {
    eyes: readonly Shape[];
    wings: readonly [left: number, right: number];
    tilt: number;
    beak: number;
  }
> = {
  happy: {eyes: [...eye(84), ...eye(156)], wings: [0, 0], tilt: 0, beak: 0.3},
  joyful: {
    eyes: [line('M71 101C74 85 94 85 97 101'), line('M143 101C146 85 166 85 169 101')],
    wings: [95, -95],
    tilt: 0,
    beak: 1,
  },
  listening: {eyes: [...eye(84), ...eye(156)], wings: [0, -112], tilt: 6, beak: 0},
  thinking: {eyes: [...eye(84, 2), ...eye(156, 2)], wings: [0, 0], tilt: -6, beak: 0},
  sad: {
    eyes: [
      ...eye(84),
      ...eye(156),
      line('M68 78C76 77 84 73 89 68', 4.5),
      line('M172 78C164 77 156 73 151 68', 4.5),
    ],
    wings: [-6, 6],
    tilt: 5,
    beak: 0,
  },
};

const WING_SHAPE =
  'M58 128C40 134 26 156 26 178C26 190 36 192 44 186C46 196 56 198 63 190C74 178 80 150 74 134C70 127 64 126 58 128Z';
const WING_TIP_SHAPE =
  'M28 168C26 174 26 176 26 178C26 190 36 192 44 186C46 196 56 198 63 190C66 187 68 183 70 178C58 180 42 178 28 168Z';
const FOOT =
  'M92 214C84 216 78 222 80 227C84 230 90 227 93 226C95 231 101 231 103 226C107 229 112 228 113 224C112 218 104 213 92 214Z';

const wing = (name: string, x: number, turn: number, side: (d: string) => string): Part => ({
  name,
  pivot: [x, 134],
  turn,
  children: [
    {d: side(WING_SHAPE), fill: WING},
    {d: side(WING_TIP_SHAPE), fill: WING_TIP},
  ],
});

const FEET: Part = {
  name: 'feet',
  children: [
    {d: FOOT, fill: BEAK},
    {d: mirror(FOOT), fill: BEAK},
  ],
};
const CREST: Part = {
  name: 'crest',
  pivot: [120, 44],
  children: [
    {d: 'M112 46C92 40 84 24 90 14C104 14 118 28 120 44Z', fill: WING_TIP},
    {d: 'M128 46C148 42 158 28 154 18C140 16 124 28 120 44Z', fill: WING_TIP},
    {
      d: 'M112 48C104 30 110 10 122 4C134 12 136 32 128 48Z',
      fill: ['#DCCBFF', '#A27BF5'],
    },
  ],
};
const TRUNK: Part = {
  name: 'trunk',
  children: [
    {
      d: 'M120 38C166 38 190 76 190 126C190 184 164 220 120 220C76 220 50 184 50 126C50 76 74 38 120 38Z',
      fill: FEATHERS,
    },
    {
      d: 'M120 134C150 134 164 152 164 174C164 200 146 212 120 212C94 212 76 200 76 174C76 152 90 134 120 134Z',
      fill: BELLY,
    },
    {d: ellipse(67, 120, 11, 7.5), fill: CHEEK, opacity: 0.6},
    {d: ellipse(173, 120, 11, 7.5), fill: CHEEK, opacity: 0.6},
  ],
};
const UPPER_BEAK: Part = {
  name: 'upperBeak',
  pivot: [120, 110],
  children: [
    {
      d: 'M120 98C130 98 142 108 143 116C143 121 136 122 130 121C126 122 123 126 120 126C117 126 114 122 110 121C104 122 97 121 97 116C98 108 110 98 120 98Z',
      fill: BEAK,
    },
  ],
};

/** How far the lower beak drops when it is wide open. */
const DROP = 17;
const lowerBeak = (drop: number): Shape => ({
  d: `M103 115C106 ${124 + drop} 113 ${130 + drop} 120 ${130 + drop}C127 ${130 + drop} 134 ${124 + drop} 137 115Z`,
  fill: BEAK[1],
});
const beakInside = (drop: number): Shape => ({
  d: `M108 115C110 ${118 + drop} 115 ${124 + drop} 120 ${124 + drop}C125 ${124 + drop} 130 ${118 + drop} 132 115Z`,
  fill: BEAK_INSIDE,
});

/**
 * Zuli, the bird that teaches. `beak` opens it from 0 to 1, so that it can speak; without it the
 * mood decides.
 */
export function zuli(mood: ZuliMood = 'happy', beak = LOOKS[mood].beak): Part {
  const {eyes, wings, tilt} = LOOKS[mood];
  const drop = DROP * beak;
  return {
    name: 'zuli',
    pivot: [120, 230],
    children: [
      FEET,
      {
        name: 'body',
        pivot: [120, 222],
        turn: tilt,
        children: [
          CREST,
          TRUNK,
          {name: 'eyes', pivot: [120, 96], children: eyes},
          {name: 'lowerBeak', pivot: [120, 116], children: [lowerBeak(drop), beakInside(drop)]},
          UPPER_BEAK,
          wing('leftWing', 64, wings[0], d => d),
          wing('rightWing', 176, wings[1], mirror),
        ],
      },
    ],
  };
}

/** Talking opens the beak wider than any mood. */
const TALKING_DROP = 24;
/** How much of the open beak is left when it is closed. */
export const CLOSED_BEAK = {outside: 15 / (15 + TALKING_DROP), inside: 9 / (9 + TALKING_DROP)};

/** Something that moves by itself: where it lies, and the point that it turns or grows around. */
export type Layer = {
  readonly drawing: Part;
  readonly box: Box;
  readonly around: readonly [x: number, y: number];
};

/** What Zuli is made of when she talks. The beak is wide open. */
export const ZULI_LAYERS = {
  feet: {
    drawing: {
      name: 'feet',
      children: [{d: ellipse(120, 227, 58, 7), fill: INK, opacity: 0.14}, ...FEET.children],
    },
    box: [56, 208, 128, 32],
    around: [120, 227],
  },
  crest: {drawing: CREST, box: [80, 0, 84, 54], around: [120, 48]},
  trunk: {drawing: TRUNK, box: [44, 32, 152, 194], around: [120, 222]},
  eyes: {
    drawing: {name: 'eyes', children: LOOKS.happy.eyes},
    box: [68, 76, 104, 40],
    around: [120, 98],
  },
  lowerBeak: {
    drawing: {name: 'lowerBeak', children: [lowerBeak(TALKING_DROP)]},
    box: [100, 113, 40, 44],
    around: [120, 115],
  },
  beakInside: {
    drawing: {
      name: 'beakInside',
      children: [
        beakInside(TALKING_DROP),
        {
          d: 'M110 138C112 131 128 131 130 138C128 144 124 148 120 148C116 148 112 144 110 138Z',
          fill: TONGUE,
        },
      ],
    },
    box: [104, 113, 32, 38],
    around: [120, 115],
  },
  upperBeak: {drawing: UPPER_BEAK, box: [94, 95, 52, 34], around: [120, 104]},
  leftWing: {
    drawing: wing('leftWing', 64, 0, d => d),
    box: [22, 124, 62, 76],
    around: [64, 134],
  },
  rightWing: {
    drawing: wing('rightWing', 176, 0, mirror),
    box: [156, 124, 62, 76],
    around: [176, 134],
  },
} satisfies Record<string, Layer>;
