import Svg, {Path} from 'react-native-svg';
import {useTheme} from '@/ui/theme/theme';

const SIZES = {small: 16, medium: 24, large: 32} as const;

// In the units of the drawing: small crowns stand 4 apart.
const BOX = 24;
const GAP = 6;

// The highlight is a slanted band that the crown's outline cuts off.
const drawBody = (x: number) =>
  `M${x + 4.6} 19.5h14.8a1 1 0 0 0 1-.8l1.9-10.4c.2-.9-.8-1.5-1.5-1l-4.2 3-3.7-5.8a1.1 1.1 0 0 0-1.8 0l-3.7 5.8-4.2-3c-.7-.5-1.7.1-1.5 1l1.9 10.4a1 1 0 0 0 1 .8Z`;
const drawHighlight = (x: number) => `M${x + 9.9} 6.6l-2.5 3.7-1.2-.8 3.8 10h4.2Z`;

const drawRow = (draw: (x: number) => string, from: number, to: number) =>
  Array.from({length: to - from}, (_, i) => draw((from + i) * (BOX + GAP))).join('');

type CrownProps = {
  size: keyof typeof SIZES;
  /** Earned in another unit with the same content. */
  isGhost?: boolean;
};

/** A row of crowns is one drawing, for every tile of a path wears one. */
export function Crowns({
  size,
  earned,
  total,
  isGhost = false,
}: CrownProps & {earned: number; total: number}) {
  const {background, primary} = useTheme().colors;
  const [body, highlight] = isGhost
    ? [background[300], background[100]]
    : [primary[500], '#FFB647'];
  const shown = Math.min(earned, total);
  const width = total * (BOX + GAP) - GAP;
  return (
    <Svg
      width={(width / BOX) * SIZES[size]}
      height={SIZES[size]}
      viewBox={`0 0 ${width} ${BOX}`}
      aria-hidden
    >
      {shown > 0 ? (
        <>
          <Path d={drawRow(drawBody, 0, shown)} fill={body} />
          <Path d={drawRow(drawHighlight, 0, shown)} fill={highlight} />
        </>
      ) : null}
      {shown < total ? <Path d={drawRow(drawBody, shown, total)} fill={background[100]} /> : null}
    </Svg>
  );
}

export const CrownIcon = ({isActive, ...crown}: CrownProps & {isActive: boolean}) => (
  <Crowns {...crown} earned={isActive ? 1 : 0} total={1} />
);
