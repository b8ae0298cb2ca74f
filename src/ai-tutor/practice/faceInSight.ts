import {spacing} from '@/ui/theme/tokens';

/** From the top of her crest to under the open beak, as a share of her height. */
const FACE = 0.64;

/** In a low scene, as over a keyboard, Zuli moves up and gets smaller until her words leave her face free. */
export function keepFaceInSight(
  side: number,
  sceneHeight: number,
  wordsTop: number,
): {translateY: number; scale: number} {
  const face = FACE * side;
  const place = (sceneHeight - spacing.lg - side) / 2;
  const top = Math.max(0, Math.min(place, wordsTop - face));
  const scale = Math.min(1, Math.max(0.3, (wordsTop - top) / face));
  return {translateY: top - place, scale};
}
