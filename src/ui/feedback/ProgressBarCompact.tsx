import {useEffect, useState} from 'react';
import {View} from 'react-native';
import Animated, {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {useTheme} from '../theme/theme';
import {radius} from '../theme/tokens';

const HEIGHT = 8;
const SLIDE_MS = 500;

type ProgressBarCompactProps = {
  /** 0 to 100. There is nothing to see at 0. */
  progress?: number;
  backgroundColor?: string;
  /** Any other value than "rounded" gives square corners. */
  variant?: string;
  accessibilityLabel?: string;
};

/** A bar that slides to each new value. */
export function ProgressBarCompact({
  progress = 0,
  backgroundColor,
  variant = 'rounded',
  accessibilityLabel,
}: ProgressBarCompactProps) {
  const {blueLight, neutralsLight} = useTheme().colors;
  const [width, setWidth] = useState(0);
  const shift = useSharedValue(0);
  const share = Math.min(100, Math.max(0, Number.isFinite(progress) ? progress : 0));
  const hidden = (share / 100 - 1) * width;

  useEffect(() => {
    shift.set(withTiming(hidden, {duration: SLIDE_MS}));
  }, [hidden, shift]);

  const fill = useAnimatedStyle(() => ({transform: [{translateX: shift.get()}]}));
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={accessibilityLabel}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(share)}
      onLayout={({nativeEvent: {layout}}) => {
        shift.set((share / 100 - 1) * layout.width);
        setWidth(layout.width);
      }}
      style={{
        width: '100%',
        height: HEIGHT,
        overflow: 'hidden',
        borderRadius: variant === 'rounded' ? radius.xs : 0,
        backgroundColor: backgroundColor ?? neutralsLight[100],
        opacity: share > 0 && width > 0 ? 1 : 0,
      }}
    >
      <Animated.View style={[{height: HEIGHT, backgroundColor: blueLight[200]}, fill]} />
    </View>
  );
}
