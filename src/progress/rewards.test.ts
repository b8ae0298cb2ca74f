import {calculateCrowns, liveCrowns} from './crowns';
import {getCoinsBasedOnMode, getPointsBasedOnMode} from './points';

const upTo = (mistakes: number) => Array.from({length: mistakes + 1}, (_, count) => count);

test('fewer mistakes earn more crowns, by kind of lesson', () => {
  expect(upTo(6).map(count => calculateCrowns(count, false, true))).toEqual([3, 2, 1, 1, 1, 1, 1]);
  expect(upTo(6).map(count => calculateCrowns(count, true, false))).toEqual([3, 2, 1, 0, 0, 0, 1]);
  expect(upTo(6).map(count => calculateCrowns(count, false, false))).toEqual([3, 3, 2, 2, 2, 2, 1]);
});

test('crowns grow with the right answers of a running lesson', () => {
  expect(upTo(10).map(count => liveCrowns(count, 10))).toEqual([0, 1, 1, 1, 1, 2, 2, 2, 2, 3, 3]);
  expect(upTo(3).map(count => liveCrowns(count, 3))).toEqual([0, 1, 3, 3]);
});

test('points and coins follow the result and its mistakes', () => {
  const lesson = {isWritingGame: false, isFlashCardFlip: false, isReviewExam: false};
  const points = (mode: string, mistakes: number, isWritingGame = false) =>
    getPointsBasedOnMode(mode, mistakes, {...lesson, isWritingGame});
  expect(upTo(4).map(count => points('exam-success', count))).toEqual([200, 200, 150, 150, 0]);
  expect(upTo(6).map(count => points('lesson-completed', count))).toEqual([
    200, 200, 150, 150, 150, 150, 100,
  ]);
  expect(upTo(2).map(count => points('lesson-completed', count, true))).toEqual([200, 150, 100]);
  expect(points('exam-fail', 0)).toBe(0);
  expect(getPointsBasedOnMode('trial', 0, {...lesson, isFlashCardFlip: true})).toBe(100);
  expect(upTo(3).map(count => getCoinsBasedOnMode('lesson-completed', count))).toEqual([
    1, 1, 1, 0,
  ]);
  expect(upTo(2).map(count => getCoinsBasedOnMode('exam-success', count))).toEqual([1, 1, 0]);
});
