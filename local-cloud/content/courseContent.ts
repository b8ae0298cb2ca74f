import {existsSync, readFileSync} from 'node:fs';
import {join} from 'node:path';
import {strFromU8, unzipSync} from 'fflate';

interface Phrase {
  original: string;
  transcript?: string;
}

/** A unit's words, sentences or dialogues: one map by content id for each lesson. */
type UnitPart = {[contentId: string]: Phrase}[];

export interface CoursePair {
  target: string;
  native: string;
}

const LARGEST_UNIT = 99;

/** Answers questions about the course by looking into the files that the app downloads, too. */
export class CourseContent {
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

  /** Those words of a text that the course teaches, each with its translation and its sound. */
  translateWords(text: string, {target, native}: CoursePair) {
    const wanted = new Set(text.toLowerCase().split(/[\s|.,!?¡¿]+/));
    const found = new Map<string, {text: string; translateText: string; synthesized: string}>();
    for (const unit of this.unitsOf({target, native})) {
      const glosses = this.phrases(native, 'words', unit);
      for (const [id, {original}] of this.phrases(target, 'words', unit)) {
        const word = original.toLowerCase();
        const gloss = glosses.get(id)?.original;
        if (!wanted.has(word) || !gloss || found.has(word)) continue;
        found.set(word, {
          text: word,
          translateText: gloss,
          synthesized: this.sound(target, unit, id),
        });
      }
    }
    return [...found.values()];
  }

  private phrases(language: string, part: 'words', unit: number): Map<string, Phrase> {
    const file = this.partFile(language, part, unit);
    if (!Number.isInteger(unit) || !existsSync(file)) return new Map();
    const lessons = JSON.parse(readFileSync(file, 'utf8')) as UnitPart;
    return new Map(lessons.flatMap(lesson => Object.entries(lesson)));
  }

  private sound(language: string, unit: number, id: string): string {
    const archive = readFileSync(this.soundFile(language, unit));
    const files = unzipSync(archive, {filter: ({name}) => name === `${id}.mp3`});
    return btoa(strFromU8(files[`${id}.mp3`] ?? new Uint8Array(), true));
  }

  private partFile(language: string, part: string, unit: number): string {
    return join(this.folder, 'vantu/content/courses', language, part, `${unit}.json`);
  }

  private soundFile(language: string, unit: number): string {
    const name = `unit${String(unit).padStart(2, '0')}.zip`;
    return join(this.folder, 'data/zip/sounds', language, name);
  }
}
