import type {ViewStyle} from 'react-native';
import {useTheme} from '@/ui/theme/theme';
import {radius, spacing} from '@/ui/theme/tokens';
import {useViewStyles} from '@/ui/theme/viewStyles';

export type CardVariant = 'default' | 'selected' | 'success' | 'error';

type Flags = {isBottom?: boolean; isReview?: boolean; isVolumeShown?: boolean};

/** The looks of a learning card and the colours of its texts. */
export function useCardLearnStyles({isBottom, isReview, isVolumeShown}: Flags = {}) {
  const {blueDark, blueLight, common, greenDark, greenLight, neutralsLight, redDark, redLight} =
    useTheme().colors;
  const frames: Record<CardVariant, ViewStyle> = {
    default: {borderColor: neutralsLight[200], ...(isBottom && {borderTopWidth: 0})},
    selected: {
      borderColor: blueLight[700],
      borderWidth: 2,
      borderTopWidth: 2,
      backgroundColor: isVolumeShown || isReview ? common[50] : blueLight[100],
    },
    success: {borderColor: greenLight[500], backgroundColor: greenLight[100]},
    error: {borderColor: redLight[500], backgroundColor: redLight[100]},
  };
  const target: Record<CardVariant, string> = {
    default: common[700],
    selected: isVolumeShown ? blueLight[700] : blueDark[700],
    success: greenDark[700],
    error: redDark[700],
  };
  const transcript: Record<CardVariant, string> = {
    default: common[550],
    selected: blueDark[600],
    success: greenDark[600],
    error: redDark[600],
  };
  return {frames, target, transcript, highlighted: blueLight[700], secondary: common[550]};
}

/** The box of a card, by its place in a stack of boxes. */
export function useCardFrame({
  variant = 'default',
  isTop,
  isBottom,
  isSingleBox,
  isReview,
  isVolumeShown,
}: Flags & {variant?: CardVariant; isTop?: boolean; isSingleBox?: boolean}): ViewStyle[] {
  const {vocabularyBoxDefault} = useViewStyles();
  const {frames} = useCardLearnStyles({isBottom, isReview, isVolumeShown});
  const bottom = isBottom ? radius.md : 0;
  const top = isSingleBox ? radius.md : 0;
  return [
    vocabularyBoxDefault,
    {
      width: '100%',
      flexDirection: 'row',
      alignItems: 'center',
      paddingHorizontal: spacing.base,
      paddingVertical: spacing.base,
      borderTopLeftRadius: top,
      borderTopRightRadius: top,
      borderBottomLeftRadius: bottom,
      borderBottomRightRadius: bottom,
      borderTopWidth: isTop ? 2 : 0,
    },
    frames[variant],
    isSingleBox ? {borderTopWidth: 2} : {},
  ];
}
