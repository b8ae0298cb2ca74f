import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  Easing,
  useAnimatedProps,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import {Path, Svg} from 'react-native-svg';
import {getScreenCornerRadius} from '@/platform/device/screenCorners';
import {useTheme} from '@/ui/theme/theme';
import {radius} from '@/ui/theme/tokens';
import {useGrammarGymTimer} from './GrammarGymTimerProvider';
import {getRingPath, getRingProgress} from './ring';
import {getTimerTone, getTimerToneColors} from './timerTone';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const INSET = 2;
const ONE_SECOND = {duration: 1000, easing: Easing.linear};

/** A line that grows along the edge of the screen while the time passes. */
export function GrammarGymTimerRing() {
  const {secondsLeft, totalSeconds} = useGrammarGymTimer();
  const [size, setSize] = useState({width: 0, height: 0});
  if (totalSeconds === null) return null;
  return (
    <View
      testID="GrammarGym.TimerRing"
      onLayout={({nativeEvent: {layout}}) => setSize({width: layout.width, height: layout.height})}
      style={styles.cover}
    >
      {size.width > 0 ? (
        <Ring {...size} secondsLeft={secondsLeft} totalSeconds={totalSeconds} />
      ) : null}
    </View>
  );
}

function Ring({
  width,
  height,
  secondsLeft,
  totalSeconds,
}: {
  width: number;
  height: number;
  secondsLeft: number;
  totalSeconds: number;
}) {
  const {colors} = useTheme();
  const corner = Math.max(0, (getScreenCornerRadius() || radius.xl) - INSET);
  const corners = {topLeft: corner, topRight: corner, bottomRight: corner, bottomLeft: corner};
  const {d, length} = getRingPath(width, height, corners, INSET);
  const progress = getRingProgress(secondsLeft, totalSeconds);
  const isFresh = secondsLeft === totalSeconds;

  const hidden = useSharedValue(length);
  useEffect(() => {
    const grow = withTiming(length * (1 - progress), ONE_SECOND);
    hidden.set(isFresh ? withSequence(withTiming(length, {duration: 0}), grow) : grow);
  }, [hidden, isFresh, length, progress]);
  const dash = useAnimatedProps(() => ({strokeDashoffset: hidden.get()}));

  return (
    <Svg width={width} height={height}>
      <AnimatedPath
        testID="GrammarGym.TimerRing.Path"
        d={d}
        fill="none"
        stroke={getTimerToneColors(colors, getTimerTone(1 - secondsLeft / totalSeconds)).ring}
        strokeWidth={4}
        strokeDasharray={[length, length]}
        animatedProps={dash}
      />
    </Svg>
  );
}

const styles = StyleSheet.create({
  // Above the sheets of the game, too.
  cover: {...StyleSheet.absoluteFill, zIndex: 11, pointerEvents: 'none'},
});
