import {join} from 'node:path';
import {type ScriptContentFile, scriptContentPath} from '@/content/script/scriptFile';
import {SOURCES} from './folders';
import type {Sounds} from './soundArchive';
import {readTable} from './table';
import {MAN} from './unit';

export const SCRIPT_FOLDER = 'vantu/content/scripts/th/sounds';
export const SCRIPT_SOUNDS = `${SCRIPT_FOLDER}.zip`;

/** The headings in their order; those of a class of consonants tell it to the letters below them. */
const SECTIONS = [
  {name: 'title', level: 'group', description: 'txt_desc_script_th'},
  {name: 'consonants', level: 'group', description: 'txt_desc_script_th_consonants'},
  {name: 'low', level: 'sub', toneClass: 'low'},
  {name: 'mid', level: 'sub', toneClass: 'mid'},
  {name: 'high', level: 'sub', toneClass: 'high'},
  {name: 'vowels', level: 'group', description: 'txt_desc_script_th_vowels'},
  {name: 'simple_vowels', level: 'sub', description: 'txt_desc_script_th_simple_vowels'},
  {name: 'compound_vowels', level: 'sub', description: 'txt_desc_script_th_compound_vowels'},
  {name: 'special_vowels', level: 'sub', description: 'txt_desc_script_th_special_vowels'},
  {name: 'tones', level: 'group', description: 'txt_desc_script_th_tones'},
] as const;

export const readScript = () =>
  readTable<'section' | 'id' | 'character' | 'reading' | 'sound'>(join(SOURCES, 'thai-script.tsv'));

export function scriptFile(): Record<string, ScriptContentFile> {
  const letters = readScript();
  const sections = SECTIONS.map(section => ({
    titleKey: `txt_script_th_${section.name}`,
    descriptionKey: 'description' in section ? section.description : '',
    level: section.level,
    separated: false,
    cells: letters
      .filter(letter => letter.section === section.name)
      .map(({id, character, reading, sound}) => ({
        id,
        glyph: character,
        romanization: reading,
        soundInScript: sound,
        audio: `${SCRIPT_FOLDER}/${id}.mp3`,
        ...('toneClass' in section && {toneClass: section.toneClass}),
      })),
  }));
  return {[scriptContentPath('th')]: {schemaVersion: 1, audioBundle: SCRIPT_SOUNDS, sections}};
}

export const scriptSounds = (): Record<string, Sounds> => ({
  [SCRIPT_SOUNDS]: Object.fromEntries(
    readScript().map(({id, character, reading}) => [
      id,
      {language: 'th', text: character, transcript: reading, speaker: MAN},
    ]),
  ),
});
