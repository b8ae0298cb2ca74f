import {join} from 'node:path';
import {SOURCES} from './folders';
import {readTable} from './table';

const readings = new Map(
  readTable<'thai' | 'reading'>(join(SOURCES, 'thai-words.tsv')).map(row => [
    row.thai,
    row.reading,
  ]),
);

/** Writes a Thai text in Latin letters, word by word, so that a word reads the same everywhere. */
export function readThai(text: string): string {
  const words = text.split(' ');
  const unknown = words.filter(word => !readings.has(word));
  if (unknown.length > 0) {
    throw new Error(`thai-words.tsv lacks ${unknown.join(', ')} (in "${text}")`);
  }
  return words.map(word => readings.get(word)).join(' ');
}
