const RENAMED_LANGUAGES: Record<string, string> = {
  in: 'id',
  iw: 'he',
  ji: 'yi',
  jw: 'jv',
  mo: 'ro',
  no: 'nb',
};

/** The locale whose case rules apply to texts of a language, or nothing for a blank tag. */
export function caseFoldingLocaleFromLanguageTag(languageTag?: string | null): string | undefined {
  const tag = languageTag?.trim().replaceAll('_', '-');
  if (!tag) return undefined;
  const [language = '', ...rest] = tag.split('-');
  return [RENAMED_LANGUAGES[language.toLowerCase()] ?? language, ...rest].join('-');
}

/** Capitals by the language's own rules: a Turkish "i" becomes "İ". */
export function upperCaseForLanguage(text: string, languageTag?: string | null): string {
  try {
    return text.toLocaleUpperCase(caseFoldingLocaleFromLanguageTag(languageTag) ?? 'und');
  } catch {
    return text.toUpperCase();
  }
}

const OWN_SMALL_LETTERS = /^(az|lt|tr)\b/i;

/**
 * Small letters by the same rules: a Turkish "I" becomes "ı". The system hears only of the languages that
 * differ, for a phone looks through all its locales for each one that it is given.
 */
export function lowerCaseForLanguage(text: string, languageTag?: string | null): string {
  const locale = caseFoldingLocaleFromLanguageTag(languageTag) ?? '';
  const [language] = OWN_SMALL_LETTERS.exec(locale) ?? [];
  return language ? text.toLocaleLowerCase(language) : text.toLowerCase();
}
