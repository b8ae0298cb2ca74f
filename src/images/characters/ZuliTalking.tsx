import type {ReactNode} from 'react';
import {View, type ViewStyle} from 'react-native';
import Animated, {
  type CSSAnimationKeyframes,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import {useReduceMotion} from '@/platform/system/reducedMotion';
import {Drawing} from './Drawing';
import {type Box, DRAWING_SIZE} from './drawingParts';
import {GLIDING, glide, MOVING} from './layerMotion';
import {CLOSED_BEAK, type Layer, ZULI_LAYERS} from './zuliDrawing';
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
  const {feet, crest, trunk, eyes, lowerBeak, beakInside, upperBeak, leftWing, rightWing} =
    ZULI_LAYERS;
  const place = (layer: Layer) => ({
    style: placeOf(size, layer.box, layer.around),
    children: <Drawing drawing={layer.drawing} box={layer.box} size={size} />,
  });
  const body = placeOf(size, [0, 0, DRAWING_SIZE, DRAWING_SIZE], [120, 222]);
  return (
    <View style={{width: size, height: size}}>
      <View {...place(feet)} />
      <Turned by={pose.tilt} style={body}>
        <Life motion={BREATHING} style={body}>
          <Life motion={SWAYING} {...place(crest)} />
          <View {...place(trunk)} />
          <Life motion={BLINKING} {...place(eyes)} />
          <Mouth viseme={viseme} closed={CLOSED_BEAK.outside} {...place(lowerBeak)} />
          <Mouth viseme={viseme} closed={CLOSED_BEAK.inside} {...place(beakInside)} />
          <Mouth viseme={viseme} closed={1} pursing={0.6} {...place(upperBeak)} />
          <Turned by={pose.leftWing} {...place(leftWing)} />
          <Turned by={pose.rightWing} {...place(rightWing)} />
        </Life>
      </Turned>
    </View>
  );
}

/** As small as possible: what moves is put together anew for each frame. */
function placeOf(size: number, box: Box, [aroundX, aroundY]: Layer['around']): ViewStyle {
  const [x, y, width, height] = box;
  const scale = size / DRAWING_SIZE;
  const share = (distance: number, whole: number) => `${(distance / whole) * 100}%`;
  return {
    position: 'absolute',
    left: x * scale,
    top: y * scale,
    width: width * scale,
    height: height * scale,
    transformOrigin: `${share(aroundX - x, width)} ${share(aroundY - y, height)}`,
  };
}

type Placed = {style: ViewStyle; children: ReactNode};

const TURNING = {
  transitionProperty: 'transform',
  transitionDuration: 450,
  transitionTimingFunction: 'ease-in-out',
} as const;

/** Turns softly to each new angle, also from the middle of the last turn. */
function Turned({by, style, children}: Placed & {by: number}) {
  return (
    <Animated.View style={[style, TURNING, MOVING, {transform: [{rotate: `${by}deg`}]}]}>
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
function Life({motion, style, children}: Placed & {motion: Motion}) {
  const isStill = useReduceMotion();
  return (
    <Animated.View
      style={[
        style,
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

/** A part of the beak, as high and wide as the sound needs it. */
function Mouth({
  viseme,
  closed,
  pursing = 1,
  style,
  children,
}: Placed & {
  viseme: SharedValue<number>;
  /** Its height when the beak is closed; open it has 1. */
  closed: number;
  /** How far it follows the width of the mouth. */
  pursing?: number;
}) {
  const shape = useAnimatedStyle(() => {
    const {open, width} = ZULI_MOUTHS[viseme.get()] ?? REST;
    const scaleX = 1 + (width - 1) * pursing;
    const scaleY = closed + (1 - closed) * open;
    return {transform: [{scaleX: glide(scaleX)}, {scaleY: glide(scaleY)}]};
  });
  return <Animated.View style={[style, GLIDING, shape]}>{children}</Animated.View>;
}
