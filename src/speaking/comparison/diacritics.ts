// Hebrew points and accents, the Arabic stretching sign and vowel marks: readers may leave them out.
const READING_MARKS =
  '\\u0591-\\u05bd\\u05bf\\u05c1\\u05c2\\u05c4\\u05c5\\u05c7\\u0640\\u064b-\\u065f\\u0670';
const READING_MARK = new RegExp(`[${READING_MARKS}]`, 'g');
const DIACRITIC = new RegExp(`[\\u0300-\\u036f${READING_MARKS}]`, 'g');

/** "está" and "esta" become the same, and so do ligatures and wide forms with their plain letters. */
export const foldLatinDiacritics = (text: string): string =>
  text.normalize('NFKD').replace(DIACRITIC, '').normalize('NFC');

/** Latin letters keep their accents. */
export const withoutReadingMarks = (text: string): string =>
  text.normalize('NFC').replace(READING_MARK, '');
