import Svg, {Path} from 'react-native-svg';
import {icon} from '@/ui/theme/tokens';

/** An arch-shaped letter and a capital A. */
export function IcScript({color, size = icon.md}: {color: string; size?: number}) {
  return (
    <Svg width={size} height={size} viewBox="-2 -2 24 24" fill={color}>
      <Path d="M0 18V6.2C0 3.6 1.9 2 4.5 2S9 3.6 9 6.2V18H6.8V6.4C6.8 4.9 5.9 4.1 4.5 4.1S2.2 4.9 2.2 6.4V8.3L3.9 9.6L2.2 11V18Z" />
      <Path
        d="M13.9 6H16.1L20 18H17.7L16.8 15H13.2L12.3 18H10ZM15 8.6L13.8 13H16.2Z"
        fillRule="evenodd"
      />
    </Svg>
  );
}
