import type {ReactNode} from 'react';
import {Pressable, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';
import Animated, {
  type SharedValue,
  useAnimatedStyle,
  useDerivedValue,
  withTiming,
} from 'react-native-reanimated';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';

type FlipCardFlipProps = {
  /** Turns the card without drawing it anew. */
  isFlipped: SharedValue<boolean>;
  cardStyle?: StyleProp<ViewStyle>;
  /** The axis of the turn. */
  direction?: 'x' | 'y';
  duration?: number;
  RegularContent: ReactNode;
  FlippedContent: ReactNode;
  onPress: () => void;
};

export function FlipCardFlip({
  isFlipped,
  cardStyle,
  direction = 'y',
  duration = 500,
  RegularContent,
  FlippedContent,
  onPress,
}: FlipCardFlipProps) {
  const {background, common, secondary} = useTheme().colors;
  const angle = useDerivedValue(() => withTiming(isFlipped.get() ? 180 : 0, {duration}));
  const turned = (degrees: number) => {
    'worklet';
    const turn = `${degrees}deg`;
    return {
      transform: [{perspective: 1000}, direction === 'x' ? {rotateX: turn} : {rotateY: turn}],
    };
  };
  const front = useAnimatedStyle(() => turned(angle.get()));
  const back = useAnimatedStyle(() => turned(angle.get() + 180));
  const size = [styles.card, cardStyle];
  return (
    <Pressable
      testID="FlipCardFlip.Card"
      onPress={onPress}
      style={({pressed}) => ({opacity: pressed ? 0.7 : 1})}
    >
      <Animated.View
        style={[size, {borderColor: background[100], backgroundColor: common[50]}, front]}
      >
        {RegularContent}
      </Animated.View>
      <Animated.View
        style={[
          size,
          styles.back,
          {borderColor: secondary[100], backgroundColor: secondary[20]},
          back,
        ]}
      >
        {FlippedContent}
      </Animated.View>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing.lg,
    padding: spacing.lg,
    borderWidth: 2,
    borderRadius: radius.lg,
    backfaceVisibility: 'hidden',
  },
  back: {position: 'absolute', top: 0, left: 0},
});
