import {join} from 'node:path';
import {removeOnlySpecialCharacters} from '@/lib/text';
import type {Course} from './course';
import {SOURCES} from './folders';
import {LANGUAGES, type Language} from './languages';
import {readThai} from './readings';
import {readTable} from './table';
import {MAN} from './unit';

/** The pairs between which the app tells the meaning of each word of a sentence. */
export const TRANSLATED_PAIRS: {target: Language; native: Language; table: string}[] = [
  {target: 'th', native: 'en', table: 'thai-words.tsv'},
  {target: 'en', native: 'th', table: 'english-words.tsv'},
];

export const dictionaryPath = (target: string, native: string) =>
  `dictionaries/${target}-${native}.json`;

/** What single words mean and how they sound, by the word as it can be tapped in the app. */
export function dictionaries(): Course {
  const course: Course = {texts: {}, sounds: {}};
  for (const {target, native, table} of TRANSLATED_PAIRS) {
    const rows = readTable<string>(join(SOURCES, table)).map(row => {
      const text = row[LANGUAGES[target]] ?? '';
      return {text, key: removeOnlySpecialCharacters(text), meaning: row[LANGUAGES[native]]};
    });
    course.texts[dictionaryPath(target, native)] = Object.fromEntries(
      rows.map(({key, meaning}) => [key, meaning]),
    );
    course.sounds[`dictionaries/${target}.zip`] = Object.fromEntries(
      rows.map(({key, text}) => {
        const transcript = target === 'th' ? readThai(text) : undefined;
        return [key, {language: target, text, transcript, speaker: MAN}];
      }),
    );
  }
  return course;
}
