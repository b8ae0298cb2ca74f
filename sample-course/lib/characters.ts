import {join} from 'node:path';
import {SOURCES} from './folders';
import {readScript} from './script';
import type {Sounds} from './soundArchive';
import {readTable} from './table';
import {MAN} from './unit';

/** Vowel signs are written alone here, without the circle that stands for a consonant. */
function readCharacters() {
  const script = readScript();
  const readings = new Map([
    ...script.map(({character, reading}) => [character.replace('◌', ''), reading] as const),
    ...script.map(({character, reading}) => [character, reading] as const),
  ]);
  return readTable<'unit' | 'character' | 'strokes'>(join(SOURCES, 'thai-characters.tsv')).map(
    row => {
      const reading = readings.get(row.character);
      if (!reading) throw new Error(`thai-script.tsv lacks ${row.character}`);
      return {...row, reading};
    },
  );
}

/** The characters that each unit teaches to write. */
export function characterFiles(): Record<string, unknown> {
  const units: Record<string, Record<string, {transcript: string; path: string}>> = {};
  for (const {unit, character, reading, strokes} of readCharacters()) {
    // Courses begin with different units, and each teaches its first letters.
    for (const number of unit.split(' ')) {
      const file = `vantu/content/courses/th/characters/${number}.json`;
      units[file] = {...units[file], [character]: {transcript: reading, path: strokes}};
    }
  }
  return units;
}

/** Their sounds are named by the characters themselves. */
export const characterSounds = (): Record<string, Sounds> => ({
  'data/zip/sounds/th/characters.zip': Object.fromEntries(
    readCharacters().map(({character, reading}) => [
      character,
      {language: 'th', text: character, transcript: reading, speaker: MAN},
    ]),
  ),
});
