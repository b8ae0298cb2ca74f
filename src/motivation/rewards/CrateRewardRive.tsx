import {useState} from 'react';
import {StyleSheet, View} from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
} from 'react-native-reanimated';
import Svg, {Circle, Path, Rect} from 'react-native-svg';
import {ImageAssets} from '@/images/imageAssets';
import {getWindowSize} from '@/platform/windowSize';
import {useDrawnRun} from '@/ui/animation/useDrawnRun';
import {ImageBase} from '@/ui/pictures/ImageBase';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {type RiveAnimation, RiveAnimations, type RiveInputs} from './rewardCrates';

export const REWARD_ANIMATION_HEIGHT = 280;
const DURATION_MS = 2200;
const CRATE = {width: 168, height: 104};
const PRIZE = 104;

const PRIZES: Partial<Record<RiveAnimation, number>> = {
  [RiveAnimations.CrateStreakSaverCounter]: ImageAssets.ICON_STREAK_SAVER_EARNED,
  [RiveAnimations.CrateBp]: ImageAssets.IC_ACHIEV_BANANA_CHAMP,
  [RiveAnimations.CrateBpBonus]: ImageAssets.IC_ACHIEV_LIGHTNING_144,
};

export type CrateRewardRiveProps = {
  animationName: RiveAnimation;
  riveInputs?: RiveInputs;
  onAnimationEnd: () => void;
};

/** A crate shakes, throws its lid off and lets the reward rise. */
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
        <Rays color={brand[50]} />
      </Animated.View>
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
              <VUText variant="label.lg" color="#FFFFFF" isInRow>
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
  return (
    <Svg width={CRATE.width} height={CRATE.height} viewBox="0 0 168 104" aria-hidden>
      <Rect x={8} y={4} width={152} height={98} rx={12} fill="#B26B3A" />
      <Path d="M8 36h152v3H8zM8 68h152v3H8z" fill="#8F5128" />
      <Rect x={8} y={4} width={22} height={98} rx={9} fill="#D08A50" />
      <Rect x={138} y={4} width={22} height={98} rx={9} fill="#D08A50" />
      <Circle cx={84} cy={53} r={24} fill="#FFC83D" />
      <Path
        d="m84 38 4.6 9.6 10.4 1.4-7.6 7.3 1.9 10.4L84 61.6l-9.3 5.1 1.9-10.4L69 49l10.4-1.4Z"
        fill="#FFF4D9"
      />
    </Svg>
  );
}

function Lid() {
  return (
    <Svg width={CRATE.width} height={30} viewBox="0 0 168 30" aria-hidden>
      <Rect x={0} y={2} width={168} height={26} rx={10} fill="#D08A50" />
      <Rect x={0} y={2} width={168} height={10} rx={5} fill="#E3A871" />
    </Svg>
  );
}

const RAYS = Array.from({length: 12}, (_, index) => {
  const point = (angle: number) =>
    `${(140 + 138 * Math.cos(angle)).toFixed(1)} ${(140 + 138 * Math.sin(angle)).toFixed(1)}`;
  const start = (index * Math.PI) / 6;
  return `M140 140 ${point(start)} ${point(start + Math.PI / 12)}Z`;
}).join('');

function Rays({color}: {color: string}) {
  return (
    <Svg width={280} height={280} viewBox="0 0 280 280" aria-hidden>
      <Path d={RAYS} fill={color} />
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
  prize: {position: 'absolute', alignSelf: 'center', bottom: CRATE.height - 10},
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
  lid: {position: 'absolute', top: -18},
});
