import {getLocales} from 'expo-localization';

export interface PreferredLocale {
  /** "pt" */
  languageCode: string;
  /** "BR"; "" when the language stands alone. */
  countryCode: string;
  /** "pt-BR" */
  languageTag: string;
}

/** The languages that the device's owner prefers, best first; never empty. */
export function preferredLocales(): PreferredLocale[] {
  const locales = getLocales().map(({languageCode, regionCode, languageTag}) => ({
    languageCode: languageCode ?? 'en',
    countryCode: regionCode ?? '',
    languageTag,
  }));
  return locales.length > 0
    ? locales
    : [{languageCode: 'en', countryCode: 'US', languageTag: 'en-US'}];
}

/** The device's locale as Android writes it: "pt_BR", or "fr" without a country. */
export function localeId(): string {
  const [{languageCode, countryCode} = {languageCode: 'en', countryCode: 'US'}] =
    preferredLocales();
  return countryCode ? `${languageCode}_${countryCode}` : languageCode;
}
