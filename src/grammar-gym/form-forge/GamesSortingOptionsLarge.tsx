import {Pressable} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {VUText} from '@/ui/typography/VUText';
import {WORD_SIZE} from './wordSize';

type GamesSortingOptionsLargeProps = {
  testID?: string;
  text: string;
  /** A placeholder keeps the place of a tile that lies elsewhere. */
  variant: 'default' | 'selected' | 'success' | 'error' | 'placeholder';
  isDisabled?: boolean;
  onPress: () => void;
};

/** A word to tap on. */
export function GamesSortingOptionsLarge({
  testID,
  text,
  variant,
  isDisabled = false,
  onPress,
}: GamesSortingOptionsLargeProps) {
  const {common, greenDark, greenLight, neutralsDark, neutralsLight, redDark, redLight, secondary} =
    useTheme().colors;
  const [ground, border, ink] = {
    default: [common[50], neutralsLight[200], neutralsDark[400]],
    selected: [secondary[50], secondary[500], secondary[800]],
    success: [greenLight[100], greenLight[500], greenDark[700]],
    error: [redLight[100], redLight[500], redDark[600]],
    placeholder: [neutralsLight[100], neutralsLight[100], 'transparent'],
  }[variant];
  const isPlaceholder = variant === 'placeholder';
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      disabled={isDisabled || isPlaceholder}
      aria-hidden={isPlaceholder}
      importantForAccessibility={isPlaceholder ? 'no-hide-descendants' : 'auto'}
      onPress={onPress}
      style={({pressed}) => ({
        minWidth: 48,
        minHeight: 48,
        alignItems: 'center',
        justifyContent: 'center',
        paddingHorizontal: spacing.base,
        borderWidth: 2,
        borderColor: border,
        borderRadius: radius.sm,
        backgroundColor: ground,
        transform: [{scale: pressed ? 0.95 : 1}],
      })}
    >
      <VUText variant="target.lg.emphasized" color={ink} style={[WORD_SIZE, {textAlign: 'center'}]}>
        {text}
      </VUText>
    </Pressable>
  );
}
