import type {ReactNode, Ref} from 'react';
import {type StyleProp, Text, type TextProps, type TextStyle} from 'react-native';
import {isIOS} from '@/platform/platformConstant';
import {type FontWeight, resolveFontFamily} from '../theme/fonts';
import {useTheme} from '../theme/theme';
import {getVariantStyle, type TextVariant} from '../theme/typography';

export type VUTextProps = Omit<TextProps, 'style'> & {
  variant?: TextVariant;
  color?: string;
  style?: StyleProp<TextStyle>;
  /** Room above letters that are taller than ASCII ones. */
  isPaddingTop?: boolean;
  /** Beside an icon or in the middle of a button: that room must not push the text down. */
  isInRow?: boolean;
  children?: ReactNode;
  ref?: Ref<Text>;
};

/** A face and weight ready for a text style. */
export function useResolvedFontFamily(fontFamily?: string, fontWeight?: FontWeight) {
  return resolveFontFamily(useTheme(), fontFamily, fontWeight) as TextStyle;
}

function isNonAscii(children: ReactNode) {
  // biome-ignore lint/suspicious/noControlCharactersInRegex: the range is all of ASCII
  return typeof children === 'string' && /[^\x00-\x7f]/.test(children);
}

/** Room for tall letters that takes no place of its own. */
export const ROOM = {paddingTop: 8, marginTop: -8} as const;

/** The text of the whole app: a variant gives size, line height and face. */
export function VUText({
  variant,
  color,
  style,
  isPaddingTop = true,
  isInRow = false,
  children,
  ...rest
}: VUTextProps) {
  const theme = useTheme();
  const {fontFamily, fontWeight, ...sizes} = getVariantStyle(theme.typography, variant);
  const face = resolveFontFamily(theme, fontFamily, fontWeight ?? '400') as TextStyle;
  // iOS clips tall letters at the line height, Android at the top of the first line.
  const tall =
    isNonAscii(children) && (isIOS ? {lineHeight: undefined} : isInRow ? ROOM : {paddingTop: 8});
  return (
    <Text
      {...rest}
      style={[face, sizes, color ? {color} : null, (isIOS || isPaddingTop) && tall, style]}
    >
      {children}
    </Text>
  );
}
