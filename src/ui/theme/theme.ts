import {createSelector} from '@reduxjs/toolkit';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageCode} from '@/store/slices/auth';
import {type ButtonTokens, buttonTokens} from './buttonTokens';
import {colorTokens} from './colors';
import {createFontsTheme, type FontsTheme} from './fonts';
import {type Typography, typographyTokens} from './typography';

export type Theme = FontsTheme & {
  button: ButtonTokens;
  colors: typeof colorTokens;
  typography: Typography;
  /** Of the learner's own language, as an iPhone would cut them off. */
  hasTallLetters: boolean;
};

/** The record stays the same until the learner's own language changes. */
export const selectTheme = createSelector(
  [selectNativeLanguageCode],
  (nativeLanguage): Theme => ({
    button: buttonTokens,
    colors: colorTokens,
    typography: typographyTokens,
    hasTallLetters: nativeLanguage === 'my',
    ...createFontsTheme(nativeLanguage),
  }),
);

export function useTheme(): Theme {
  return useAppSelector(selectTheme);
}
