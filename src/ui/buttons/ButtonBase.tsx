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
import {type ButtonVariant, getButtonVariantStyle} from '../theme/buttonTokens';
import {useTheme} from '../theme/theme';
import {spacing} from '../theme/tokens';
import {VUPlainText} from '../typography/VUPlainText';
import {ROOM, VUText} from '../typography/VUText';

export type ButtonBaseProps = {
  children?: ReactNode;
  onPress?: () => void;
  variant?: ButtonVariant;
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

/** Texts stand inside the label and take its colour; anything else stands in its place. */
function isText(children: ReactNode) {
  return Children.toArray(children).every(
    child => !isValidElement(child) || TEXTS.includes(child.type),
  );
}

export function ButtonBase({
  children,
  variant = 'main',
  style,
  textStyle,
  disabled = false,
  accessibilityState,
  startIcon,
  endIcon,
  ...rest
}: ButtonBaseProps) {
  const {button} = useTheme();
  const look = getButtonVariantStyle(button, disabled ? 'disabled' : variant);
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      accessibilityState={{disabled, ...accessibilityState}}
      disabled={disabled}
      style={({pressed}) => [
        ICON_BOX,
        look.buttonStyle,
        (pressed || disabled) && {opacity: 0.5},
        style,
      ]}
    >
      <View style={{flexDirection: 'row', alignItems: 'center', justifyContent: 'center'}}>
        {startIcon ? <View style={[ICON_BOX, {marginRight: spacing.xs}]}>{startIcon}</View> : null}
        {isText(children) ? (
          <VUText
            variant="label.md"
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
