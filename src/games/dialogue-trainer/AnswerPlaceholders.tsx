import {useEffect} from 'react';
import {View} from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';

const BARS = ['first', 'second', 'third', 'fourth'];
const FAINT = 0.3;
const PULSE = {duration: 800};

/** Stands for the answers while the other side speaks. */
export function AnswerPlaceholders() {
  const {neutralsLight} = useTheme().colors;
  const opacity = useSharedValue(FAINT);
  useEffect(() => {
    opacity.set(withRepeat(withTiming(1, PULSE), -1, true));
  }, [opacity]);
  const pulse = useAnimatedStyle(() => ({opacity: opacity.get()}));
  return (
    <Animated.View style={[{alignItems: 'center', gap: spacing.sm}, pulse]}>
      {BARS.map(bar => (
        <View
          key={bar}
          style={{
            width: '100%',
            height: 32,
            borderRadius: radius.sm,
            backgroundColor: neutralsLight[200],
          }}
        />
      ))}
    </Animated.View>
  );
}
