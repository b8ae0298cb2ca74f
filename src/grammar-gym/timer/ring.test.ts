import {getRingPath, getRingProgress} from './ring';

const corners = (radius: number) => ({
  topLeft: radius,
  topRight: radius,
  bottomRight: radius,
  bottomLeft: radius,
});

test('the ring goes clockwise from the middle of the top, and knows its length', () => {
  const {d, length} = getRingPath(104, 204, corners(10), 2);
  expect(d).toBe(
    'M52 2 H92 A10 10 0 0 1 102 12 V192 A10 10 0 0 1 92 202 H12 A10 10 0 0 1 2 192 V12 A10 10 0 0 1 12 2 Z',
  );
  expect(length).toBeCloseTo(2 * 80 + 2 * 180 + 2 * Math.PI * 10);
});

test('in a narrow view the corners are less round', () => {
  expect(getRingPath(10, 200, corners(38), 2).d).toContain('A3 3 0 0 1');
});

test('the ring closes when the count reaches 0, one second ahead', () => {
  expect([60, 31, 1, 0].map(left => getRingProgress(left, 60))).toEqual([1 / 60, 0.5, 1, 1]);
});
