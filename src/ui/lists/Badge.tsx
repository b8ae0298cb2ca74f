import {type StyleProp, View, type ViewStyle} from 'react-native';
import {Glyph} from '../pictures/Glyph';
import {colorTokens} from '../theme/colors';
import {spacing} from '../theme/tokens';
import {VUText} from '../typography/VUText';

type BadgeColors = {solid: string; subtle: string; border: string; outline: string; text: string};

const {blueDark, blueLight, brand, common, greenDark, greenLight} = colorTokens;
const {neutralsLight, redDark, redLight, yellowDark, yellowLight} = colorTokens;

const COLORS = {
  default: {
    solid: neutralsLight[200],
    subtle: neutralsLight[200],
    border: neutralsLight[200],
    outline: common[700],
    text: common[700],
  },
  brand: {
    solid: brand[500],
    subtle: brand[50],
    border: brand[500],
    outline: brand[500],
    text: brand[800],
  },
  error: {
    solid: redLight[500],
    subtle: redLight[700],
    border: redDark[400],
    outline: redDark[400],
    text: redDark[600],
  },
  info: {
    solid: blueLight[600],
    subtle: blueLight[700],
    border: blueLight[700],
    outline: blueLight[700],
    text: blueDark[700],
  },
  success: {
    solid: greenDark[300],
    subtle: greenLight[700],
    border: greenLight[500],
    outline: greenDark[500],
    text: greenDark[700],
  },
  warning: {
    solid: yellowLight[700],
    subtle: yellowLight[600],
    border: yellowLight[400],
    outline: yellowDark[300],
    text: yellowDark[700],
  },
} satisfies Record<string, BadgeColors>;

export type BadgeVariant = keyof typeof COLORS;

type BadgeProps = {
  styleType?: 'solid' | 'subtle' | 'outline';
  variant?: BadgeVariant;
  size?: 'small' | 'medium';
  haveIcon?: boolean;
  text?: string;
  customStyle?: StyleProp<ViewStyle>;
  maxFontSizeMultiplier?: number;
  isPaddingTop?: boolean;
};

/** A small coloured tag. */
export function Badge({
  styleType = 'solid',
  variant = 'default',
  size = 'small',
  haveIcon = false,
  text,
  customStyle,
  maxFontSizeMultiplier,
  isPaddingTop,
}: BadgeProps) {
  const colors: BadgeColors = COLORS[variant] ?? COLORS.default;
  const isDefault = variant === 'default';
  const isSmall = size === 'small';
  const ground: ViewStyle = {
    solid: {backgroundColor: colors.solid},
    subtle: {backgroundColor: colors.subtle, opacity: isDefault ? 0.08 : 0.12},
    outline: {backgroundColor: 'transparent'},
  }[styleType];
  const color = {
    solid: isDefault ? common[550] : common[50],
    subtle: colors.text,
    outline: colors.outline,
  }[styleType];
  return (
    <View
      style={{
        flexDirection: 'row',
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
        borderRadius: 4,
        borderWidth: styleType === 'outline' ? 1 : 0,
        borderColor: colors.border,
        paddingVertical: spacing.xs,
        paddingHorizontal: isSmall ? spacing.xs : spacing.sm,
      }}
    >
      <View
        style={[{position: 'absolute', top: 0, right: 0, bottom: 0, left: 0}, ground, customStyle]}
      />
      {haveIcon ? (
        // Drawings alone would lie under the coloured ground.
        <View>
          <Glyph name="plus" size={16} color={color} />
        </View>
      ) : null}
      {text ? (
        <VUText
          variant={isSmall ? 'caption.emphasized' : 'body.sm.emphasized'}
          color={color}
          maxFontSizeMultiplier={maxFontSizeMultiplier}
          isPaddingTop={isPaddingTop}
        >
          {text}
        </VUText>
      ) : null}
    </View>
  );
}
