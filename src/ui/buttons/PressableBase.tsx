import type {ReactNode, Ref} from 'react';
import {
  Pressable,
  type PressableProps,
  type StyleProp,
  type View,
  type ViewStyle,
} from 'react-native';
import {isIOS} from '@/platform/platformConstant';
import {radius, spacing} from '../theme/tokens';
import {ignoreSecondTap} from './doubleTap';

type PressableBaseProps = Omit<PressableProps, 'children' | 'style' | 'disabled'> & {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  isFullWidth?: boolean;
  /** Tells screen readers whether this button's choice is made. */
  isChosen?: boolean;
  /** Each tap counts, however quickly they come: for what is pressed several times in a row. */
  isRepeated?: boolean;
  /** Parts of it can be pressed, too. An iPhone's screen reader finds none within a single element. */
  hasButtons?: boolean;
  ref?: Ref<View>;
};

const BASE: ViewStyle = {
  backgroundColor: 'transparent',
  borderRadius: radius.lg,
  flexDirection: 'column',
  overflow: 'hidden',
  paddingHorizontal: spacing.xs,
  paddingVertical: spacing.sm,
};

/** A pressable surface without a look of its own. */
export function PressableBase({
  style,
  disabled = false,
  isFullWidth = true,
  isChosen,
  isRepeated = false,
  hasButtons = false,
  onPress,
  ...rest
}: PressableBaseProps) {
  return (
    <Pressable
      accessible={!isIOS || !hasButtons}
      // Phones call such a button selected, browsers pressed.
      accessibilityState={{selected: isChosen}}
      aria-pressed={isChosen}
      {...rest}
      onPress={onPress && !isRepeated ? ignoreSecondTap(onPress) : onPress}
      disabled={disabled}
      style={({pressed}) => [
        BASE,
        isFullWidth && {width: '100%'},
        (pressed || disabled) && {opacity: 0.3},
        style,
      ]}
    />
  );
}
