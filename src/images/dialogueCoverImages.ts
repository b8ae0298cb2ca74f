import {handle} from './handle';

const neutral = handle(require('./units/word.png')); // PENDING the pictures

/** By the number of the dialogue unit. */
export const dialogueCoverImages: Readonly<Record<number, number>> = {
  1: neutral,
  2: neutral,
  3: neutral,
  4: neutral,
  5: neutral,
  6: neutral,
  7: neutral,
  8: neutral,
  9: neutral,
  10: neutral,
  11: neutral,
  12: neutral,
  13: neutral,
  14: neutral,
  15: neutral,
  16: neutral,
  17: neutral,
  18: neutral,
  19: neutral,
  20: neutral,
};
