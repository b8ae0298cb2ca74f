import {StyleSheet} from 'react-native';
import Animated, {css} from 'react-native-reanimated';
import Svg, {Path} from 'react-native-svg';
import type {BlockColors} from '@/curriculum/tiles/nodeLook';
import {useReduceMotion} from '@/platform/system/reducedMotion';
import {colorTokens} from '@/ui/theme/colors';
import {useTheme} from '@/ui/theme/theme';
import {BLOCK_ICON_SIZE, getIconOutline} from './BlockIcon';

type Octagon = {width: number; height: number; cut: number; rounding: number};

/** An octagon with rounded corners; `inset` leaves room for its outline. */
function drawOctagon({width, height, cut, rounding}: Octagon, inset: number) {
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
/** How far a tile's face stands above its base; a pressed tile sinks by as much. */
export const TILE_DEPTH = 8;
const TILE = drawOctagon({width: TILE_WIDTH, height: TILE_HEIGHT, cut: 20, rounding: 7}, 1);
const ON_BASE = `translate(0 ${TILE_DEPTH})`;
const CENTER = {x: (TILE_WIDTH - BLOCK_ICON_SIZE) / 2, y: (TILE_HEIGHT - BLOCK_ICON_SIZE) / 2};
const IN_CENTER = `translate(${CENTER.x} ${CENTER.y})`;
const IN_CENTER_ON_BASE = `translate(${CENTER.x} ${CENTER.y + TILE_DEPTH})`;

/** The face of a tile and the base under it. One drawing, for a path has many tiles. */
export function OctagonTile({look, icon, state}: {look: BlockColors; icon: string; state: string}) {
  return (
    <Svg width={TILE_WIDTH} height={TILE_HEIGHT + TILE_DEPTH} aria-hidden>
      {state === 'pressed' ? null : <ShadowOctagon borderColor={look.border} />}
      <MainOctagon
        backgroundColor={look.bg}
        borderColor={look.topPathBorder}
        icon={icon}
        iconColor={look.imageColor}
        state={state}
      />
    </Svg>
  );
}

// The parts of that drawing; none can stand outside of an <Svg>.

export function MainOctagon({
  backgroundColor,
  borderColor,
  icon,
  iconColor,
  state,
}: {
  backgroundColor: string;
  borderColor: string;
  icon: string;
  iconColor: string;
  /** "pressed" takes the place of the base. */
  state: string;
}) {
  const isPressed = state === 'pressed';
  return (
    <>
      <OctagonVectorSurface
        colorFill={backgroundColor}
        colorStroke={borderColor}
        transform={isPressed ? ON_BASE : undefined}
      />
      <Path
        d={getIconOutline(icon)}
        fill={iconColor}
        transform={isPressed ? IN_CENTER_ON_BASE : IN_CENTER}
      />
    </>
  );
}

export const ShadowOctagon = ({borderColor}: {borderColor: string}) => (
  <OctagonVectorSurface colorFill={borderColor} colorStroke={borderColor} transform={ON_BASE} />
);

export function OctagonVectorSurface({
  colorFill = colorTokens.secondary[50],
  colorStroke = colorTokens.secondary[200],
  transform,
}: {
  colorFill?: string;
  colorStroke?: string;
  transform?: string;
}) {
  return (
    <Path d={TILE} fill={colorFill} stroke={colorStroke} strokeWidth={2} transform={transform} />
  );
}

export const HIGHLIGHT_SIZE = 96;
const HIGHLIGHT = drawOctagon(
  {width: HIGHLIGHT_SIZE, height: HIGHLIGHT_SIZE, cut: 26, rounding: 9},
  1.5,
);

/** Waves that leave the recommended tile, until it has been noticed. */
const WAVE = {
  animationName: css.keyframes({
    from: {opacity: 0.7, transform: [{scale: 1}]},
    '60%': {opacity: 0, transform: [{scale: 1.22}]},
    to: {opacity: 0, transform: [{scale: 1.22}]},
  }),
  animationDuration: 1800,
  animationDelay: 600,
  animationIterationCount: 4,
  animationFillMode: 'both',
} as const;

/** The ring around the recommended tile. */
export function JourneyHighlight() {
  const isStill = useReduceMotion();
  return (
    <>
      {isStill ? null : (
        <Animated.View style={[StyleSheet.absoluteFill, WAVE]}>
          <Ring />
        </Animated.View>
      )}
      <Ring />
    </>
  );
}

function Ring() {
  const {primary} = useTheme().colors;
  return (
    <Svg width={HIGHLIGHT_SIZE} height={HIGHLIGHT_SIZE} fill="none" aria-hidden>
      <Path d={HIGHLIGHT} stroke={primary[500]} strokeWidth={3} />
    </Svg>
  );
}
