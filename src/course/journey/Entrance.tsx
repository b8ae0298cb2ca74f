import {type ReactNode, useEffect, useState} from 'react';
import type {StyleProp, ViewStyle} from 'react-native';
import Animated, {type CSSStyle, cubicBezier} from 'react-native-reanimated';

/** Before it enters. Growing, it swings a little past its size. */
const FROM = {
  fade: {opacity: 0},
  grow: {opacity: 0, transform: [{scale: 0.3}]},
} as const;
const ENTERED = {opacity: 1, transform: [{scale: 1}]} as const;
const TRANSITION = {
  transitionProperty: ['opacity', 'transform'],
  transitionDuration: 300,
  transitionTimingFunction: cubicBezier(0.3, 1.6, 0.6, 1),
} satisfies CSSStyle;

type FadeInBlockProps = {style?: StyleProp<ViewStyle>; children: ReactNode};

export const FadeInBlock = (props: FadeInBlockProps) => <Entrance kind="fade" {...props} />;

/** Shows its content with a short move, once: when a tab comes back, nothing moves again. */
export function Entrance({
  kind,
  isWaiting = false,
  delay = 0,
  style,
  children,
}: FadeInBlockProps & {
  kind: keyof typeof FROM;
  isWaiting?: boolean;
  delay?: number;
}) {
  const [hasEntered, setHasEntered] = useState(false);
  useEffect(() => {
    if (isWaiting) return;
    const timer = setTimeout(() => setHasEntered(true), delay);
    return () => clearTimeout(timer);
  }, [isWaiting, delay]);
  return (
    <Animated.View style={[style, TRANSITION, hasEntered ? ENTERED : FROM[kind]]}>
      {children}
    </Animated.View>
  );
}
