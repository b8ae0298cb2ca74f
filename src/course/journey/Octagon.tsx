import Svg, {Path} from 'react-native-svg';
import {useTheme} from '@/ui/theme/theme';

/** An octagon with rounded corners; `inset` leaves room for its outline. */
function drawOctagon(width: number, height: number, inset: number, cut: number, rounding: number) {
  const [left, top, right, bottom] = [inset, inset, width - inset, height - inset];
  const corners = [
    [left + cut, top],
    [right - cut, top],
    [right, top + cut],
    [right, bottom - cut],
    [right - cut, bottom],
    [left + cut, bottom],
    [left, bottom - cut],
    [left, top + cut],
  ] as [number, number][];
  const towards = ([x, y]: [number, number], [toX, toY]: [number, number]) => {
    const share = rounding / Math.hypot(toX - x, toY - y);
    return `${(x + (toX - x) * share).toFixed(1)} ${(y + (toY - y) * share).toFixed(1)}`;
  };
  const curves = corners.map((corner, i) => {
    const previous = corners.at(i - 1) ?? corner;
    const next = corners[(i + 1) % corners.length] ?? corner;
    return `${towards(corner, previous)}Q${corner.join(' ')} ${towards(corner, next)}`;
  });
  return `M${curves.join('L')}Z`;
}

export const TILE_WIDTH = 80;
export const TILE_HEIGHT = 72;
const TILE = drawOctagon(TILE_WIDTH, TILE_HEIGHT, 1, 20, 7);

export const HIGHLIGHT_SIZE = 96;
const HIGHLIGHT = drawOctagon(HIGHLIGHT_SIZE, HIGHLIGHT_SIZE, 1.5, 26, 9);

type SurfaceProps = {colorFill?: string; colorStroke?: string};

export function OctagonVectorSurface({colorFill, colorStroke}: SurfaceProps) {
  const {secondary} = useTheme().colors;
  return (
    <Svg width={TILE_WIDTH} height={TILE_HEIGHT} aria-hidden>
      <Path
        d={TILE}
        fill={colorFill ?? secondary[50]}
        stroke={colorStroke ?? secondary[200]}
        strokeWidth={2}
      />
    </Svg>
  );
}

/** The ring around the recommended tile. */
export function JourneyHighlight() {
  const {primary} = useTheme().colors;
  return (
    <Svg width={HIGHLIGHT_SIZE} height={HIGHLIGHT_SIZE} fill="none" aria-hidden>
      <Path d={HIGHLIGHT} stroke={primary[500]} strokeWidth={3} />
    </Svg>
  );
}
