/*
 * Turns the source folder of each language pair into what its course ships: texts as JSON values,
 * sounds still to be spoken, and pictures, each keyed by its path in the content folder. Texts and
 * sounds are both built from the same unit table through the same helpers, so their content ids
 * agree. Pictures skip that table and come from the folder as they are. Nothing is written here;
 * the caller stores the results.
 */
import {readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {padToTwoDigits} from '@/lib/unitIds';
import {SOURCES} from './folders';
import type {Language} from './languages';
import type {Sounds} from './soundArchive';
import {readUnit} from './unit';
import {unitFiles} from './unitFiles';
import {unitSounds} from './unitSounds';

/** Courses made for one pair of languages. They bring their own pictures. */
const PAIRS: [native: Language, target: Language][] = [['en', 'th']];
const UNIT = 1;
/** The app asks for the archive of its screen; the pictures are sharp enough for all. */
const SCALES = ['', '@2x', '@3x'];

export function uniqueCourseTexts(): Record<string, unknown> {
  const texts: Record<string, unknown> = {};
  for (const [native, target] of PAIRS) {
    for (const [side, language] of [
      ['nativeLanguage', native],
      ['targetLanguage', target],
    ] as const) {
      const files = readFiles(native, target, language);
      for (const [kind, file] of Object.entries(files)) {
        // The unit stands here without a leading zero, as in
        // vantu/content/uniqueCourses/en/th/nativeLanguage/words/1.json, while the archives below
        // are named unit01.
        texts[`${contentFolder(native, target)}/${side}/${kind}/${UNIT}.json`] = file;
      }
    }
  }
  return texts;
}

/**
 * Only the target language is spoken.
 */
export const uniqueCourseSounds = (): Record<string, Sounds> =>
  Object.fromEntries(
    PAIRS.map(([native, target]) => [
      `${contentFolder(native, target)}/targetLanguage/sounds/units/unit${padToTwoDigits(UNIT)}.zip`,
      unitSounds(readLessons(native, target), readFiles(native, target, target), target),
    ]),
  );

/** By archive, the pictures by file name. */
export function uniqueCoursePictures(): Record<string, Record<string, Uint8Array>> {
  const archives: Record<string, Record<string, Uint8Array>> = {};
  for (const [native, target] of PAIRS) {
    const folder = join(sourceFolder(native, target), 'pictures');
    // Sorted, so that the order in the archive does not hang on how the file system lists the
    // folder.
    const names = readdirSync(folder).toSorted();
    const pictures = names.map(name => [name, new Uint8Array(readFileSync(join(folder, name)))]);
    for (const scale of SCALES) {
      const archive = `images/unitImages/unit${padToTwoDigits(UNIT)}${scale}.zip`;
      archives[`${contentFolder(native, target)}/${archive}`] = Object.fromEntries(pictures);
    }
  }
  return archives;
}

const sourceFolder = (native: Language, target: Language) =>
  join(SOURCES, 'unique-courses', `${native}-${target}`);
const contentFolder = (native: Language, target: Language) =>
  `vantu/content/uniqueCourses/${native}/${target}`;

const readLessons = (native: Language, target: Language) =>
  readUnit(join(sourceFolder(native, target), `unit${padToTwoDigits(UNIT)}.tsv`));

/**
 * The pair starts the ids, so the first word of the first lesson becomes enth0101000.
 */
const readFiles = (native: Language, target: Language, language: Language) =>
  unitFiles(readLessons(native, target), padToTwoDigits(UNIT), language, native + target);
