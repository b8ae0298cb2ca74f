import {Drawing} from './Drawing';
import {type ZuliMood, zuli} from './zuliDrawing';

interface Props {
  mood?: ZuliMood;
  /** From 0 (closed) to 1, while Zuli speaks; otherwise the mood decides. */
  beak?: number;
  size?: number;
  label?: string;
}

export function Zuli({mood, beak, size = 120, label}: Props) {
  return <Drawing drawing={zuli(mood, beak)} size={size} label={label} />;
}
