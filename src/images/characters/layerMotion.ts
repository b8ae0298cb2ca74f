import {withTiming} from 'react-native-reanimated';

const MOUTH_MS = 70;

/** Leads a part of the mouth to its next size. */
export function glide(size: number): number {
  'worklet';
  return withTiming(size, {duration: MOUTH_MS});
}

export const GLIDING = {};
export const MOVING = {};
