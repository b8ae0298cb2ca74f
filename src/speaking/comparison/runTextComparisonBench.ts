import {compareTexts} from './compareTexts';

/** Milliseconds that many comparisons of an ordinary phrase take on this device. */
export function runTextComparisonBench(runs = 300): number {
  const start = performance.now();
  for (let run = 0; run < runs; run++) {
    compareTexts('one two three four five six seven eight', 'one too three for five six seven ate');
  }
  return performance.now() - start;
}
