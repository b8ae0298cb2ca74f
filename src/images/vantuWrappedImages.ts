import {handle} from './handle';

const neutral = handle(require('./units/word.png')); // PENDING the pictures

/** The year-end story's pictures; the five slides with figures have one each. */
export const vantuWrappedImages = {
  cardHole: neutral,
  course: neutral,
  crowns: neutral,
  lessons: neutral,
  streak: neutral,
  words: neutral,
  icVantuWrapped2026: neutral,
  icLessons: neutral,
  icWords: neutral,
  share2026End: neutral,
  shareProjector: neutral,
  shareSlideProjector: neutral,
} as const;

/** Drawn to fill the picture box of a share image. */
export const vantuWrappedSharePictures = {
  course: neutral,
  crowns: neutral,
  lessons: neutral,
  streak: neutral,
  words: neutral,
} as const;
