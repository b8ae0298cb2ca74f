import {isUserInExposedBucket} from './exposedBucket';

it.each([
  ['a', 20],
  ['abc', 31],
  ['\u0e01', 52],
])('%s always falls into bucket %i', (key, bucket) => {
  expect(isUserInExposedBucket(key, bucket)).toBe(false);
  expect(isUserInExposedBucket(key, bucket + 1)).toBe(true);
});

it('splits keys evenly, also those whose hash is above the signed range', () => {
  const keys = Array.from({length: 2000}, (_, index) => `learner-${index}`);
  const exposed = keys.filter(key => isUserInExposedBucket(key, 30)).length;
  expect(exposed / keys.length).toBeCloseTo(0.3, 1);
});

it('exposes nobody without a key', () => {
  expect(isUserInExposedBucket('', 100)).toBe(false);
});
