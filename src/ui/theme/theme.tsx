import {createSelector} from '@reduxjs/toolkit';
import {createContext, type ReactNode} from 'react';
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
};

/** The record stays the same until the learner's own language changes. */
export const selectTheme = createSelector(
  [selectNativeLanguageCode],
  (nativeLanguage): Theme => ({
    button: buttonTokens,
    colors: colorTokens,
    typography: typographyTokens,
    ...createFontsTheme(nativeLanguage),
  }),
);

/** Reads the store, not the context, and so works in every component below the store's provider. */
export function useTheme(): Theme {
  return useAppSelector(selectTheme);
}

export const ThemeContext = createContext<Theme | undefined>(undefined);

export function ThemeProvider({children}: {children?: ReactNode}) {
  return <ThemeContext value={useTheme()}>{children}</ThemeContext>;
}
