import {type StyleProp, View, type ViewStyle} from 'react-native';
import type {ButtonVariant, DisabledLook} from '../theme/buttonTokens';
import {spacing} from '../theme/tokens';
import {ButtonLarge} from './ButtonLarge';

export type BottomNavButton = {
  text?: string;
  onPress?: () => void;
  disabled?: boolean;
  disabledLook?: DisabledLook;
  variant?: ButtonVariant;
  /** Of the label, where it differs from the variant's. */
  color?: string;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

type BottomNavMainProps = {
  primary?: BottomNavButton | null;
  secondary?: BottomNavButton | null;
  tertiary?: BottomNavButton | null;
  buttonBottomPadding?: number;
};

/** Up to three wide buttons at the foot of a screen. */
export function BottomNavMain({
  primary,
  secondary,
  tertiary,
  buttonBottomPadding = 0,
}: BottomNavMainProps) {
  return (
    <View style={{marginTop: spacing.xs, paddingBottom: buttonBottomPadding}}>
      {Object.entries({primary, secondary, tertiary}).map(([place, button]) => {
        if (!button) return null;
        const {text, color, style, ...rest} = button;
        return (
          <ButtonLarge
            labelVariant="label.lg"
            key={place}
            {...rest}
            textStyle={!!color && {color}}
            style={[{marginVertical: spacing.xs}, style]}
          >
            {text}
          </ButtonLarge>
        );
      })}
    </View>
  );
}
