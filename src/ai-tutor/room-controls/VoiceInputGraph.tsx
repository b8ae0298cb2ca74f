/*
 * Draws three bars that grow and shrink in an endless loop. The keyframes are built once, when the
 * module loads, and rendering only lays them over the bar style. The motion follows fixed numbers,
 * not the loudness of the voice.
 */
import {StyleSheet, View} from 'react-native';
import Animated from 'react-native-reanimated';
import {colorTokens} from '@/ui/theme/colors';
import {spacing} from '@/ui/theme/tokens';

/** The heights of each bar, one after the other and round again. */
const BARS = [
  [8, 8, 8, 10, 8, 10, 24, 10, 10, 8],
  [8, 18, 12, 20, 12, 16, 24, 16, 20, 18],
  [8, 12, 9, 16, 9, 12, 24, 12, 16, 12],
];
/**
 * The time from one height to the next: ten heights make a loop of 10 × 200 = 2000 ms.
 */
const STEP_MS = 200;

/**
 * The first height is repeated at the end, so ten heights give eleven keyframes from 0% to 100%,
 * and the loop closes without a jump.
 */
const MOTIONS = BARS.map(heights => ({
  animationName: Object.fromEntries(
    [...heights, heights[0]].map((height, step) => [`${(step / heights.length) * 100}%`, {height}]),
  ),
  animationDuration: heights.length * STEP_MS,
  animationIterationCount: 'infinite' as const,
  animationTimingFunction: 'ease-in-out' as const,
}));

/** Shows that the microphone listens. */
export function VoiceInputGraph() {
  return (
    <View style={styles.graph}>
      {MOTIONS.map((motion, bar) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: three bars that stay
        <Animated.View key={bar} style={[styles.bar, motion]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  graph: {height: 24, flexDirection: 'row', alignItems: 'center', gap: spacing.sm},
  bar: {width: 8, height: 8, borderRadius: 4, backgroundColor: colorTokens.secondary[500]},
});
