import {type ReactNode, useEffect} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

const FADE = {duration: 500, easing: Easing.linear};

/** Makes its content blink for as long as it is shown. */
export function FlashingAnimation({
  children,
  styles,
}: {
  children?: ReactNode;
  styles?: StyleProp<ViewStyle>;
}) {
  const opacity = useSharedValue(0);
  useEffect(() => {
    const cycle = withSequence(
      withTiming(1, FADE),
      withDelay(500, withTiming(0, FADE)),
      withDelay(400, withTiming(0, {duration: 0})),
    );
    opacity.set(withRepeat(cycle, -1));
    return () => cancelAnimation(opacity);
  }, [opacity]);
  const blink = useAnimatedStyle(() => ({opacity: opacity.get()}));
  return <Animated.View style={[styles, blink]}>{children}</Animated.View>;
}
