type AbsentText = null | undefined;
/** An absent text stays absent. */
type TextChange = {(text: string): string; (text: string | AbsentText): string | undefined};

const change = (rule: (text: string) => string) =>
  ((text: string | AbsentText) => (text == null ? undefined : rule(text))) as TextChange;

/** What answers are stripped of before they are compared; not global, so that `test` can be used. */
export const specialCharactersRegex = /[-()。,，?.!！？។¡¿]/;
const PUNCTUATION = /[-()。,，?.!！？។¡¿]/g;
const PUNCTUATION_AND_SLASH = /[-()。,，?.!！？។¡¿/]/g;
/** Hyphens join the syllables of a transcript, so they stay. */
const PUNCTUATION_EXCEPT_DASH = /[()。,，?.!！？។¡¿/।॥۔։።။]/g;
const COMBINING_MARKS = /[\u0300-\u036f]/g;

/** Accented letters lose their accents, too. */
export const removeSpecialCharacters = (text: string | AbsentText): string =>
  (text ?? '').replace(PUNCTUATION, '').toLowerCase().normalize('NFD').replace(COMBINING_MARKS, '');

export const removeOnlySpecialCharacters = (text: string | AbsentText): string =>
  (text ?? '').replace(PUNCTUATION_AND_SLASH, '').toLowerCase();

export const replaceSpecialCharactersWithSpace = (text: string | AbsentText): string =>
  (text ?? '').replace(PUNCTUATION_AND_SLASH, ' ').toLowerCase();

export const removeSpecialCharExceptDash = (text: string | AbsentText): string =>
  (text ?? '').replace(PUNCTUATION_EXCEPT_DASH, '').toLowerCase();

export const removeSpaces = (text: string | AbsentText): string => (text ?? '').replaceAll(' ', '');

export const replaceDashWithSpace = (text: string | AbsentText): string =>
  (text ?? '').replaceAll('-', ' ');

export const replaceDotWithSpace = change(text => text.replaceAll('.', ' '));

/** Content notes usage in brackets: "you (polite)". Asian texts use their own, wider ones. */
export const removeWordsInBrackets = change(text =>
  text
    .replace(/ *\([^)]*\) */g, ' ')
    .replace(/( *)（[^）]*）( *)/g, (_, before, after) => (before && after ? ' ' : '')),
);

/** The interface texts write a line break as "/n". */
export const fixLabelToNextLine = change(text => text.replaceAll('/n', '\n'));

export const titleCase = change(text =>
  text
    .toLowerCase()
    .split(' ')
    .map(word => word.charAt(0).toUpperCase() + word.slice(1))
    .join(' '),
);

/** For a language's name that stands alone: many languages write it small within a sentence. */
export const capitalizeFirst = (text: string): string =>
  text.charAt(0).toLocaleUpperCase() + text.slice(1);

/** "This Month" in a sentence: "This month". */
export const capitalise = (text: string): string =>
  text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();

/** "pt-BR" gives "pt". */
export const verifyLocaleString = change(locale => locale.replace(/-.*$/s, ''));

export const formatFileURI = (path: string): string => `file://${path}`;

/** Without the dot; a name that has none comes whole. */
export const getFileExtension = change(name => name.slice(name.lastIndexOf('.') + 1));

/** The key and value of a link's only parameter. */
export const splitLink = (link: string | AbsentText): string[] | undefined =>
  link?.split('?')[1]?.split('=');

export const separateStringIntoWords = (text: string | AbsentText): string[] | undefined =>
  text?.split(' ').filter(Boolean);

export const splitByDashOrSpace = (text: string | AbsentText): string[] | undefined =>
  text?.split(/[- ]/);

export const compareMatchedWords = (
  words: readonly string[],
  others: readonly string[],
): string[] => words.filter(word => others.includes(word));

/** Overwrites as many characters as the replacement has. */
export const replaceCharAt = (text: string, index: number, replacement: string): string =>
  text.slice(0, index) + replacement + text.slice(index + replacement.length);

export const isString = (value: unknown): value is string => typeof value === 'string';

/** For values from outside: anything but a text counts as an empty one. */
export const asText = (value: unknown): string => (isString(value) ? value : '');

export const isNumericString = (value: unknown): value is string =>
  isString(value) && !Number.isNaN(Number(value)) && !Number.isNaN(Number.parseFloat(value));

export const containsOnlyAlphabets = (text: string): boolean => /^[A-Za-z]+$/.test(text);

export function isJSONString(text: string | AbsentText): boolean {
  try {
    JSON.parse(text ?? '');
    return true;
  } catch {
    return false;
  }
}

const LOCAL_PART = /^(?:[^<>()[\]\\.,;:\s@"]+(?:\.[^<>()[\]\\.,;:\s@"]+)*|".+")$/;
const DOMAIN = /^(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})$/;

export function isEmailValid(value: unknown): boolean {
  if (!isString(value)) return false;
  const address = value.toLowerCase();
  const at = address.lastIndexOf('@');
  return at > 0 && LOCAL_PART.test(address.slice(0, at)) && DOMAIN.test(address.slice(at + 1));
}

/** The value when it is a text, list or map that holds something. */
export function getDefaultStringIfNotExisting<Value, Fallback>(
  value: Value,
  fallback: Fallback,
): NonNullable<Value> | Fallback {
  const isFilled =
    isString(value) || (typeof value === 'object' && value !== null)
      ? Object.keys(value).length > 0
      : false;
  return isFilled ? (value as NonNullable<Value>) : fallback;
}
