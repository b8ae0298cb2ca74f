import Svg, {Path} from 'react-native-svg';
import {useTheme} from '@/ui/theme/theme';

const STAR =
  'M8 1.2c.5 0 .9.3 1 .8.7 3 1.9 4.3 5 5 .5.1.8.5.8 1s-.3.9-.8 1c-3.1.7-4.3 1.9-5 5-.1.5-.5.8-1 .8s-.9-.3-1-.8c-.7-3.1-1.9-4.3-5-5-.5-.1-.8-.5-.8-1s.3-.9.8-1c3.1-.7 4.3-2 5-5 .1-.5.5-.8 1-.8Z';

/** The star that marks new content. */
export function NewContentIndicatorSmall({
  size = 18,
  fill,
  stroke,
}: {
  size?: number;
  fill?: string;
  stroke?: string;
}) {
  const {brand, common} = useTheme().colors;
  return (
    <Svg width={size} height={size} viewBox="0 0 16 16" aria-hidden>
      <Path d={STAR} fill={fill ?? brand[500]} stroke={stroke ?? common[50]} strokeWidth={2} />
    </Svg>
  );
}
