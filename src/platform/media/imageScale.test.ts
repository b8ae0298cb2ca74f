import {getFirebaseImageScale} from './imageScale';

test.each([
  [1, '1'],
  [1.5, '2'],
  [2.625, '3'],
  [4, '3'],
])('a pixel ratio of %d takes pictures of scale %s', (ratio, scale) => {
  expect(getFirebaseImageScale(ratio)).toBe(scale);
});
