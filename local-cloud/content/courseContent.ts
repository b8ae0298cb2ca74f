import {existsSync, readdirSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {unzipSync} from 'fflate';
import {padToTwoDigits} from '@/lib/unitIds';
import type {RecordedLine} from '../speech/ears/ears';

interface Phrase {
  original: string;
  transcript?: string;
}

/** A unit's words, sentences or dialogues: one map by content id for each lesson. */
type UnitContentFile = {[contentId: string]: Phrase}[];

interface CoursePair {
  target: string;
  native: string;
}

/** Where the texts of a course lie, and its sounds. */
interface CourseFolders {
  texts: string;
  sounds: string;
}

const UNITS = Array.from({length: 99}, (_, index) => index + 1);

/** Answers questions about the course by looking into the files that the app downloads, too. */
export class CourseContent {
  private readonly lines = new Map<string, RecordedLine[]>();

  constructor(private readonly folder: string) {}

  /** The units that can be downloaded whole, in order. */
  unitsOf({target, native}: CoursePair): number[] {
    const [{texts, sounds}, translations] = [this.pathCourse(target), this.pathCourse(native)];
    return UNITS.filter(unit =>
      [
        partFile(texts, 'words', unit),
        partFile(translations.texts, 'words', unit),
        soundFile(sounds, unit),
      ].every(file => existsSync(file)),
    );
  }

  describeWord(wordId: string, {target, native}: CoursePair) {
    const unit = Number(/^[a-z-]+(\d+)\d{5}$/i.exec(wordId)?.[1]);
    const word = readPhrases(this.pathCourse(target), 'words', unit).get(wordId);
    const gloss = readPhrases(this.pathCourse(native), 'words', unit).get(wordId)?.original;
    return {word: word?.original, transcript: word?.transcript, gloss};
  }

  /** The words of a text, which stand between "|", each with its meaning and its sound. */
  translateWords(text: string, {target, native}: CoursePair) {
    const file = join(this.folder, `dictionaries/${target}-${native}.json`);
    if (!existsSync(file)) return [];
    const meanings: Record<string, string> = JSON.parse(readFileSync(file, 'utf8'));
    const words = new Set(text.toLowerCase().split('|'));
    const known = [...words].filter(word => Object.hasOwn(meanings, word));
    const archive = readFileSync(join(this.folder, `dictionaries/${target}.zip`));
    const sounds = unzipSync(archive, {filter: ({name}) => known.includes(name.slice(0, -4))});
    return known.map(word => ({
      text: word,
      translateText: meanings[word] ?? '',
      synthesized: Buffer.from(sounds[`${word}.mp3`] ?? []).toString('base64'),
    }));
  }

  /** The grammar workouts of a language, each with the id of its unit. */
  grammarGym(language: string): {gyms: {unit: number}[]} | null {
    const file = join(this.folder, `grammar-gym/${language}.json`);
    return existsSync(file) ? JSON.parse(readFileSync(file, 'utf8')) : null;
  }

  /** All words and sentences with their recordings; the same list at every call. */
  recordedLines(language: string): RecordedLine[] {
    const known = this.lines.get(language);
    if (known) return known;
    const courses = [this.pathCourse(language), ...this.uniqueCourses(language)];
    const lines = courses.flatMap(course => UNITS.flatMap(unit => readLines(course, unit)));
    this.lines.set(language, lines);
    return lines;
  }

  /** The course that everybody takes who learns the language. */
  private pathCourse(language: string): CourseFolders {
    return {
      texts: join(this.folder, 'vantu/content/courses', language),
      sounds: join(this.folder, 'data/zip/sounds', language),
    };
  }

  /** Each of the others is for speakers of one language. */
  private uniqueCourses(language: string): CourseFolders[] {
    const folder = join(this.folder, 'vantu/content/uniqueCourses');
    const natives = existsSync(folder) ? readdirSync(folder) : [];
    return natives.map(native => {
      const texts = join(folder, native, language, 'targetLanguage');
      return {texts, sounds: join(texts, 'sounds/units')};
    });
  }
}

const partFile = (texts: string, part: string, unit: number) => join(texts, part, `${unit}.json`);
const soundFile = (sounds: string, unit: number) => join(sounds, `unit${padToTwoDigits(unit)}.zip`);

function readLines(course: CourseFolders, unit: number): RecordedLine[] {
  const archive = soundFile(course.sounds, unit);
  if (!existsSync(archive)) return [];
  const sounds = unzipSync(readFileSync(archive));
  return (['words', 'sentences'] as const).flatMap(part =>
    [...readPhrases(course, part, unit)].flatMap(([id, {original}]) => {
      const mp3 = sounds[`${id}.mp3`];
      return mp3 ? {text: original, mp3} : [];
    }),
  );
}

function readPhrases(
  {texts}: CourseFolders,
  part: 'words' | 'sentences',
  unit: number,
): Map<string, Phrase> {
  const file = partFile(texts, part, unit);
  if (!existsSync(file)) return new Map();
  const lessons: UnitContentFile = JSON.parse(readFileSync(file, 'utf8'));
  return new Map(lessons.flatMap(lesson => Object.entries(lesson)));
}
