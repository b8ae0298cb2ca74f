import Svg, {Path} from 'react-native-svg';
import {useTheme} from '@/ui/theme/theme';

const SIZES = {small: 16, medium: 24, large: 32} as const;

// The highlight is a slanted band that the crown's outline cuts off.
const CROWN = {
  box: '0 0 24 24',
  body: 'M4.6 19.5h14.8a1 1 0 0 0 1-.8l1.9-10.4c.2-.9-.8-1.5-1.5-1l-4.2 3-3.7-5.8a1.1 1.1 0 0 0-1.8 0l-3.7 5.8-4.2-3c-.7-.5-1.7.1-1.5 1l1.9 10.4a1 1 0 0 0 1 .8Z',
  highlight: 'M9.9 6.6 7.4 10.3l-1.2-.8L10 19.5h4.2L9.9 6.6Z',
};
const GHOST = {
  box: '0 0 16 16',
  body: 'M3.1 13h9.8a.7.7 0 0 0 .7-.5l1.3-7c.1-.6-.5-1-1-.7l-2.8 2L8.6 3a.7.7 0 0 0-1.2 0L4.9 6.8l-2.8-2c-.5-.3-1.1.1-1 .7l1.3 7c.1.3.4.5.7.5Z',
  highlight: 'M6.6 4.4 4.9 6.9l-.8-.5L6.7 13h2.8L6.6 4.4Z',
};

type CrownIconProps = {
  size: keyof typeof SIZES;
  isActive: boolean;
  /** Earned in another unit with the same content. */
  isGhost?: boolean;
};

export function CrownIcon({size, isActive, isGhost = false}: CrownIconProps) {
  const {background, primary} = useTheme().colors;
  const isGhostCrown = isActive && isGhost;
  const drawing = isGhostCrown ? GHOST : CROWN;
  const activeFills = isGhostCrown ? [background[300], background[100]] : [primary[500], '#FFB647'];
  const [body, highlight] = isActive ? activeFills : [background[100], background[100]];
  return (
    <Svg width={SIZES[size]} height={SIZES[size]} viewBox={drawing.box} aria-hidden>
      <Path d={drawing.body} fill={body} />
      <Path d={drawing.highlight} fill={highlight} />
    </Svg>
  );
}
