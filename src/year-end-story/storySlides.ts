export const STORY_SLIDES = [
  'intro',
  'streak',
  'words',
  'lessons',
  'crowns',
  'course',
  'summary',
] as const;
export type StorySlideId = (typeof STORY_SLIDES)[number];

export const STORY_SLIDE_MS = 30_000;
/** How far a finger may move, in points, and still tap. */
export const TAP_MAX_DISTANCE = 10;
const SWIPE_DISTANCE = 50;
export const LAST_SLIDE = STORY_SLIDES.length - 1;
/** One for each slide after the intro. */
export const STORY_SEGMENT_COUNT = LAST_SLIDE;

export type SlidePosition = {index: number; isBack: boolean};

export const getSlideId = (index: number): StorySlideId => STORY_SLIDES[index] ?? 'intro';
export const getNextIndex = (index: number): number => Math.min(index + 1, LAST_SLIDE);
export const getPrevIndex = (index: number): number => Math.max(index - 1, 0);
export const hasStoryTimer = (index: number): boolean => index > 0 && index < LAST_SLIDE;
export const getSlideScreenName = (index: number): string => `vantu_wrapped_${getSlideId(index)}`;

/** Segments count from 1, so that each has the number of its slide. */
export function getSegmentFill(segment: number, index: number): 'full' | 'filling' | 'empty' {
  if (index > segment || index === LAST_SLIDE) return 'full';
  return segment === index ? 'filling' : 'empty';
}

/** The intro is left only by its button. */
export function getIndexAfterTap(index: number, x: number, width: number): number {
  if (index === 0) return index;
  return x < width / 2 ? getPrevIndex(index) : getNextIndex(index);
}

export function getIndexAfterSwipe(index: number, dx: number, dy: number): number {
  const isSwipe = Math.abs(dx) > SWIPE_DISTANCE && Math.abs(dx) > Math.abs(dy);
  if (index === 0 || !isSwipe) return index;
  return dx < 0 ? getNextIndex(index) : getPrevIndex(index);
}

/** The same position when the step leads nowhere, so that nothing is drawn again. */
export function stepSlide(position: SlidePosition, step: (index: number) => number): SlidePosition {
  const index = step(position.index);
  return index === position.index ? position : {index, isBack: index < position.index};
}
