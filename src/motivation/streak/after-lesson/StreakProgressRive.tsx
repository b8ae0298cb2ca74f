import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {Easing, interpolate, useAnimatedStyle} from 'react-native-reanimated';
import {getWindowSize} from '@/platform/device/windowSize';
import {useDrawnRun} from '@/ui/animation/useDrawnRun';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {Sparks} from '../../Sparks';
import {Flame} from './Flame';
import type {StreakProgressInputs} from './progressInputs';

const HEIGHT = 280;
const DURATION_MS = 1800;
const FLAME = 176;
const SPARKS = 256;
const BAR_HEIGHT = 12;
const NODE = 40;
/** The rest of the line leads on to the upcoming milestone. */
const BAR_SHARE = 0.68;

type StreakProgressRiveProps = StreakProgressInputs & {
  onRiveEventReceived?: (name: string) => void;
};

/** Drawn by the app itself: the flame grows, then the line fills from the last milestone towards the next one. */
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
  // The day before makes way for today.
  const before = useAnimatedStyle(() => ({
    opacity: interpolate(run.get(), [0.3, 0.36], [1, 0], 'clamp'),
    transform: [{translateY: interpolate(run.get(), [0.28, 0.36], [0, -24], 'clamp')}],
  }));
  const today = useAnimatedStyle(() => ({
    opacity: interpolate(run.get(), [0.33, 0.38], [0, 1], 'clamp'),
    transform: [
      {translateY: interpolate(run.get(), [0.32, 0.42], [28, 0], 'clamp')},
      {scale: interpolate(run.get(), [0.36, 0.44, 0.52], [1, 1.25, 1], 'clamp')},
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
      <View style={styles.flame}>
        <Sparks size={SPARKS} run={run} from={0.34} to={0.6} />
        <Animated.View style={flame}>
          <Flame size={FLAME} />
        </Animated.View>
        <Animated.View style={[styles.number, before]}>
          <StreakNumber days={inputs.streak - 1} />
        </Animated.View>
        <Animated.View style={[styles.number, today]}>
          <StreakNumber days={inputs.streak} />
        </Animated.View>
      </View>
      <View style={{width: line, height: NODE, justifyContent: 'center'}}>
        <View style={[styles.bar, {width: line, backgroundColor: background[50]}]} />
        <View style={[styles.bar, {width: bar, backgroundColor: background[100]}]} />
        <Animated.View style={[styles.bar, filling, {backgroundColor: brand[500]}]} />
        <View style={[node(0), {backgroundColor: brand[500]}]}>
          <VUText variant="label.sm" color={common[50]}>
            {inputs.milestonePrevious}
          </VUText>
        </View>
        <Animated.View style={[node(bar), {backgroundColor: background[100]}, goal]}>
          <VUText variant="label.sm" color={common[700]}>
            {inputs.milestoneCurrent}
          </VUText>
          <Animated.View
            style={[
              StyleSheet.absoluteFill,
              styles.reached,
              {backgroundColor: brand[500]},
              reached,
            ]}
          >
            <VUText variant="label.sm" color={common[50]}>
              {inputs.milestoneCurrent}
            </VUText>
          </Animated.View>
        </Animated.View>
        <View style={[node(line), {backgroundColor: background[50]}]}>
          <VUText variant="label.sm" color={background[500]}>
            {inputs.milestoneUpcoming}
          </VUText>
        </View>
      </View>
    </View>
  );
}

/** Long streaks fit into the flame, too. */
function StreakNumber({days}: {days: number}) {
  const fontSize = days < 100 ? 56 : days < 1000 ? 44 : 34;
  return (
    <VUText
      variant="heading.h1"
      color="#FFFFFF"
      style={[styles.digits, {fontSize, lineHeight: fontSize * 1.2}]}
    >
      {days}
    </VUText>
  );
}

const styles = StyleSheet.create({
  stage: {height: HEIGHT, alignItems: 'center', justifyContent: 'space-evenly'},
  flame: {alignItems: 'center', justifyContent: 'center'},
  number: {position: 'absolute', bottom: FLAME / 10, height: 68, justifyContent: 'center'},
  digits: {
    textShadowColor: 'rgba(150, 45, 0, 0.55)',
    textShadowOffset: {width: 0, height: 2},
    textShadowRadius: 5,
  },
  bar: {position: 'absolute', left: 0, height: BAR_HEIGHT, borderRadius: radius.round},
  reached: {
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
  node: {
    position: 'absolute',
    width: NODE,
    height: NODE,
    borderRadius: radius.round,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
