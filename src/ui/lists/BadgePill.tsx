import {View} from 'react-native';
import {colorTokens} from '../theme/colors';
import {radius, spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';

const {background, blueLight, common, greenDark, neutralsLight, primary, redLight, yellowLight} =
  colorTokens;

const COLORS = {
  Blue: [blueLight[600], common[50]],
  Green: [greenDark[300], common[50]],
  Yellow: [yellowLight[700], common[50]],
  Orange: [primary[500], common[50]],
  Red: [redLight[500], common[50]],
  Neutral: [neutralsLight[200], common[550]],
  Disabled: [background[100], neutralsLight[400]],
} as const;

/** A short text, such as a count, in a small round label. */
export function BadgePill({variant, text}: {variant: keyof typeof COLORS; text: string}) {
  const [ground, color] = COLORS[variant];
  return (
    <View
      style={{
        minWidth: 24,
        alignItems: 'center',
        padding: spacing.xs,
        borderRadius: radius.round,
        backgroundColor: ground,
      }}
    >
      <VUText variant="caption.emphasized" color={color}>
        {text}
      </VUText>
    </View>
  );
}
