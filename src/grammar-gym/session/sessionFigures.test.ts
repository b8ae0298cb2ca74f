/*
 * Checks the figures shown for a run against small numbers worked out by hand, with empty lists
 * and a missing start among them.
 */
import type {GrammarGymGameResult} from './grammarGymSession';
import {formatClock, getAccuracy, getElapsedSeconds, getProgress} from './sessionFigures';

/**
 * The cast leaves out the fields that getAccuracy doesn't read.
 */
const result = (correct: number, total: number, isPassed = true) =>
  ({correct, total, isPassed}) as GrammarGymGameResult;

test('the progress counts the steps of earlier games and those solved in this one', () => {
  expect(getProgress([3, 1, 2], {gameIndex: 1, solved: 0})).toBe(0.5);
  // Three steps and one step lie behind, and one is solved: 5 of 6.
  expect(getProgress([3, 1, 2], {gameIndex: 2, solved: 1})).toBeCloseTo(5 / 6);
  expect(getProgress([], {gameIndex: 0, solved: 0})).toBe(0);
});

// In the second case the shares are 0.75 and 0, and their mean is 0.375.
test.each([
  {results: [], accuracy: 0},
  {results: [result(3, 4), result(0, 2, false)], accuracy: 0.375},
  {results: [result(2, 2, false)], accuracy: 0},
  {results: [result(0, 0)], accuracy: 0},
])('$results are $accuracy right', ({results, accuracy}) => {
  expect(getAccuracy(results)).toBe(accuracy);
});

test('the time of a run is in whole seconds and never negative', () => {
  // 1999 milliseconds are rounded down to 1 second.
  expect(getElapsedSeconds({startedAt: 1000}, 2999)).toBe(1);
  expect(getElapsedSeconds({startedAt: 1000}, 500)).toBe(0);
  expect(getElapsedSeconds({startedAt: null}, 500)).toBe(0);
  expect([0, 65, 3600].map(formatClock)).toEqual(['0:00', '1:05', '60:00']);
});
