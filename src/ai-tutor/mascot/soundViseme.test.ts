/*
 * Checks the way from band levels to beak shapes in three steps: the weight of the bands, the
 * choice of a shape from low, middle and high sound, and the run of frames over a turn. The last
 * test feeds one listener frame by frame, so its steps build on each other.
 */
import {createSoundVisemes, linearBands, visemeFromBands} from './soundViseme';

test('high sounds weigh more, and silence nothing', () => {
  // A level of 1 becomes 1 * 23 + 2 = 25 times the weight, so dividing by 25 leaves the bare
  // weight.
  const weights = linearBands([1, 1, 1, 1, 1, 1, -1]).map(level => level / 25);
  expect(weights.map(weight => weight.toFixed(4))).toEqual([
    '0.2417',
    '0.6326',
    '0.9990',
    '1.3228',
    '1.5898',
    '1.7885',
    '0.0000',
  ]);
});

// Low, middle and high sound for a peak of 125, which makes a total of 100 the level 1.
test.each([
  ['silence', [0, 0, 0], 12],
  ['almost silence', [13, 0, 0], 12],
  ['level 0.14', [14, 0, 0], 7],
  ['level 0.18', [18, 0, 0], 2],
  ['high alone', [0, 0, 100], 5],
  ['high with low', [20, 0, 80], 8],
  ['middle, loud', [25, 75, 0], 1],
  ['middle, level 0.6', [15, 45, 0], 4],
  ['middle, level 0.34', [4, 30, 0], 10],
  ['low, loud', [50, 50, 0], 6],
  ['low, level 0.34', [34, 0, 0], 2],
  ['between, loud', [40, 60, 0], 3],
  ['between, level 0.6', [24, 36, 0], 9],
  ['between, level 0.3', [12, 18, 0], 11],
])('%s', (_, [low = 0, mid = 0, high = 0], viseme) => {
  // Band 0 is low, bands 1 and 2 are middle and the rest is high, hence the 0 in third place.
  expect(visemeFromBands([low, mid, 0, high], 125)).toBe(viseme);
});

test('a shape shows once two frames agree; empty frames leave it to the volume', () => {
  const visemes: number[] = [];
  const onsets: number[] = [];
  const sound = createSoundVisemes({
    onViseme: viseme => visemes.push(viseme),
    onSoundOnset: time => onsets.push(time),
  });
  const high = [0, 0, 0, 1, 1, 1, 1];
  const low = [1, 0, 0, 0, 0, 0, 0];
  sound.hear(high, 1);
  expect(visemes).toEqual([]);

  sound.setSpeaking(true);
  sound.hear(high, 1);
  sound.hear(low, 1);
  expect(visemes).toEqual([]);
  sound.hear(high, 1);
  sound.hear(high, 1);
  expect(visemes).toEqual([5]);

  // Seven empty frames still count as rest; the eighth turns to the volume, and the ninth agrees
  // with it on 3.
  const silence = high.map(() => 0);
  for (let frame = 1; frame <= 7; frame++) sound.hear(silence, 1);
  expect(visemes.at(-1)).toBe(12);
  sound.hear(silence, 0.5);
  sound.hear(silence, 0.6);
  expect(visemes.at(-1)).toBe(3);
  expect(onsets).toHaveLength(3);
  sound.setSpeaking(false);
  expect(visemes.at(-1)).toBe(0);
});
