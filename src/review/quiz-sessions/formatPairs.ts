type ExerciseFormat = 'listening' | 'sorting' | 'translation';

/** How each exercise of an exam is asked. */
export const FORMAT_SEQUENCE: readonly ExerciseFormat[] = [
  'listening',
  'sorting',
  'translation',
  'listening',
  'sorting',
  'translation',
  'sorting',
  'translation',
  'listening',
  'sorting',
  'listening',
  'sorting',
  'translation',
  'listening',
];

/** Two places of a session that ask the same word. */
export type Pair = [first: number, second: number];

/** Only these places can ask a word that has no sentence. */
export function listeningPairs(sessionLength: number): Pair[] {
  const places = FORMAT_SEQUENCE.slice(0, sessionLength).flatMap((format, place) =>
    format === 'listening' ? place : [],
  );
  return toPairs(places);
}

function toPairs(places: number[]): Pair[] {
  const pairs: Pair[] = [];
  for (let i = 0; i + 1 < places.length; i += 2) pairs.push([places[i], places[i + 1]] as Pair);
  return pairs;
}

/** Pairs up places so that a word comes back later and in another format, as far as possible. */
export function pairRemainingPositions(
  positions: readonly number[],
  formats: readonly ExerciseFormat[],
): Pair[] {
  const sorted = [...positions].sort((a, b) => a - b);
  const half = sorted.length / 2;
  const pairs = sorted.slice(0, half).map((first, i): Pair => [first, sorted[half + i] as number]);
  const isGood = (a: number, b: number) => formats[a] !== formats[b] && Math.abs(a - b) > 1;
  for (const pair of pairs) {
    if (isGood(...pair)) continue;
    const other = pairs.find(
      candidate =>
        candidate !== pair && isGood(pair[0], candidate[1]) && isGood(candidate[0], pair[1]),
    );
    if (other) [pair[1], other[1]] = [other[1], pair[1]];
  }
  return pairs;
}
