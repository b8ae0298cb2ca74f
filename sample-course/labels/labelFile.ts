import {existsSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {DEFAULT_LABELS, SINGULAR_LABELS} from '../../src/store/defaults/defaultLabels';
import type {LabelFile} from '../../src/store/defaults/shapeLabels';

// Phones know these loanwords only as several shorter words ("สตรี" is a woman), and would break a
// line in their middle.
const LOANWORDS = [
  ['สตรี', 'ค'],
  ['ชา', 'เลน', 'จ์'],
  ['ดิ', 'วา', 'ลี'],
];
const WORD_JOINER = '\u2060';

/**
 * The interface texts of a language in the form that the app downloads, or nothing when there are none.
 *
 * Each language has a file beside this one, key to text. The English one holds only the few texts that the app does
 * not bring along, and the titles of units that teach something else than the app's own titles say.
 */
export function readLabelFile(locale: string): LabelFile | undefined {
  const texts = readTexts(locale);
  return (
    texts &&
    toLabelFile(locale === 'en' ? {...DEFAULT_LABELS, ...SINGULAR_LABELS, ...texts} : texts)
  );
}

function readTexts(locale: string): Record<string, string> | undefined {
  const file = join(__dirname, `${locale}.json`);
  const isLocale = /^[a-z]{2,3}(-[A-Z]{2})?$/.test(locale);
  return isLocale && existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined;
}

const holdTogether = (text: string) =>
  LOANWORDS.reduce((text, parts) => text.replaceAll(parts.join(''), parts.join(WORD_JOINER)), text);

function toLabelFile(texts: Readonly<Record<string, string>>): LabelFile {
  const entries = Object.entries(texts);
  return {
    allIds: entries.map(([key]) => key),
    byId: Object.fromEntries(
      entries.map(([key, text]) => [key, {content: holdTogether(text).replaceAll('\n', '/n')}]),
    ),
  };
}
