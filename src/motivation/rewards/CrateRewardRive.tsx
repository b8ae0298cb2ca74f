import {useId, useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import Svg, {Circle, LinearGradient, Path, RadialGradient, Rect, Stop} from 'react-native-svg';
import {ImageAssets} from '@/images/imageAssets';
import {getWindowSize} from '@/platform/device/windowSize';
import {useDrawnRun} from '@/ui/animation/useDrawnRun';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {Sparks} from '../Sparks';
import {type RiveAnimation, RiveAnimations, type RiveInputs} from './rewardCrates';

const REWARD_ANIMATION_HEIGHT = 280;
const DURATION_MS = 2200;
const CRATE = {width: 184, height: 114};
const LID_HEIGHT = 33;
const PRIZE = 116;

const PRIZES: Partial<Record<RiveAnimation, number>> = {
  [RiveAnimations.CrateStreakSaverCounter]: ImageAssets.ICON_STREAK_SAVER_EARNED,
  [RiveAnimations.CrateBp]: ImageAssets.IC_ACHIEV_BANANA_CHAMP,
  [RiveAnimations.CrateBpBonus]: ImageAssets.IC_ACHIEV_LIGHTNING_144,
};

type CrateRewardRiveProps = {
  animationName: RiveAnimation;
  riveInputs?: RiveInputs;
  onAnimationEnd: () => void;
};

/** Drawn by the app itself: a crate shakes, throws its lid off and lets the reward rise. */
export function CrateRewardRive({animationName, riveInputs, onAnimationEnd}: CrateRewardRiveProps) {
  const {brand} = useTheme().colors;
  const [width] = useState(() => getWindowSize().width);
  const run = useDrawnRun({
    duration: DURATION_MS,
    easing: Easing.linear,
    autoPlay: true,
    onAnimationFinish: onAnimationEnd,
  });
  const parts = useCrateParts(run);
  const {numCounter, numMultiplier} = riveInputs?.numbers ?? {};
  const badge = numCounter ? `×${numCounter}` : numMultiplier ? `${numMultiplier}×` : '';

  return (
    <View testID={`CrateRewardRive.${animationName}`} style={[styles.stage, {width}]}>
      <Animated.View style={[styles.rays, parts.rays]}>
        <Rays />
      </Animated.View>
      <Sparks size={REWARD_ANIMATION_HEIGHT} run={run} from={0.42} to={0.8} />
      <Animated.View style={[styles.crate, parts.crate]}>
        <Animated.View style={[styles.prize, parts.prize]}>
          <ImageBase
            source={PRIZES[animationName] ?? ImageAssets.IC_ACHIEV_BANANA_CHAMP}
            alt=""
            resizeMode="contain"
            style={styles.picture}
          />
          {badge ? (
            <View style={[styles.badge, {backgroundColor: brand[500]}]}>
              <VUText variant="label.lg" color="#FFFFFF">
                {badge}
              </VUText>
            </View>
          ) : null}
        </Animated.View>
        <Box />
        <Animated.View style={[styles.lid, parts.lid]}>
          <Lid />
        </Animated.View>
      </Animated.View>
    </View>
  );
}

function between(run: SharedValue<number>, steps: number[], values: number[]): number {
  'worklet';
  return interpolate(run.get(), steps, values, 'clamp');
}

/** The parts move one after the other: shake to 0.35, lid to 0.6, prize to 0.8. */
function useCrateParts(run: SharedValue<number>) {
  return {
    crate: useAnimatedStyle(() => ({
      opacity: between(run, [0, 0.08], [0, 1]),
      transform: [
        {translateY: between(run, [0, 0.08], [40, 0])},
        {rotate: `${between(run, [0.1, 0.15, 0.2, 0.25, 0.3, 0.35], [0, -4, 5, -6, 5, 0])}deg`},
      ],
    })),
    lid: useAnimatedStyle(() => ({
      opacity: between(run, [0.52, 0.6], [1, 0]),
      transform: [
        {translateX: between(run, [0.35, 0.6], [0, 96])},
        {translateY: between(run, [0.35, 0.45, 0.6], [0, -70, 10])},
        {rotate: `${between(run, [0.35, 0.6], [0, 80])}deg`},
      ],
    })),
    prize: useAnimatedStyle(() => ({
      opacity: between(run, [0.36, 0.42], [0, 1]),
      transform: [
        {translateY: between(run, [0.36, 0.62, 0.72, 0.8], [60, -18, -2, -8])},
        {scale: between(run, [0.36, 0.62, 0.72, 0.8], [0.3, 1.14, 0.96, 1])},
      ],
    })),
    rays: useAnimatedStyle(() => ({
      opacity: between(run, [0.4, 0.6], [0, 1]),
      transform: [
        {rotate: `${between(run, [0.4, 1], [0, 30])}deg`},
        {scale: between(run, [0.4, 0.65], [0.4, 1])},
      ],
    })),
  };
}

function Box() {
  const id = useId();
  return (
    <Svg width={CRATE.width} height={CRATE.height} viewBox="0 0 168 104" aria-hidden>
      <LinearGradient id={`${id}wood`} x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#D98A4A" />
        <Stop offset="1" stopColor="#B4652F" />
      </LinearGradient>
      <LinearGradient id={`${id}post`} x1="0" y1="0" x2="0" y2="1">
        <Stop offset="0" stopColor="#F3B26B" />
        <Stop offset="1" stopColor="#D98A4A" />
      </LinearGradient>
      {/* The inside, which shows once the lid is off. */}
      <Rect x={12} y={0} width={144} height={24} rx={8} fill="#7A3F1B" />
      <Rect x={20} y={4} width={128} height={12} rx={6} fill="#FFC83D" opacity={0.55} />
      <Rect x={8} y={12} width={152} height={90} rx={12} fill={`url(#${id}wood)`} />
      <Path d="M30 41h108v3H30zM30 71h108v3H30z" fill="#9A5325" />
      <Rect x={8} y={12} width={24} height={90} rx={10} fill={`url(#${id}post)`} />
      <Rect x={136} y={12} width={24} height={90} rx={10} fill={`url(#${id}post)`} />
      <Circle cx={84} cy={57} r={25} fill="#FFB800" />
      <Circle cx={84} cy={57} r={20} fill="#FFD35C" />
      <Path
        d="m84 43 4.3 8.7 9.6 1.4-6.9 6.8 1.6 9.5-8.6-4.5-8.6 4.5 1.6-9.5-6.9-6.8 9.6-1.4Z"
        fill="#FFFFFF"
      />
    </Svg>
  );
}

function Lid() {
  return (
    <Svg width={CRATE.width} height={LID_HEIGHT} viewBox="0 0 168 30" aria-hidden>
      <Rect x={0} y={2} width={168} height={26} rx={11} fill="#D98A4A" />
      <Rect x={0} y={2} width={168} height={13} rx={6.5} fill="#F3B26B" />
    </Svg>
  );
}

const RAYS = Array.from({length: 12}, (_, index) => {
  const point = (angle: number) =>
    `${(140 + 138 * Math.cos(angle)).toFixed(1)} ${(140 + 138 * Math.sin(angle)).toFixed(1)}`;
  const start = (index * Math.PI) / 6;
  return `M140 140 ${point(start)} ${point(start + Math.PI / 12)}Z`;
}).join('');

/** Light that fades towards its ends. */
function Rays() {
  const id = useId();
  return (
    <Svg width={280} height={280} viewBox="0 0 280 280" aria-hidden>
      <RadialGradient id={id} gradientUnits="userSpaceOnUse" cx={140} cy={140} r={138}>
        <Stop offset="0.2" stopColor="#FFC83D" stopOpacity={0.65} />
        <Stop offset="1" stopColor="#FFC83D" stopOpacity={0} />
      </RadialGradient>
      <Path d={RAYS} fill={`url(#${id})`} />
    </Svg>
  );
}

const styles = StyleSheet.create({
  stage: {
    height: REWARD_ANIMATION_HEIGHT,
    alignItems: 'center',
    justifyContent: 'flex-end',
    overflow: 'hidden',
  },
  rays: {position: 'absolute', top: 0},
  crate: {width: CRATE.width, height: CRATE.height, marginBottom: spacing.md},
  prize: {position: 'absolute', alignSelf: 'center', bottom: CRATE.height - 14},
  picture: {width: PRIZE, height: PRIZE},
  badge: {
    position: 'absolute',
    right: -spacing.md,
    bottom: 0,
    minWidth: 40,
    alignItems: 'center',
    borderRadius: radius.round,
    paddingHorizontal: spacing.sm,
    paddingVertical: spacing.xs,
  },
  lid: {position: 'absolute', top: -14},
});
