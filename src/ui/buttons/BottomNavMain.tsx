import {type StyleProp, View, type ViewStyle} from 'react-native';
import type {ButtonVariant} from '../theme/buttonTokens';
import {spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';
import {ButtonLarge} from './ButtonLarge';

export type BottomNavButton = {
  text?: string;
  onPress?: () => void;
  disabled?: boolean;
  variant?: ButtonVariant;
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
      {Object.entries({primary, secondary, tertiary}).map(
        ([place, button]) =>
          button && (
            <View key={place} style={{flexDirection: 'row'}}>
              <ButtonLarge
                variant={button.variant}
                disabled={button.disabled}
                testID={button.testID}
                onPress={button.onPress}
                style={[{marginVertical: spacing.xs}, button.style]}
              >
                <VUText variant="label.lg" color={button.color} isInRow>
                  {button.text}
                </VUText>
              </ButtonLarge>
            </View>
          ),
      )}
    </View>
  );
}
