// Made by `npm run pictures`.
import {handle} from './handle';

export const vantuWrappedImages = {
  cardHole: handle(require('./vantuWrapped/card-hole.png')),
  course: handle(require('./vantuWrapped/illustration-course.png')),
  crowns: handle(require('./vantuWrapped/illustration-crowns.png')),
  lessons: handle(require('./vantuWrapped/illustration-lessons.png')),
  streak: handle(require('./vantuWrapped/illustration-streak.png')),
  words: handle(require('./vantuWrapped/illustration-words.png')),
  icVantuWrapped2026: handle(require('./vantuWrapped/ic-vantuwrapped2026-48.png')),
  icLessons: handle(require('./vantuWrapped/ic-lessons-24.png')),
  icWords: handle(require('./vantuWrapped/ic-words-24.png')),
  share2026End: handle(require('./vantuWrapped/share-2026-end.png')),
  shareProjector: handle(require('./vantuWrapped/share-projector.png')),
  shareSlideProjector: handle(require('./vantuWrapped/share-slideprojector-lg.png')),
} as const;
export const vantuWrappedSharePictures = {
  course: handle(require('./vantuWrapped/share-picture-course.png')),
  crowns: handle(require('./vantuWrapped/share-picture-crowns.png')),
  lessons: handle(require('./vantuWrapped/share-picture-lessons.png')),
  streak: handle(require('./vantuWrapped/share-picture-streak.png')),
  words: handle(require('./vantuWrapped/share-picture-words.png')),
} as const;
