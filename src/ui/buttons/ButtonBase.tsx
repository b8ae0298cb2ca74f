import {Children, isValidElement, type ReactNode, type Ref} from 'react';
import {
  type AccessibilityState,
  Pressable,
  type StyleProp,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import {
  type ButtonVariant,
  type DisabledLook,
  disabledLooks,
  getButtonVariantStyle,
} from '../theme/buttonTokens';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';
import type {TextVariant} from '../theme/typography';
import {VUPlainText} from '../typography/VUPlainText';
import {ROOM, VUText} from '../typography/VUText';
import {ignoreSecondTap} from './doubleTap';

export type ButtonBaseProps = {
  /** A text takes the font and colour of the button; anything else stands in its place. */
  children?: ReactNode;
  onPress?: () => void;
  variant?: ButtonVariant;
  /** In place of the look that all disabled buttons have. */
  disabledLook?: DisabledLook;
  labelVariant?: TextVariant;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
  disabled?: boolean;
  accessibilityState?: AccessibilityState;
  accessibilityLabel?: string;
  startIcon?: ReactNode;
  endIcon?: ReactNode;
  ref?: Ref<View>;
};

const TEXTS: unknown[] = [VUText, VUPlainText, Text];
const ICON_BOX: ViewStyle = {alignItems: 'center', justifyContent: 'center'};

function isText(children: ReactNode) {
  return Children.toArray(children).every(
    child => !isValidElement(child) || TEXTS.includes(child.type),
  );
}

/** What every button with a label is made of. Most places take `ButtonLarge`. */
export function ButtonBase({
  children,
  onPress,
  variant = 'main',
  disabledLook,
  labelVariant = 'label.md',
  style,
  textStyle,
  disabled = false,
  accessibilityState,
  startIcon,
  endIcon,
  ...rest
}: ButtonBaseProps) {
  const {button} = useTheme();
  const look =
    disabled && disabledLook
      ? getButtonVariantStyle(disabledLooks, disabledLook)
      : getButtonVariantStyle(button, disabled ? 'disabled' : variant);
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      onPress={onPress && ignoreSecondTap(() => onPress())}
      accessibilityState={{disabled, ...accessibilityState}}
      disabled={disabled}
      style={({pressed}) => [
        ICON_BOX,
        look.buttonStyle,
        (pressed || (disabled && !disabledLook)) && {opacity: 0.5},
        style,
      ]}
    >
      <View style={{flexDirection: 'row', alignItems: 'center', justifyContent: 'center'}}>
        {startIcon ? <View style={[ICON_BOX, {marginRight: spacing.xs}]}>{startIcon}</View> : null}
        {isText(children) ? (
          <VUText
            variant={labelVariant}
            isPaddingTop={false}
            style={[ROOM, {textAlign: 'center', flexShrink: 1}, look.textStyle, textStyle]}
          >
            {children}
          </VUText>
        ) : (
          children
        )}
        {endIcon ? <View style={[ICON_BOX, {marginLeft: spacing.xs}]}>{endIcon}</View> : null}
      </View>
    </Pressable>
  );
}
