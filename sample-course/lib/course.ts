import {readdirSync} from 'node:fs';
import {join} from 'node:path';
import {characterFiles, characterSounds} from './characters';
import {SOURCES} from './folders';
import {LANGUAGES, type Language, TARGETS} from './languages';
import type {Sounds} from './soundArchive';
import {readTable} from './table';
import {type Lesson, MAN, type Phrase, readUnit, type Speaker, WOMAN} from './unit';
import {type ContentItem, twoDigits, unitFiles} from './unitFiles';

/** What the app downloads, by storage path: texts as values, sound archives as what they say. */
export interface Course {
  texts: Record<string, unknown>;
  sounds: Record<string, Sounds>;
}

export function readCourse(): Course {
  const units = readUnits();
  const course: Course = {texts: {}, sounds: {}};
  for (const language of Object.keys(LANGUAGES) as Language[]) {
    const folder = `vantu/content/courses/${language}`;
    course.texts[`${folder}/writtenNumbers/writtenNumbers.json`] = writtenNumbers(language);
    for (const {number, lessons} of units.filter(unit => isTaughtIn(language, unit.lessons))) {
      const files = unitFiles(lessons, twoDigits(number), language);
      for (const [kind, file] of Object.entries(files)) {
        course.texts[`${folder}/${kind}/${number}.json`] = file;
      }
      if (isTarget(language)) {
        course.sounds[`data/zip/sounds/${language}/unit${twoDigits(number)}.zip`] = unitSounds(
          lessons,
          files,
          language,
        );
      }
    }
  }
  course.texts['data/text/labels/dialog-headers.json'] = {byId: dialogueHeaders(units)};
  Object.assign(course.texts, characterFiles());
  course.sounds['data/zip/sounds/th/characters.zip'] = characterSounds();
  return course;
}

function readUnits() {
  const numbers = readdirSync(join(SOURCES, 'units')).map(file => Number(/\d+/.exec(file)?.[0]));
  return numbers
    .toSorted((a, b) => a - b)
    .map(number => ({
      number,
      lessons: readUnit(join(SOURCES, 'units', `unit${twoDigits(number)}.tsv`)),
    }));
}

const isTarget = (language: Language) => TARGETS.some(target => target === language);
const isTaughtIn = (language: Language, [lesson]: Lesson[]) =>
  Boolean(lesson?.words[0]?.[language]);

export function unitSounds(
  lessons: Lesson[],
  files: ReturnType<typeof unitFiles>,
  language: Language,
): Sounds {
  const sounds: Sounds = {};
  const add = (items: Record<string, ContentItem> = {}, speakers: Speaker[]) => {
    for (const [index, [id, {original, transcript}]] of Object.entries(items).entries()) {
      sounds[id] = {language, text: original, transcript, speaker: speakers[index] ?? MAN};
    }
  };
  for (const [index, lesson] of lessons.entries()) {
    add(files.words[index], []);
    add(files.sentences[index], lesson.sentences.map(speakerOf));
    add(
      files.dialogues[index],
      lesson.dialogue.map(line => line.speaker),
    );
  }
  return sounds;
}

/** Thai tells by the polite words and by "I" whether a woman speaks. */
const speakerOf = ({th = []}: Phrase): Speaker =>
  /(^| )(ค่ะ|คะ|ฉัน|ดิฉัน)( |$)/.test(th[0] ?? '') ? WOMAN : MAN;

function writtenNumbers(language: Language): Record<string, string> {
  const column = LANGUAGES[language];
  const rows = readTable<'digits' | typeof column>(join(SOURCES, 'numbers.tsv'));
  return Object.fromEntries(rows.map(row => [row.digits, row[column]]));
}

function dialogueHeaders(units: {number: number; lessons: Lesson[]}[]) {
  return Object.fromEntries(
    units.flatMap(({number, lessons}) =>
      lessons.map(({place, isFormal}, index) => [
        `h${twoDigits(number)}${twoDigits(index + 1)}`,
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
