import {Drawing} from './Drawing';
import {type VantuMood, vantu} from './vantuDrawing';

interface Props {
  mood?: VantuMood;
  size?: number;
  label?: string;
}

export function Vantu({mood, size = 120, label}: Props) {
  return <Drawing drawing={vantu(mood)} size={size} label={label} />;
}
