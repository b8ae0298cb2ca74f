import {useEffect, useState} from 'react';
import {type StyleProp, View, type ViewStyle} from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedProps,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import {Circle, Path, Svg} from 'react-native-svg';
import {useOnMount} from '@/lib/useOnMount';
import {useTheme} from '@/ui/theme/theme';
import {useTimers} from '../useTimers';
import {getPathLength} from './strokes';

const STROKE_WIDTH = 15;
const GUIDE_WIDTH = 5;
const PAUSE_MS = 500;
const STROKE_MS = 1500;
const END_MS = 1000;

const AnimatedPath = Animated.createAnimatedComponent(Path);

type CharacterProps = {
  style?: StyleProp<ViewStyle>;
  /** Path data of the strokes, as large as the board. */
  coordinates: readonly string[];
  /** Which strokes the learner has drawn. */
  correctCoordinates: readonly boolean[];
  guideCoordinates?: readonly string[];
  /** Draws how the next stroke goes. */
  isShowGuide?: boolean;
  /** Writes the strokes one after the other. */
  isWritten?: boolean;
  /** Of strokes that are still to be drawn; without it they can't be seen. */
  strokeColor?: string;
  onAnimationFinished?: () => void;
};

/** A character, stroke by stroke. */
export function Character({
  style,
  coordinates,
  correctCoordinates,
  guideCoordinates,
  isShowGuide = false,
  isWritten = false,
  strokeColor = 'transparent',
  onAnimationFinished,
}: CharacterProps) {
  const {secondary, success} = useTheme().colors;
  const later = useTimers();
  useOnMount(() => {
    if (!isWritten || !coordinates.length) return;
    later(() => onAnimationFinished?.(), coordinates.length * (PAUSE_MS + STROKE_MS) + END_MS);
  });
  const guide = isShowGuide ? guideCoordinates?.[correctCoordinates.indexOf(false)] : undefined;
  return (
    <View style={style}>
      <Svg width="100%" height="100%">
        {coordinates.map((path, place) => {
          const color = correctCoordinates[place] ? success[400] : strokeColor;
          const stroke = {d: path, stroke: color, ...PEN};
          return isWritten ? (
            // biome-ignore lint/suspicious/noArrayIndexKey: strokes keep their order
            <WrittenStroke key={place} {...stroke} place={place} />
          ) : (
            // biome-ignore lint/suspicious/noArrayIndexKey: strokes keep their order
            <Path key={place} {...stroke} />
          );
        })}
        {guide ? <Guide path={guide} color={secondary[500]} /> : null}
      </Svg>
    </View>
  );
}

const PEN = {
  fill: 'none',
  strokeWidth: STROKE_WIDTH,
  strokeLinejoin: 'bevel',
} as const;

function WrittenStroke({
  place,
  d,
  ...pen
}: typeof PEN & {place: number; d: string; stroke: string}) {
  const [length] = useState(() => getPathLength(d));
  const hidden = useSharedValue(length);
  useEffect(() => {
    const delay = place * (PAUSE_MS + STROKE_MS) + PAUSE_MS;
    // This motion is what the learner came for, also where others are switched off.
    const reduceMotion = ReduceMotion.Never;
    hidden.set(withDelay(delay, withTiming(0, {duration: STROKE_MS, reduceMotion}), reduceMotion));
  }, [hidden, place]);
  const dash = useAnimatedProps(() => ({strokeDashoffset: hidden.get()}));
  return <AnimatedPath {...pen} d={d} strokeDasharray={[length, length]} animatedProps={dash} />;
}

/** How a stroke goes, from a dot where the finger sets out. */
function Guide({path, color}: {path: string; color: string}) {
  const [, x, y] = path.match(/^M(\S+) (\S+)/) ?? [];
  return (
    <>
      <Path d={path} fill="none" stroke={color} strokeWidth={GUIDE_WIDTH} strokeLinejoin="bevel" />
      <Circle cx={x} cy={y} r={GUIDE_WIDTH * 1.5} fill={color} />
    </>
  );
}
