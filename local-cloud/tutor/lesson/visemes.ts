import {ZULI_VISEME_REST} from '@/ai-tutor/mascot/zuliSpeech';
import {SAMPLE_RATE} from '../../speech/ears/findSpeech';

/** From when on, in ms, the beak has which shape. */
export type VisemeTrack = [time: number, viseme: number][];

/** The shape for each spelling; longer ones stand before those that they begin with. */
const SHAPES: Record<string, number> = {
  ...{th: 10, ch: 8, sh: 8, ng: 11},
  ...{a: 1, ə: 1, u: 2, w: 2, ɯ: 2, ɔ: 3, e: 4, ɛ: 4, i: 5, y: 5, o: 6},
  ...{s: 5, z: 5, c: 5, x: 5, m: 7, b: 7, p: 7, f: 7, v: 7, j: 8, r: 9, l: 9},
  ...{n: 10, t: 10, d: 10, k: 11, g: 11, h: 11, q: 11},
};

const SPELLINGS = new RegExp(Object.keys(SHAPES).join('|'), 'g');

const FRAME_MS = 20;
const FRAME = (SAMPLE_RATE * FRAME_MS) / 1000;
const SILENCE = 0.02;
/** A shorter silence belongs to a consonant. */
const SHORTEST_PAUSE = 4;

/** Spreads the sounds of a text, written in Latin letters, over the time in which it is heard. */
export function visemesOf(text: string, samples: Float32Array): VisemeTrack {
  const shapes = shapesOf(text);
  const frames = Math.floor(samples.length / FRAME);
  const loud = Array.from({length: frames}, (_, frame) => frame).filter(
    frame => loudest(samples.subarray(frame * FRAME, (frame + 1) * FRAME)) > SILENCE,
  );
  const track: VisemeTrack = [];
  const add = (frame: number, viseme: number) => {
    if (track.at(-1)?.[1] !== viseme) track.push([frame * FRAME_MS, viseme]);
  };
  for (const [place, frame] of loud.entries()) {
    const before = loud[place - 1] ?? frame;
    if (frame - before > SHORTEST_PAUSE) add(before + 1, ZULI_VISEME_REST);
    add(frame, shapes[Math.floor((place * shapes.length) / loud.length)] ?? ZULI_VISEME_REST);
  }
  add((loud.at(-1) ?? 0) + 1, ZULI_VISEME_REST);
  return track;
}

function shapesOf(text: string): number[] {
  const letters = text.normalize('NFD').toLowerCase().replace(/\P{L}/gu, '');
  return (letters.match(SPELLINGS) ?? []).map(spelling => SHAPES[spelling] ?? ZULI_VISEME_REST);
}

const loudest = (samples: Float32Array) =>
  samples.reduce((peak, sample) => Math.max(peak, Math.abs(sample)), 0);
