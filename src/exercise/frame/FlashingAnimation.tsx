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
import {useReduceMotion} from '@/platform/system/reducedMotion';

const FADE = {duration: 500, easing: Easing.linear};

/** Makes its content blink for as long as it is shown; it stays where motion is unwanted. */
export function FlashingAnimation({
  children,
  styles,
}: {
  children?: ReactNode;
  styles?: StyleProp<ViewStyle>;
}) {
  const isStill = useReduceMotion();
  const opacity = useSharedValue(isStill ? 1 : 0);
  useEffect(() => {
    if (isStill) return;
    const cycle = withSequence(
      withTiming(1, FADE),
      withDelay(500, withTiming(0, FADE)),
      withDelay(400, withTiming(0, {duration: 0})),
    );
    opacity.set(withRepeat(cycle, -1));
    return () => cancelAnimation(opacity);
  }, [isStill, opacity]);
  const blink = useAnimatedStyle(() => ({opacity: opacity.get()}));
  return <Animated.View style={[styles, blink]}>{children}</Animated.View>;
}
