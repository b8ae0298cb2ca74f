import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {Easing, interpolate, useAnimatedStyle} from 'react-native-reanimated';
import {getWindowSize} from '@/platform/windowSize';
import {useDrawnRun} from '@/ui/animation/useDrawnRun';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {Flame} from './Flame';
import type {StreakProgressInputs} from './progressInputs';

const HEIGHT = 280;
const DURATION_MS = 1800;
const FLAME = 152;
const BAR_HEIGHT = 12;
const NODE = 40;
/** The rest of the line leads on to the upcoming milestone. */
const BAR_SHARE = 0.68;

export type StreakProgressRiveProps = StreakProgressInputs & {
  onRiveEventReceived?: (name: string) => void;
};

/** The flame grows, then the line fills from the last milestone towards the next one. */
export function StreakProgressRive({onRiveEventReceived, ...given}: StreakProgressRiveProps) {
  // A running animation keeps the numbers with which it started.
  const [inputs] = useState(given);
  const [width] = useState(() => getWindowSize().width);
  const {background, brand, common} = useTheme().colors;
  const run = useDrawnRun({
    duration: DURATION_MS,
    easing: Easing.linear,
    autoPlay: true,
    onAnimationFinish: () => onRiveEventReceived?.('animEnd'),
  });
  const isReached = inputs.progressPct >= 100;
  const line = width - 2 * spacing.xl;
  const bar = line * BAR_SHARE;

  const flame = useAnimatedStyle(() => ({
    opacity: interpolate(run.get(), [0, 0.12], [0, 1], 'clamp'),
    transform: [
      {scale: interpolate(run.get(), [0, 0.22, 0.32, 0.4], [0.5, 1.12, 0.97, 1], 'clamp')},
    ],
  }));
  const filling = useAnimatedStyle(() => ({
    width: interpolate(run.get(), [0.4, 0.8], [0, (bar * inputs.progressPct) / 100], 'clamp'),
  }));
  const goal = useAnimatedStyle(() => ({
    transform: [
      {scale: isReached ? interpolate(run.get(), [0.78, 0.88, 1], [1, 1.35, 1.15], 'clamp') : 1},
    ],
  }));
  const reached = useAnimatedStyle(() => ({
    opacity: isReached ? interpolate(run.get(), [0.78, 0.84], [0, 1], 'clamp') : 0,
  }));

  const node = (left: number) => [styles.node, {left: left - NODE / 2}];
  return (
    <View testID="StreakProgressRive" style={[styles.stage, {width}]}>
      <Animated.View style={[styles.flame, flame]}>
        <Flame size={FLAME} />
        <VUText variant="heading.h1" color={common[50]} isInRow style={styles.number}>
          {inputs.streak}
        </VUText>
      </Animated.View>
      <View style={{width: line, height: NODE, justifyContent: 'center'}}>
        <View style={[styles.bar, {width: line, backgroundColor: background[50]}]} />
        <View style={[styles.bar, {width: bar, backgroundColor: background[100]}]} />
        <Animated.View style={[styles.bar, filling, {backgroundColor: brand[500]}]} />
        <View style={[node(0), {backgroundColor: brand[500]}]}>
          <VUText variant="label.sm" color={common[50]} isInRow>
            {inputs.milestonePrevious}
          </VUText>
        </View>
        <Animated.View style={[node(bar), {backgroundColor: background[100]}, goal]}>
          <Animated.View
            style={[StyleSheet.absoluteFill, styles.round, {backgroundColor: brand[500]}, reached]}
          />
          <VUText variant="label.sm" color={isReached ? common[50] : common[700]} isInRow>
            {inputs.milestoneCurrent}
          </VUText>
        </Animated.View>
        <View style={[node(line), {backgroundColor: background[50]}]}>
          <VUText variant="label.sm" color={background[500]} isInRow>
            {inputs.milestoneUpcoming}
          </VUText>
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  stage: {height: HEIGHT, alignItems: 'center', justifyContent: 'space-evenly'},
  flame: {alignItems: 'center', justifyContent: 'center'},
  number: {position: 'absolute', bottom: FLAME / 7},
  bar: {position: 'absolute', left: 0, height: BAR_HEIGHT, borderRadius: radius.round},
  round: {borderRadius: radius.round},
  node: {
    position: 'absolute',
    width: NODE,
    height: NODE,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
