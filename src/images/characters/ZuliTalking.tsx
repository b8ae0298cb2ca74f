import type {ReactNode} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';
import Animated, {
  type CSSAnimationKeyframes,
  type SharedValue,
  useAnimatedStyle,
  useReducedMotion,
} from 'react-native-reanimated';
import {Drawing} from './Drawing';
import {DRAWING_SIZE, type Part} from './drawingParts';
import {GLIDING, glide, MOVING} from './layerMotion';
import {CLOSED_BEAK, ZULI_PARTS} from './zuliDrawing';
import {ZULI_MOUTHS} from './zuliMouths';

/** Degrees, clockwise. */
export type ZuliPose = {
  readonly tilt: number;
  readonly leftWing: number;
  readonly rightWing: number;
};

interface Props {
  size: number;
  pose: ZuliPose;
  /** A place in `ZULI_MOUTHS`. A new one moves the beak, and nothing is drawn anew. */
  viseme: SharedValue<number>;
}

/**
 * Zuli, alive: she breathes, blinks, changes her pose and talks. Each part is drawn once and from then
 * on only moved, so that a slow phone keeps up.
 */
export function ZuliTalking({size, pose, viseme}: Props) {
  const layer = {width: size, height: size};
  const draw = (part: Part) => <Drawing drawing={part} size={size} />;
  return (
    <View style={layer}>
      <View style={styles.layer}>{draw(ZULI_PARTS.feet)}</View>
      <Turned by={pose.tilt} around={[120, 222]}>
        <Life motion={BREATHING} around={[120, 222]}>
          <Life motion={SWAYING} around={[120, 48]}>
            {draw(ZULI_PARTS.crest)}
          </Life>
          <View style={styles.layer}>{draw(ZULI_PARTS.trunk)}</View>
          <Life motion={BLINKING} around={[120, 98]}>
            {draw(ZULI_PARTS.eyes)}
          </Life>
          <Moved
            viseme={viseme}
            stretch={{closed: CLOSED_BEAK.outside, width: 1}}
            around={[120, 115]}
          >
            {draw(ZULI_PARTS.lowerBeak)}
          </Moved>
          <Moved
            viseme={viseme}
            stretch={{closed: CLOSED_BEAK.inside, width: 1}}
            around={[120, 115]}
          >
            {draw(ZULI_PARTS.beakInside)}
          </Moved>
          <Moved viseme={viseme} stretch={{closed: 1, width: 0.6}} around={[120, 104]}>
            {draw(ZULI_PARTS.upperBeak)}
          </Moved>
          <Turned by={pose.leftWing} around={[64, 134]}>
            {draw(ZULI_PARTS.leftWing)}
          </Turned>
          <Turned by={pose.rightWing} around={[176, 134]}>
            {draw(ZULI_PARTS.rightWing)}
          </Turned>
        </Life>
      </Turned>
    </View>
  );
}

type Point = readonly [x: number, y: number];
type Placed = {around: Point; children: ReactNode};

const share = (value: number) => `${(value / DRAWING_SIZE) * 100}%`;
const origin = ([x, y]: Point): ViewStyle => ({transformOrigin: `${share(x)} ${share(y)}`});

const TURNING = {
  transitionProperty: 'transform',
  transitionDuration: 450,
  transitionTimingFunction: 'ease-in-out',
} as const;

/** Turns softly to each new angle, also from the middle of the last turn. */
function Turned({by, around, children}: Placed & {by: number}) {
  return (
    <Animated.View
      style={[styles.layer, TURNING, MOVING, origin(around), {transform: [{rotate: `${by}deg`}]}]}
    >
      {children}
    </Animated.View>
  );
}

type Motion = {
  animationName: CSSAnimationKeyframes;
  animationDuration: string;
  animationTimingFunction?: 'ease-in-out' | 'linear';
};

const BREATHING: Motion = {
  animationName: {
    '0%': {transform: [{scaleX: 1}, {scaleY: 1}]},
    '50%': {transform: [{scaleX: 0.992}, {scaleY: 1.018}]},
    '100%': {transform: [{scaleX: 1}, {scaleY: 1}]},
  },
  animationDuration: '3.4s',
};
const SWAYING: Motion = {
  animationName: {
    '0%': {transform: [{rotate: '-4deg'}]},
    '50%': {transform: [{rotate: '5deg'}]},
    '100%': {transform: [{rotate: '-4deg'}]},
  },
  animationDuration: '2.6s',
};
/** Once, and a little later twice. */
const BLINKING: Motion = {
  animationName: {
    '0%': {transform: [{scaleY: 1}]},
    '36%': {transform: [{scaleY: 1}]},
    '37.5%': {transform: [{scaleY: 0.08}]},
    '39%': {transform: [{scaleY: 1}]},
    '91%': {transform: [{scaleY: 1}]},
    '92.5%': {transform: [{scaleY: 0.08}]},
    '94%': {transform: [{scaleY: 1}]},
    '95.5%': {transform: [{scaleY: 0.08}]},
    '97%': {transform: [{scaleY: 1}]},
    '100%': {transform: [{scaleY: 1}]},
  },
  animationDuration: '7s',
  animationTimingFunction: 'linear',
};

/** What goes on all the time, whatever she does. */
function Life({motion, around, children}: Placed & {motion: Motion}) {
  const isStill = useReducedMotion();
  return (
    <Animated.View
      style={[
        styles.layer,
        origin(around),
        !isStill && {
          animationTimingFunction: 'ease-in-out',
          animationIterationCount: 'infinite',
          ...motion,
        },
      ]}
    >
      {children}
    </Animated.View>
  );
}

const REST = {open: 0, width: 1};

/** How much of the open part is still there when the beak is closed, and how wide it gets. */
type Stretch = {closed: number; width: number};

/** Follows the mouth. */
function Moved({
  viseme,
  stretch,
  around,
  children,
}: Placed & {viseme: SharedValue<number>; stretch: Stretch}) {
  const style = useAnimatedStyle(() => {
    const {open, width} = ZULI_MOUTHS[viseme.get()] ?? REST;
    const x = 1 + (width - 1) * stretch.width;
    const y = stretch.closed + (1 - stretch.closed) * open;
    return {transform: [{scaleX: glide(x)}, {scaleY: glide(y)}]};
  });
  return (
    <Animated.View style={[styles.layer, GLIDING, origin(around), style]}>{children}</Animated.View>
  );
}

const styles = StyleSheet.create({
  layer: StyleSheet.absoluteFill,
});
