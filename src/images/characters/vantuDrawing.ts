import {ellipse, mirror, type Part, type Shape} from './drawingParts';

const SKIN = ['#8FD6FF', '#41B0F7'] as const;
const SKIN_SHADE = '#2B97E0';
const EAR_INSIDE = ['#FFD3DF', '#FF9DBB'] as const;
const BELLY = '#D5F0FF';
const INK = '#22384A';
const CHEEK = '#FFA0BE';
const SCARF = ['#FFB546', '#FF9900'] as const;
const SCARF_SHADE = '#E07F00';

export type VantuMood = 'happy' | 'joyful' | 'waving' | 'sad' | 'thinking' | 'sleeping';
type VantuPose = 'resting' | 'spreading' | 'waving' | 'holding';

const ARMS: Record<VantuPose, readonly [left: number, right: number]> = {
  resting: [0, 0],
  spreading: [84, -84],
  waving: [0, -92],
  holding: [-40, 40],
};

type Face = readonly Shape[];

const eye = (x: number): Shape[] => [
  {d: ellipse(x, 92, 11, 14), fill: INK},
  {d: ellipse(x + 3.5, 86.5, 4.5, 5), fill: '#FFFFFF'},
  {d: ellipse(x - 3.5, 98, 2.4, 2.6), fill: '#FFFFFF', opacity: 0.8},
];

const line = (d: string, width = 5): Shape => ({d, line: INK, width});

const EYES: Record<'open' | 'laughing' | 'closed' | 'up', Face> = {
  open: [...eye(84), ...eye(156)],
  laughing: [line('M72 96C75 82 92 82 95 96', 6), line('M145 96C148 82 165 82 168 96', 6)],
  closed: [line('M73 91C77 101 91 101 95 91', 5.5), line('M145 91C149 101 163 101 167 91', 5.5)],
  up: [
    {d: ellipse(84, 92, 11, 14), fill: INK},
    {d: ellipse(89, 84, 4.5, 4.5), fill: '#FFFFFF'},
    {d: ellipse(156, 92, 11, 14), fill: INK},
    {d: ellipse(161, 84, 4.5, 4.5), fill: '#FFFFFF'},
  ],
};

const MOUTHS: Record<'smile' | 'laugh' | 'sad' | 'small', Face> = {
  smile: [line('M108 130C99 131 92 127 90 120', 4.5)],
  laugh: [
    {
      d: 'M85 116C92 121 102 122 112 122C112 135 104 142 97 141C89 140 84 128 85 116Z',
      fill: '#8E2F4A',
    },
    {
      d: 'M90 133C95 128 103 129 109 133C106 139 101 141 97 141C94 140 91 137 90 133Z',
      fill: '#FF7D94',
    },
  ],
  sad: [line('M88 131C91 125 97 123 105 125', 4.5)],
  small: [line('M91 126L104 126', 4.5)],
};

const BROWS: Record<'none' | 'sad' | 'curious', Face> = {
  none: [],
  sad: [line('M70 76C77 75 84 71 89 66', 4), line('M170 76C163 75 156 71 151 66', 4)],
  curious: [line('M73 72C78 66 87 65 93 69', 4), line('M147 65C152 58 161 58 167 64', 4)],
};

const LOOKS: Record<
  VantuMood,
  {eyes: Face; mouth: Face; brows: Face; pose: VantuPose; tilt: number}
> = {
  happy: {eyes: EYES.open, mouth: MOUTHS.smile, brows: BROWS.none, pose: 'resting', tilt: 0},
  joyful: {eyes: EYES.laughing, mouth: MOUTHS.laugh, brows: BROWS.none, pose: 'spreading', tilt: 0},
  waving: {eyes: EYES.open, mouth: MOUTHS.laugh, brows: BROWS.none, pose: 'waving', tilt: -3},
  sad: {eyes: EYES.open, mouth: MOUTHS.sad, brows: BROWS.sad, pose: 'resting', tilt: 4},
  thinking: {eyes: EYES.up, mouth: MOUTHS.small, brows: BROWS.curious, pose: 'resting', tilt: 5},
  sleeping: {eyes: EYES.closed, mouth: MOUTHS.smile, brows: BROWS.none, pose: 'resting', tilt: 7},
};

const EAR = 'M76 58C52 30 10 46 8 88C6 126 34 150 60 138C74 130 78 90 76 58Z';
const EAR_PINK = 'M66 68C50 50 24 60 22 88C21 114 40 130 56 122C66 116 69 90 66 68Z';
const ARM =
  'M84 156C74 148 58 160 52 178C47 192 53 203 64 203C75 203 80 193 83 183C87 172 94 162 84 156Z';
const FOOT = ellipse(95, 219, 22, 14);
const TRUNK = 'M120 102C120 118 117 138 132 141C144 143 150 135 149 125';

const ear = (name: string, d: string, inside: string, x: number): Part => ({
  name,
  pivot: [x, 92],
  children: [
    {d, fill: SKIN},
    {d: inside, fill: EAR_INSIDE},
  ],
});

/** A small elephant with a scarf: the app's own character. */
export function vantu(mood: VantuMood = 'happy', pose = LOOKS[mood].pose): Part {
  const {eyes, mouth, brows, tilt} = LOOKS[mood];
  const [leftTurn, rightTurn] = ARMS[pose];
  return {
    name: 'vantu',
    pivot: [120, 230],
    children: [
      {
        name: 'body',
        pivot: [120, 228],
        children: [
          {d: FOOT, fill: ['#5FBEF8', SKIN_SHADE]},
          {d: mirror(FOOT), fill: ['#5FBEF8', SKIN_SHADE]},
          {
            d: 'M120 126C158 126 172 158 172 184C172 212 150 224 120 224C90 224 68 212 68 184C68 158 82 126 120 126Z',
            fill: SKIN,
          },
          {d: ellipse(120, 190, 33, 28), fill: BELLY},
        ],
      },
      {
        name: 'scarf',
        children: [
          {
            d: 'M142 160C150 160 156 170 157 182C158 190 148 192 143 188C140 178 138 168 142 160Z',
            fill: [SCARF[1], SCARF_SHADE],
          },
          {
            d: 'M84 128C96 146 144 146 156 128C168 138 170 152 162 160C146 172 94 172 78 160C70 152 72 138 84 128Z',
            fill: SCARF,
          },
        ],
      },
      {
        name: 'head',
        pivot: [120, 140],
        turn: tilt,
        children: [
          ear('leftEar', EAR, EAR_PINK, 68),
          ear('rightEar', mirror(EAR), mirror(EAR_PINK), 172),
          {
            d: 'M109 38C104 24 111 11 127 9C122 14 123 20 129 22C134 25 133 32 131 38Z',
            fill: SKIN_SHADE,
          },
          {
            d: 'M120 30C160 30 182 60 182 94C182 126 156 146 120 146C84 146 58 126 58 94C58 60 80 30 120 30Z',
            fill: SKIN,
          },
          {d: ellipse(72, 116, 11, 7), fill: CHEEK, opacity: 0.85},
          {d: ellipse(168, 116, 11, 7), fill: CHEEK, opacity: 0.85},
          {name: 'mouth', pivot: [95, 120], children: mouth},
          {name: 'eyes', pivot: [120, 88], children: eyes},
          {name: 'brows', pivot: [120, 68], children: brows},
          {
            name: 'trunk',
            pivot: [120, 98],
            children: [
              {d: TRUNK, line: SKIN_SHADE, width: 28, opacity: 0.4},
              {d: TRUNK, line: '#84D1FF', width: 23},
              {d: 'M112 116C117 118 123 118 128 116', line: SKIN_SHADE, width: 3, opacity: 0.6},
              {d: 'M112 126C117 128 123 128 128 126', line: SKIN_SHADE, width: 3, opacity: 0.6},
            ],
          },
        ],
      },
      {name: 'leftArm', pivot: [78, 160], turn: leftTurn, children: [{d: ARM, fill: SKIN}]},
      {
        name: 'rightArm',
        pivot: [162, 160],
        turn: rightTurn,
        children: [{d: mirror(ARM), fill: SKIN}],
      },
    ],
  };
}
