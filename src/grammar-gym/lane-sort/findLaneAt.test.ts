import {findLaneAt} from './findLaneAt';

// The second lane has not been measured yet.
const frames = [
  {x: 10, y: 100, width: 50, height: 80},
  undefined,
  {x: 60, y: 100, width: 50, height: 80},
];

test.each([
  [10, 100, 0],
  [60, 180, 0],
  [61, 180, 2],
  [110, 100, 2],
  [111, 100, -1],
  [30, 99, -1],
])('at %i, %i is lane %i', (x, y, lane) => {
  expect(findLaneAt(frames, x, y)).toBe(lane);
});
