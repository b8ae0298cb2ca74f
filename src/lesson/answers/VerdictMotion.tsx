import {type ReactNode, useEffect} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

const LARGE = 1.04;
const SHAKE = [-6, 6, -4, 4, 0];

/** What turns out right swells for a moment; what was wrong shakes its head. */
export function VerdictMotion({
  verdict,
  style,
  children,
}: {
  /** Only "success" and "error" move it. */
  verdict: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}) {
  const scale = useSharedValue(1);
  const x = useSharedValue(0);
  useEffect(() => {
    if (verdict === 'success') {
      scale.set(withSequence(withTiming(LARGE, {duration: 100}), withTiming(1, {duration: 200})));
    } else if (verdict === 'error') {
      x.set(withSequence(...SHAKE.map(to => withTiming(to, {duration: 50}))));
    }
  }, [verdict, scale, x]);
  const motion = useAnimatedStyle(() => ({
    transform: [{translateX: x.get()}, {scale: scale.get()}],
  }));
  return <Animated.View style={[style, motion]}>{children}</Animated.View>;
}
