import {calculatePageOnScroll, getRestingPage} from './restingPage';

test.each([
  [0, 0, 0],
  [-30, 0, 0],
  [-300, 0, 0],
  [199, 0, undefined],
  [200, 1, undefined],
  [400.5, 1, 1],
  [650, 2, undefined],
  [1000, 2, 2],
])('at an offset of %d page %s is the nearest, and it rests at %s', (x, nearest, resting) => {
  const nativeEvent = {contentOffset: {x}, layoutMeasurement: {width: 400}} as never;
  expect(calculatePageOnScroll({nativeEvent}, 3)).toBe(nearest);
  expect(getRestingPage({nativeEvent}, 3)).toBe(resting);
});
