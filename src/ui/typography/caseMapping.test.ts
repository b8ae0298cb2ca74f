/*
 * Checks how language tags are tidied into locales, and that changing case follows them.
 */
import {
  caseFoldingLocaleFromLanguageTag,
  lowerCaseForLanguage,
  upperCaseForLanguage,
} from './caseMapping';

// Just the language part is matched, in any case, and replaced if renamed; 'EN-us' is not, and
// keeps its letters.
test.each([
  [' iw_IL ', 'he-IL'],
  ['IN', 'id'],
  ['no-NO', 'nb-NO'],
  ['pt_BR', 'pt-BR'],
  ['EN-us', 'EN-us'],
  ['  ', undefined],
  [undefined, undefined],
])('the case rules of "%s" are those of %s', (tag, locale) => {
  expect(caseFoldingLocaleFromLanguageTag(tag)).toBe(locale);
});

test('letters follow the language, and a tag that is none does no harm', () => {
  expect(upperCaseForLanguage('istanbul', 'tr')).toBe('İSTANBUL');
  // The malformed tag makes `toLocaleUpperCase` throw, and the plain capitals step in.
  expect(upperCaseForLanguage('istanbul', 'not a language')).toBe('ISTANBUL');
  expect(lowerCaseForLanguage('IRMAK', 'tr_TR')).toBe('ırmak');
  expect(lowerCaseForLanguage('IRMAK', '')).toBe('irmak');
  expect(lowerCaseForLanguage('IRMAK', 'not a language')).toBe('irmak');
});
