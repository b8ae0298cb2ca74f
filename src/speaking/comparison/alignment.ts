import {stringSimilarityPercent} from './similarity';

/** One step through two texts: a pair of words, alike or not, or a word that only one of them has. */
export type AlignmentOp =
  | {type: 'match'; refIndex: number; recIndex: number}
  | {type: 'omitRef'; refIndex: number; recIndex: null}
  | {type: 'insertRec'; refIndex: null; recIndex: number};

const TOLERANCE = 1e-7;

/** Finds which recognised word belongs to which expected one, at the least cost of differences. */
export function buildTokenAlignment(
  reference: readonly string[],
  recognized: readonly string[],
  fuzzy: boolean,
  threshold: number,
): AlignmentOp[] {
  const pairCosts = reference.map(expected =>
    recognized.map(heard => {
      if (expected === heard) return 0;
      const similarity = fuzzy ? stringSimilarityPercent(expected, heard) / 100 : 0;
      return fuzzy && similarity >= threshold ? 1 - similarity : 1;
    }),
  );
  const pairCost = (i: number, j: number) => pairCosts[i - 1]?.[j - 1] ?? Infinity;

  /** What the first i expected and the first j recognised words cost. */
  const costs = [Array.from({length: recognized.length + 1}, (_, j) => j)];
  const cost = (i: number, j: number) => costs[i]?.[j] ?? Infinity;
  for (let i = 1; i <= reference.length; i++) {
    const row = [i];
    costs.push(row);
    for (let j = 1; j <= recognized.length; j++) {
      row.push(
        Math.min(cost(i - 1, j - 1) + pairCost(i, j), cost(i - 1, j) + 1, cost(i, j - 1) + 1),
      );
    }
  }

  // Back from the end. A pair is preferred, so that a wrong word shows beside the expected one.
  const steps: AlignmentOp[] = [];
  let [i, j] = [reference.length, recognized.length];
  while (i > 0 || j > 0) {
    const costsAs = (other: number) => Math.abs(cost(i, j) - other) < TOLERANCE;
    if (i > 0 && j > 0 && costsAs(cost(i - 1, j - 1) + pairCost(i, j))) {
      i--;
      j--;
      steps.push({type: 'match', refIndex: i, recIndex: j});
    } else if (i > 0 && costsAs(cost(i - 1, j) + 1)) {
      i--;
      steps.push({type: 'omitRef', refIndex: i, recIndex: null});
    } else {
      j--;
      steps.push({type: 'insertRec', refIndex: null, recIndex: j});
    }
  }
  return steps.reverse();
}

/**
 * A word whose characters were all heard, but spread over a longer stretch, was not said: that
 * happens where each character counts by itself. Gives the places of such characters.
 */
export function tokensOfScatteredWords(
  words: readonly string[][],
  recognized: readonly string[],
  alignment: readonly AlignmentOp[],
  minimumRatio: number,
): Set<number> {
  const reference = words.flat();
  const heardAt = new Map<number, number>();
  for (const {type, refIndex, recIndex} of alignment) {
    if (type === 'match' && reference[refIndex] === recognized[recIndex]) {
      heardAt.set(refIndex, recIndex);
    }
  }
  const heard = recognized.join('');
  const scattered = new Set<number>();
  let start = 0;
  for (const word of words) {
    const places = word.map((_, place) => start + place);
    start += word.length;
    const pairs = places.filter(place => heardAt.has(place));
    const [first = 0, last = 0] = [pairs[0], pairs.at(-1)];
    if (pairs.length < 2 || heard.includes(word.join(''))) continue;
    const expectedSpan = last - first + 1;
    const heardSpan = (heardAt.get(last) ?? 0) - (heardAt.get(first) ?? 0) + 1;
    if (heardSpan > expectedSpan + 1 && expectedSpan / heardSpan < minimumRatio) {
      for (const place of places) scattered.add(place);
    }
  }
  return scattered;
}
