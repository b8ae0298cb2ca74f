import type {ComponentType} from 'react';
import Svg, {Path} from 'react-native-svg';
import {JOURNEY_PATH_HEIGHT} from '@/curriculum/tiles/pathTiles';
import {useTheme} from '@/ui/theme/theme';
import {LESSON_STATE, type LessonState} from './journeyLayout';

/** The width on which the lines below are drawn; they are stretched to the row's. */
const DRAWING_WIDTH = 336;

type LineProps = {
  /** Of the upper and the lower half. */
  colors: {active: string; inactive: string};
  width: number;
  height: number;
};

function Line({
  halves: [upper, lower],
  colors,
  width,
  height,
}: LineProps & {halves: readonly [string, string]}) {
  const stroke = {strokeWidth: 8, vectorEffect: 'non-scaling-stroke'} as const;
  return (
    <Svg
      width={width}
      height={height}
      viewBox={`0 0 ${DRAWING_WIDTH} ${JOURNEY_PATH_HEIGHT}`}
      preserveAspectRatio="none"
      fill="none"
      aria-hidden
    >
      {colors.active === colors.inactive ? (
        <Path d={upper + lower} stroke={colors.active} {...stroke} />
      ) : (
        <>
          <Path d={upper} stroke={colors.active} {...stroke} />
          <Path d={lower} stroke={colors.inactive} {...stroke} />
        </>
      )}
    </Svg>
  );
}

// Where a line runs across, its halves overlap a little, so that no gap shows where the colours meet.
const TO_RIGHT = ['M40 0V32Q40 56 64 56H170', 'M166 56H272Q296 56 296 80V112'] as const;
const RIGHT = ['M296 0V56', 'M296 56V112'] as const;
const TO_LEFT = ['M296 0V32Q296 56 272 56H166', 'M170 56H64Q40 56 40 80V112'] as const;
const LEFT = ['M40 0V56', 'M40 56V112'] as const;

export const LShapeTopLeftToBottomRight = (props: LineProps) => (
  <Line halves={TO_RIGHT} {...props} />
);
export const VerticalLineRight = (props: LineProps) => <Line halves={RIGHT} {...props} />;
export const LShapeTopRightToBottomLeft = (props: LineProps) => (
  <Line halves={TO_LEFT} {...props} />
);
export const VerticalLineLeft = (props: LineProps) => <Line halves={LEFT} {...props} />;

const LINES: Readonly<Record<string, ComponentType<LineProps>>> = {
  '0': LShapeTopLeftToBottomRight,
  '1': VerticalLineRight,
  '2': LShapeTopRightToBottomLeft,
  '3': VerticalLineLeft,
};

/** A row's piece of the line that joins the tiles. */
export function JourneyPathLine({
  variant = '0',
  fromState = LESSON_STATE.COMPLETE,
  toState = LESSON_STATE.COMPLETE,
  width,
}: {
  variant?: string;
  fromState?: LessonState;
  toState?: LessonState;
  width: number;
}) {
  const {background, secondary} = useTheme().colors;
  const Shape = LINES[variant];
  if (!Shape) return null;
  const colorOf = (state: LessonState) =>
    state === LESSON_STATE.INCOMPLETE ? background[50] : secondary[200];
  return (
    <Shape
      colors={{active: colorOf(fromState), inactive: colorOf(toState)}}
      width={width}
      height={JOURNEY_PATH_HEIGHT}
    />
  );
}
