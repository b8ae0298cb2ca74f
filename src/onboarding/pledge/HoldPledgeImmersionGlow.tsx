import {useEffect, useId} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import Svg, {RadialGradient, Rect, Stop} from 'react-native-svg';
import type {HoldStatus} from './useHoldPledge';

type HoldPledgeImmersionGlowProps = {
  centerX: number;
  centerY: number;
  containerWidth: number;
  containerHeight: number;
  progress: number;
  ringDiameter: number;
  status: HoldStatus;
};

/** Light that grows from the mascot while the learner holds on, until it fills the screen. */
export function HoldPledgeImmersionGlow({
  centerX,
  centerY,
  containerWidth,
  containerHeight,
  progress,
  ringDiameter,
  status,
}: HoldPledgeImmersionGlowProps) {
  const id = useId();
  const driver = useSharedValue(0);
  const isHeld = status === 'holding' || status === 'almost';
  const isCommitted = status === 'committed';
  const target = isCommitted ? 1 : isHeld ? Math.min(1, Math.max(0.04, progress / 100)) : 0;
  useEffect(() => {
    const duration = isCommitted ? 280 : 120;
    driver.set(withTiming(target, {duration, easing: Easing.out(Easing.cubic)}));
  }, [target, isCommitted, driver]);

  const side = Math.ceil(Math.max(containerWidth, containerHeight) * 2.35);
  const least = Math.max(0.12, (ringDiameter * 0.55) / side);
  const most = (Math.hypot(containerWidth, containerHeight) + ringDiameter) / side + 0.95;
  const glow = useAnimatedStyle(() => ({
    opacity: interpolate(driver.get(), [0, 0.08, 1], [0, 0.88, 1]),
    transform: [{scale: interpolate(driver.get(), [0, 1], [least, most])}],
  }));
  return (
    <View style={[StyleSheet.absoluteFill, {pointerEvents: 'none'}]}>
      <Animated.View
        style={[
          {
            position: 'absolute',
            left: centerX - side / 2,
            top: centerY - side / 2,
            width: side,
            height: side,
          },
          glow,
        ]}
      >
        <Svg width={side} height={side} aria-hidden>
          <RadialGradient id={id} cx="50%" cy="50%" r="50%">
            <Stop offset="0" stopColor="#FF9900" />
            <Stop offset="0.52" stopColor="#FFB546" />
            <Stop offset="1" stopColor="#FFFFFF" stopOpacity={0} />
          </RadialGradient>
          <Rect width={side} height={side} fill={`url(#${id})`} />
        </Svg>
      </Animated.View>
    </View>
  );
}
