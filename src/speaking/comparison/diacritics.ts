// Hebrew points and accents, the Arabic stretching sign and vowel marks: readers may leave them out.
const READING_MARKS =
  '\\u0591-\\u05bd\\u05bf\\u05c1\\u05c2\\u05c4\\u05c5\\u05c7\\u0640\\u064b-\\u065f\\u0670';
const READING_MARK = new RegExp(`[${READING_MARKS}]`, 'g');
const DIACRITIC = new RegExp(`[\\u0300-\\u036f${READING_MARKS}]`, 'g');

// The vowel "am" of Thai (ำ) and Lao (ຳ). Normalising takes it apart, and nothing puts it together.
const THAI_AM = /\u0e4d([\u0e48-\u0e4b]?)\u0e32/g;
const LAO_AM = /\u0ecd([\u0ec8-\u0ecb]?)\u0eb2/g;

const compose = (text: string): string =>
  text.normalize('NFC').replace(THAI_AM, '$1\u0e33').replace(LAO_AM, '$1\u0eb3');

/** Ligatures and wide forms become their plain letters. */
export const normalizeUnicode = (text: string): string => compose(text.normalize('NFKD'));

/** The same, and "está" becomes "esta". */
export const foldLatinDiacritics = (text: string): string =>
  compose(text.normalize('NFKD').replace(DIACRITIC, ''));

/** Latin letters keep their accents. */
export const withoutReadingMarks = (text: string): string =>
  text.normalize('NFC').replace(READING_MARK, '');
