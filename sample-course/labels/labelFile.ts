import {existsSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {DEFAULT_LABELS} from '@/ui/texts/defaultLabels';
import type {LabelFile} from '@/ui/texts/shapeLabels';

/**
 * The interface texts of a language in the form that the app downloads, or nothing when there are none.
 *
 * Each language has a file beside this one, key to text. The English one adds only the few texts that the app does not
 * bring along.
 */
export function readLabelFile(locale: string): LabelFile | undefined {
  const texts = readTexts(locale);
  return texts && toLabelFile(locale === 'en' ? {...DEFAULT_LABELS, ...texts} : texts);
}

function readTexts(locale: string): Record<string, string> | undefined {
  const file = join(__dirname, `${locale}.json`);
  const isLocale = /^[a-z]{2,3}(-[A-Z]{2})?$/.test(locale);
  return isLocale && existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : undefined;
}

function toLabelFile(texts: Readonly<Record<string, string>>): LabelFile {
  const entries = Object.entries(texts);
  return {
    allIds: entries.map(([key]) => key),
    byId: Object.fromEntries(
      entries.map(([key, text]) => [key, {content: text.replaceAll('\n', '/n')}]),
    ),
  };
}
