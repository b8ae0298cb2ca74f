import {existsSync, readFileSync} from 'node:fs';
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

const LARGEST_UNIT = 99;

/** Answers questions about the course by looking into the files that the app downloads, too. */
export class CourseContent {
  private readonly lines = new Map<string, RecordedLine[]>();

  constructor(private readonly folder: string) {}

  /** The units that can be downloaded whole, in order. */
  unitsOf({target, native}: CoursePair): number[] {
    const units = Array.from({length: LARGEST_UNIT}, (_, index) => index + 1);
    return units.filter(
      unit =>
        existsSync(this.partFile(target, 'words', unit)) &&
        existsSync(this.partFile(native, 'words', unit)) &&
        existsSync(this.soundFile(target, unit)),
    );
  }

  describeWord(wordId: string, {target, native}: CoursePair) {
    const unit = Number(/^[a-z-]+(\d+)\d{5}$/i.exec(wordId)?.[1]);
    const word = this.phrases(target, 'words', unit).get(wordId);
    const gloss = this.phrases(native, 'words', unit).get(wordId)?.original;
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
    const lines = this.unitsOf({target: language, native: language}).flatMap(unit => {
      const sounds = unzipSync(readFileSync(this.soundFile(language, unit)));
      const phrases = (['words', 'sentences'] as const).flatMap(part => [
        ...this.phrases(language, part, unit),
      ]);
      return phrases.flatMap(([id, {original}]) => {
        const mp3 = sounds[`${id}.mp3`];
        return mp3 ? {text: original, mp3} : [];
      });
    });
    this.lines.set(language, lines);
    return lines;
  }

  private phrases(
    language: string,
    part: 'words' | 'sentences',
    unit: number,
  ): Map<string, Phrase> {
    const file = this.partFile(language, part, unit);
    if (!Number.isInteger(unit) || !existsSync(file)) return new Map();
    const lessons = JSON.parse(readFileSync(file, 'utf8')) as UnitContentFile;
    return new Map(lessons.flatMap(lesson => Object.entries(lesson)));
  }

  private partFile(language: string, part: string, unit: number): string {
    return join(this.folder, 'vantu/content/courses', language, part, `${unit}.json`);
  }

  private soundFile(language: string, unit: number): string {
    const name = `unit${padToTwoDigits(unit)}.zip`;
    return join(this.folder, 'data/zip/sounds', language, name);
  }
}
