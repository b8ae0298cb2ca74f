import {existsSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {DEFAULT_LABELS} from '@/ui/texts/defaultLabels';
import type {LabelFile} from '@/ui/texts/shapeLabels';

/**
 * The interface texts of a language in the form that the app downloads, or nothing when there are none.
 * The English ones are the app's own; every other language has a file of its own beside this one, key to text.
 */
export function readLabelFile(locale: string): LabelFile | undefined {
  const texts = locale === 'en' ? DEFAULT_LABELS : readTexts(locale);
  return texts && toLabelFile(texts);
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
