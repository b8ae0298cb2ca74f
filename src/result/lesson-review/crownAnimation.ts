import {CROWN_ANIMATION_ONE, CROWN_ANIMATION_THREE, CROWN_ANIMATION_TWO} from '@/images/animations';

export const CROWN_HEIGHT = 124;

export function crownAnimationOf(crowns: number) {
  if (crowns === 1) return CROWN_ANIMATION_ONE;
  return crowns === 2 ? CROWN_ANIMATION_TWO : CROWN_ANIMATION_THREE;
}
