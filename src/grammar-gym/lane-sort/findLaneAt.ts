import type {Frame} from '@/platform/types';

/** The first lane that holds the point, its edges included; -1 for none. */
export function findLaneAt(frames: readonly (Frame | undefined)[], x: number, y: number): number {
  'worklet';
  for (let index = 0; index < frames.length; index++) {
    const frame = frames[index];
    if (
      frame &&
      x >= frame.x &&
      x <= frame.x + frame.width &&
      y >= frame.y &&
      y <= frame.y + frame.height
    ) {
      return index;
    }
  }
  return -1;
}
