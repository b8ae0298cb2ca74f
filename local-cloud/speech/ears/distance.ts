import type {Sounds} from './sounds';

/** The longest single word of the course, in sounds. Whatever is longer is a sentence. */
export const LONGEST_WORD = 11;

const LONGEST_STRETCH = 2.2;
const WIDEST_DRIFT = 0.2;
const LEAST_DRIFT = 2;

/**
 * How differently two texts sound when one is stretched to fit the other, here more and there less.
 * Endless when one is much longer.
 */
export function distance(a: Sounds, b: Sounds): number {
  const [shorter, longer] = [Math.min(a.length, b.length), Math.max(a.length, b.length)];
  if (longer > shorter * LONGEST_STRETCH) return Infinity;
  const drift = Math.max(LEAST_DRIFT, Math.ceil(longer * WIDEST_DRIFT));
  /** What it costs to have come to each moment of `b`, one row for each moment of `a`. */
  let before = new Float64Array(b.length).fill(Infinity);
  let row = new Float64Array(b.length);
  const costAt = (costs: Float64Array, place: number) => costs[place] ?? Infinity;
  for (const [i, sound] of a.entries()) {
    const middle = (i * b.length) / a.length;
    const from = Math.max(0, Math.floor(middle - drift));
    const to = Math.min(b.length - 1, Math.ceil(middle + drift));
    row.fill(Infinity);
    for (let j = from; j <= to; j++) {
      const here = difference(sound, b[j] ?? sound);
      row[j] =
        i === 0 && j === 0
          ? 2 * here
          : Math.min(
              costAt(before, j - 1) + 2 * here,
              costAt(before, j) + here,
              costAt(row, j - 1) + here,
            );
    }
    [before, row] = [row, before];
  }
  return costAt(before, b.length - 1) / (a.length + b.length);
}

export function difference(a: Float32Array, b: Float32Array): number {
  let sum = 0;
  for (let place = 0; place < a.length; place++) {
    sum += ((a[place] ?? 0) - (b[place] ?? 0)) ** 2;
  }
  return Math.sqrt(sum);
}
