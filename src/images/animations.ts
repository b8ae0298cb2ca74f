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

export interface Animation {
  /** Shown until the document has come, and in its place where it can't or should not move. */
  readonly poster: number;
  readonly load: () => Promise<LottieDocument>;
}

const neutral = handle(require('./units/word.png')); // PENDING the animations

function empty(frames: number): Animation {
  const document = {v: '5.7.0', fr: 60, ip: 0, op: frames, w: 240, h: 240, layers: [], assets: []};
  return {poster: neutral, load: async () => document};
}

export const VANTU_SURVEY = empty(120);
export const VANTU_SPEAKING = empty(120);
export const VANTU_READING = empty(120);
export const CIRCLE_VANTU = empty(120);
export const FLOATING_ELEMENT = empty(120);
export const VANTU_JUMP = empty(60);
/** Zuli arrives in the first 189 frames; those after them can be repeated. */
export const VANTU_ZULI_LESSON_COMPLETE = empty(330);
export const CROWN_ANIMATION_ONE = empty(60);
export const CROWN_ANIMATION_TWO = empty(60);
export const CROWN_ANIMATION_THREE = empty(60);
export const LOADING_ANIM_VANTU_BOOK = empty(120);
export const LOADING_ANIM_ORBIT_LINEAR = empty(120);
