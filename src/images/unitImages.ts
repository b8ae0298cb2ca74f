import {padToTwoDigits} from '@/lib/unitIds';
import {handle} from './handle';
import {wordPictures} from './wordPictures';

/** Words in each of a unit's four vocabulary lessons; the units from 61 on have four in each. */
const LESSON_SIZES: Readonly<Record<number, string>> = {
  1: '4444',
  2: '5555',
  3: '5555',
  4: '5655',
  5: '5565',
  6: '6666',
  7: '5565',
  8: '6666',
  9: '6556',
  10: '6666',
  11: '6554',
  12: '6666',
  13: '5565',
  14: '5555',
  15: '6565',
  16: '6666',
  17: '6666',
  18: '5546',
  19: '6566',
  20: '5655',
  21: '6666',
  22: '6666',
  23: '6566',
  24: '5566',
  25: '6666',
  26: '6555',
  27: '6665',
  28: '5655',
  29: '6666',
  30: '6666',
  31: '6666',
  32: '6665',
  33: '6555',
  34: '5556',
  35: '6665',
  36: '6655',
  37: '5565',
  38: '6666',
  39: '6664',
  40: '6666',
  41: '6666',
  42: '5555',
  43: '6656',
  44: '5545',
  45: '5654',
  46: '5566',
  47: '6666',
  48: '4654',
  49: '5555',
  50: '4545',
  51: '5565',
  52: '4444',
};

const LATER_UNITS = [
  [61, 70],
  [73, 80],
  [111, 125],
  [211, 225],
  [303, 310],
] as const;

/** For the words of units that no course has yet. */
const noPictureYet = handle(require('./units/word.png'));

/**
 * The pictures of the words of the regular courses, by content id ("a0101000" is the first word of
 * unit 1's first lesson). A unique course brings its own.
 */
export const unitImages: Readonly<Record<string, number>> = Object.fromEntries(
  wordIds().map(id => [id, wordPictures[id] ?? noPictureYet]),
);

function wordIds(): string[] {
  const sizes = {...LESSON_SIZES};
  for (const [first, last] of LATER_UNITS) {
    for (let unit = first; unit <= last; unit++) sizes[unit] = '4444';
  }
  return Object.entries(sizes).flatMap(([unit, lessons]) =>
    [...lessons].flatMap((size, lesson) =>
      Array.from(
        {length: Number(size)},
        (_, item) =>
          `a${padToTwoDigits(unit)}${padToTwoDigits(lesson + 1)}0${padToTwoDigits(item)}`,
      ),
    ),
  );
}
