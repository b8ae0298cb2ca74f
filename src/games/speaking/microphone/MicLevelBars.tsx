import {useEffect} from 'react';
import {View} from 'react-native';
import Animated, {
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {useReduceMotion} from '@/platform/system/reducedMotion';
import {subscribeMicLevel} from '@/speaking/recognition/micLevel';
import {useTheme} from '@/ui/theme/theme';
import {spacing} from '@/ui/theme/tokens';

const BAR_HEIGHT = 40;
const IDLE_HEIGHT = 8;
const RISE = {duration: 60};
const FADE = {duration: 300, reduceMotion: ReduceMotion.Never};
const COLOR = {duration: 120};
const SPEECH_THRESHOLD = 0.18;
/** How far the shown level follows each new one. */
const SMOOTHING = 0.5;

const BARS = {outerLeft: 0.5, innerLeft: 0.8, center: 1, innerRight: 0.8, outerRight: 0.5};

/** Shows how loud the microphone hears the learner. Only the animation follows the sound. */
export function MicLevelBars({testID = 'MicLevelBars'}: {testID?: string}) {
  const level = useSharedValue(0);
  const isStill = useReduceMotion();
  useEffect(
    () =>
      subscribeMicLevel(heard => {
        level.set(shown => shown + (heard - shown) * SMOOTHING);
      }),
    [level],
  );
  return (
    <View
      testID={testID}
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        gap: spacing.sm,
        height: BAR_HEIGHT,
      }}
    >
      {Object.entries(BARS).map(([place, weight]) => (
        <Bar key={place} level={level} weight={weight} isStill={isStill} />
      ))}
    </View>
  );
}

function Bar({
  level,
  weight,
  isStill,
}: {
  level: SharedValue<number>;
  weight: number;
  isStill: boolean;
}) {
  const {background, secondary} = useTheme().colors;
  const [active, muted] = [secondary[500], background[200]];
  const look = useAnimatedStyle(() => {
    const shown = level.get();
    const height = IDLE_HEIGHT + (isStill ? 0 : shown * weight * (BAR_HEIGHT - IDLE_HEIGHT));
    return {
      backgroundColor: withTiming(shown > SPEECH_THRESHOLD ? active : muted, COLOR),
      height: withTiming(height, RISE),
      opacity: isStill ? withTiming(0.35 + 0.65 * shown, FADE) : 1,
    };
  });
  return (
    <Animated.View
      testID="MicLevelBars.Bar"
      style={[{width: IDLE_HEIGHT, borderRadius: 4}, look]}
    />
  );
}
