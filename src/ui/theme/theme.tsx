import {createContext, type ReactNode, use} from 'react';
import {type ButtonTokens, buttonTokens} from './buttonTokens';
import {colorTokens} from './colors';
import {createFontsTheme, type FontsTheme} from './fonts';
import {type Typography, typographyTokens} from './typography';

export type Theme = FontsTheme & {
  button: ButtonTokens;
  colors: typeof colorTokens;
  typography: Typography;
};

function createTheme(nativeLanguage: string): Theme {
  return {
    button: buttonTokens,
    colors: colorTokens,
    typography: typographyTokens,
    ...createFontsTheme(nativeLanguage),
  };
}

const fixed = createTheme('en'); // PENDING selectNativeLanguageCode

export const ThemeContext = createContext<Theme | undefined>(undefined);

export function ThemeProvider({children}: {children?: ReactNode}) {
  return <ThemeContext value={useTheme()}>{children}</ThemeContext>;
}

/** The current theme; its record stays the same until the learner's own language changes. */
export function useTheme(): Theme {
  return use(ThemeContext) ?? fixed;
}
