import {handle} from './handle';

/** What the player needs of a Lottie document; the rest is its own business. */
export interface LottieDocument {
  /** Frames a second. */
  fr: number;
  /** First frame. */
  ip: number;
  /** The frame after the last. */
  op: number;
  w: number;
  h: number;
  layers: unknown[];
}

/** Made by `npm run pictures`, from `pictures/animations.mjs`. */
export interface Animation {
  /** Shown until the document has come, and in its place where it can't or should not move. */
  readonly poster: number;
  /** Width to height. */
  readonly aspectRatio: number;
  readonly load: () => Promise<LottieDocument>;
}

export const VANTU_SURVEY: Animation = {
  poster: handle(require('./animations/vantu-survey.png')),
  aspectRatio: 1,
  load: async () => (await import('./animations/vantu-survey.json')).default,
};

export const VANTU_SPEAKING: Animation = {
  poster: handle(require('./animations/vantu-speaking.png')),
  aspectRatio: 1,
  load: async () => (await import('./animations/vantu-speaking.json')).default,
};

export const VANTU_READING: Animation = {
  poster: handle(require('./animations/vantu-reading.png')),
  aspectRatio: 1,
  load: async () => (await import('./animations/vantu-reading.json')).default,
};

export const CIRCLE_VANTU: Animation = {
  poster: handle(require('./animations/circle-vantu.png')),
  aspectRatio: 1,
  load: async () => (await import('./animations/circle-vantu.json')).default,
};

export const FLOATING_ELEMENT: Animation = {
  poster: handle(require('./animations/floating-element.png')),
  aspectRatio: 1 / 2,
  load: async () => (await import('./animations/floating-element.json')).default,
};

export const VANTU_JUMP: Animation = {
  poster: handle(require('./animations/vantu-jump.png')),
  aspectRatio: 1,
  load: async () => (await import('./animations/vantu-jump.json')).default,
};

/** The party of the first 189 frames goes on in the rest, which can be repeated. */
export const VANTU_ZULI_LESSON_COMPLETE: Animation = {
  poster: handle(require('./animations/vantu-zuli-lesson-complete.png')),
  aspectRatio: 360 / 264,
  load: async () => (await import('./animations/vantu-zuli-lesson-complete.json')).default,
};

export const CROWN_ANIMATION_ONE: Animation = {
  poster: handle(require('./animations/crown-animation-one.png')),
  aspectRatio: 240 / 124,
  load: async () => (await import('./animations/crown-animation-one.json')).default,
};

export const CROWN_ANIMATION_TWO: Animation = {
  poster: handle(require('./animations/crown-animation-two.png')),
  aspectRatio: 240 / 124,
  load: async () => (await import('./animations/crown-animation-two.json')).default,
};

export const CROWN_ANIMATION_THREE: Animation = {
  poster: handle(require('./animations/crown-animation-three.png')),
  aspectRatio: 240 / 124,
  load: async () => (await import('./animations/crown-animation-three.json')).default,
};

export const LOADING_ANIM_VANTU_BOOK: Animation = {
  poster: handle(require('./animations/loading-anim-vantu-book.png')),
  aspectRatio: 1,
  load: async () => (await import('./animations/loading-anim-vantu-book.json')).default,
};

export const LOADING_ANIM_ORBIT_LINEAR: Animation = {
  poster: handle(require('./animations/loading-anim-orbit-linear.png')),
  aspectRatio: 1,
  load: async () => (await import('./animations/loading-anim-orbit-linear.json')).default,
};
