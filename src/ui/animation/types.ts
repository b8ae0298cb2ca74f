import type {Ref} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import type {LottieDocument} from '@/images/animations';

/** What a screen can ask of every animation, packaged or drawn. */
export type AnimationHandle = {
  /** Plays from the start, or the given frames. */
  play(startFrame?: number, endFrame?: number): void;
  pause(): void;
  /** Back to the first frame, standing still. */
  reset(): void;
};

export type AnimationProps = {
  ref?: Ref<AnimationHandle>;
  autoPlay?: boolean;
  /**
   * Runs at the end of every run that does not loop. Screens wait for it, so it also comes when the
   * device asks for less motion and when the animation cannot be shown.
   */
  onAnimationFinish?: () => void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  /** What a screen reader says; without it the animation is decoration. */
  alt?: string;
};

export type LottieViewProps = {
  ref: Ref<AnimationHandle>;
  document: LottieDocument;
  loop: boolean;
  speed: number;
  /** Stands still at this share of the animation. */
  progress?: number;
  onReady: () => void;
  onFinish: () => void;
  onFailure: () => void;
};
