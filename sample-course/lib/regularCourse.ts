import {readdirSync} from 'node:fs';
import {join} from 'node:path';
import {padToTwoDigits} from '@/lib/unitIds';
import type {Course} from './course';
import {SOURCES} from './folders';
import {ALL_LANGUAGES, LANGUAGES, type Language} from './languages';
import {readTable} from './table';
import {type Lesson, readUnit} from './unit';
import {unitFiles} from './unitFiles';
import {unitSounds} from './unitSounds';

export function regularCourse(): Course {
  const units = readUnits();
  const course: Course = {
    texts: {'data/text/labels/dialog-headers.json': {byId: dialogueHeaders(units)}},
    sounds: {},
  };
  for (const language of ALL_LANGUAGES) {
    const folder = `vantu/content/courses/${language}`;
    course.texts[`${folder}/writtenNumbers/writtenNumbers.json`] = writtenNumbers(language);
    for (const {number, lessons} of units.filter(unit => isTaughtIn(language, unit.lessons))) {
      const unit = padToTwoDigits(number);
      const files = unitFiles(lessons, unit, language);
      for (const [kind, file] of Object.entries(files)) {
        course.texts[`${folder}/${kind}/${number}.json`] = file;
      }
      const archive = `data/zip/sounds/${language}/unit${unit}.zip`;
      course.sounds[archive] = unitSounds(lessons, files, language);
    }
  }
  return course;
}

function readUnits() {
  const numbers = readdirSync(join(SOURCES, 'units')).map(file => Number(/\d+/.exec(file)?.[0]));
  return numbers
    .toSorted((a, b) => a - b)
    .map(number => ({
      number,
      lessons: readUnit(join(SOURCES, 'units', `unit${padToTwoDigits(number)}.tsv`)),
    }));
}

const isTaughtIn = (language: Language, [lesson]: Lesson[]) =>
  Boolean(lesson?.words[0]?.[language]);

function writtenNumbers(language: Language): Record<string, string> {
  const column = LANGUAGES[language];
  const rows = readTable<'digits' | typeof column>(join(SOURCES, 'numbers.tsv'));
  return Object.fromEntries(rows.map(row => [row.digits, row[column]]));
}

function dialogueHeaders(units: {number: number; lessons: Lesson[]}[]) {
  return Object.fromEntries(
    units.flatMap(({number, lessons}) =>
      lessons.map(({place, isFormal}, index) => [
        `h${padToTwoDigits(number)}${padToTwoDigits(index + 1)}`,
        {
          formality: isFormal,
          lesson: String(index + 1),
          place: `dialogue_title_${place}`,
          speaker0: 'dialogue_title_speaker_person_a',
          speaker1: 'dialogue_title_speaker_person_b',
          unit: String(number),
        },
      ]),
    ),
  );
}
