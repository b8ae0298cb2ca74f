import type {ReactNode, Ref} from 'react';
import {type StyleProp, StyleSheet, Text, type TextProps, type TextStyle} from 'react-native';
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

/** Room for tall letters that takes no place of its own: texts in all scripts stand at one height. */
export const ROOM = {paddingTop: 8, marginTop: -8} as const;

function addRoom(style: StyleProp<TextStyle>) {
  const own = StyleSheet.flatten(style) ?? {};
  const {padding = 0, paddingVertical = padding, paddingTop = paddingVertical} = own;
  const {margin = 0, marginVertical = margin, marginTop = marginVertical} = own;
  return {
    paddingTop: Number(paddingTop) + ROOM.paddingTop,
    marginTop: Number(marginTop) + ROOM.marginTop,
  };
}

/** The text of the whole app: a variant gives size, line height and face. */
export function VUText({
  variant,
  color,
  style,
  isPaddingTop = true,
  children,
  ...rest
}: VUTextProps) {
  const theme = useTheme();
  const {fontFamily, fontWeight, ...sizes} = getVariantStyle(theme.typography, variant);
  const face = resolveFontFamily(theme, fontFamily, fontWeight ?? '400') as TextStyle;
  // iOS clips tall letters at the line height, Android at the top of the first line.
  const isTall = isNonAscii(children);
  return (
    <Text
      {...rest}
      style={[
        face,
        sizes,
        color ? {color} : null,
        (isTall || theme.hasTallLetters) && isIOS && {lineHeight: undefined},
        style,
        isTall && !isIOS && isPaddingTop && addRoom(style),
      ]}
    >
      {children}
    </Text>
  );
}
