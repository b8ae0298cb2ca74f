import Svg, {Path} from 'react-native-svg';
import {JOURNEY_PATH_HEIGHT} from '@/curriculum/tiles/pathTiles';
import {useTheme} from '@/ui/theme/theme';
import {LESSON_STATE, type LessonState} from './journeyLayout';

/** The width on which the lines below are drawn; they are stretched to the row's. */
const DRAWING_WIDTH = 336;

// Upper and lower half of each line. Where a line runs across, the halves overlap a little, so that
// no gap shows where their colours meet.
const LINES: Readonly<Record<string, readonly [string, string]>> = {
  '0': ['M40 0V32Q40 56 64 56H170', 'M166 56H272Q296 56 296 80V112'],
  '1': ['M296 0V56', 'M296 56V112'],
  '2': ['M296 0V32Q296 56 272 56H166', 'M170 56H64Q40 56 40 80V112'],
  '3': ['M40 0V56', 'M40 56V112'],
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
  const halves = LINES[variant];
  if (!halves) return null;
  const colorOf = (state: LessonState) =>
    state === LESSON_STATE.INCOMPLETE ? background[50] : secondary[200];
  const stroke = {strokeWidth: 8, vectorEffect: 'non-scaling-stroke'} as const;
  return (
    <Svg
      width={width}
      height={JOURNEY_PATH_HEIGHT}
      viewBox={`0 0 ${DRAWING_WIDTH} ${JOURNEY_PATH_HEIGHT}`}
      preserveAspectRatio="none"
      fill="none"
      aria-hidden
    >
      <Path d={halves[0]} stroke={colorOf(fromState)} {...stroke} />
      <Path d={halves[1]} stroke={colorOf(toState)} {...stroke} />
    </Svg>
  );
}
