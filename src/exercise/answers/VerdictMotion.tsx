import type {ReactNode} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Animated from 'react-native-reanimated';
import {useReduceMotion} from '@/platform/system/reducedMotion';

// Keyframes hardly delay the feedback; shared values would.
const MOTIONS = {
  success: {animationName: {'40%': {transform: [{scale: 1.04}]}}, animationDuration: 300},
  error: {
    animationName: {
      '20%': {transform: [{translateX: -6}]},
      '40%': {transform: [{translateX: 6}]},
      '60%': {transform: [{translateX: -4}]},
      '80%': {transform: [{translateX: 4}]},
    },
    animationDuration: 250,
  },
} as const;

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
  const isStill = useReduceMotion();
  const motion = verdict === 'success' || verdict === 'error' ? MOTIONS[verdict] : undefined;
  return <Animated.View style={[style, isStill ? undefined : motion]}>{children}</Animated.View>;
}
