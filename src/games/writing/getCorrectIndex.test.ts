import {getCorrectIndex} from './getCorrectIndex';
import {createStrokes, parseSvg} from './strokes';

const SIZE = 300;
/** A hook, as Thai letters begin with, and a bar. */
const model = parseSvg('M20 80 L20 20 L60 20 L60 50M20 95 L90 95');

/** Draws along the corners, given in the units of the model. */
function draw(corners: [x: number, y: number][], drawn = [false, false]) {
  const points = corners.map(([x, y]) => `${(x / 100) * SIZE} ${(y / 100) * SIZE}`).join(',');
  const [[x, y]] = corners as [[number, number]];
  return getCorrectIndex(drawn, points, model, SIZE, (x / 100) * SIZE, (y / 100) * SIZE);
}

const hook: [number, number][] = [
  [20, 80],
  [20, 20],
  [60, 20],
  [60, 50],
];
const bar: [number, number][] = [
  [20, 95],
  [90, 95],
];

test.each([
  ['on the model', hook, 0],
  ['elsewhere on the board', hook.map(([x, y]): [number, number] => [x + 25, y + 15]), 0],
  ['from its end to its start', [...hook].reverse(), false],
  ['without its last part', hook.slice(0, 2), false],
  ['as another stroke', bar, false],
  ['as a mere touch', hook.slice(0, 1), false],
])('a stroke drawn %s', (_, corners, expected) => {
  expect(draw(corners)).toBe(expected);
});

test('strokes are judged in order, and none after the last', () => {
  expect(draw(bar, [true, false])).toBe(1);
  expect(draw(bar, [true, true])).toBeUndefined();
  expect(getCorrectIndex([false], 'x y,', model, SIZE, Number.NaN, Number.NaN)).toBe(false);
});

test('each move begins a stroke, which grows with the board', () => {
  expect(
    createStrokes(parseSvg('M10 20 L30 40 h-10 V60 ZM5 5 C1 2 3 4 5 6 2 4 6 8 9 9'), 200),
  ).toEqual({
    correctCoordinates: [false, false],
    strokes: ['M20 40 L60 80 H40 V120 Z ', 'M10 10 C2 4 6 8 10 12 C4 8 12 16 18 18 '],
  });
});
