import {padToTwoDigits} from '@/lib/unitIds';
import type {Language} from './languages';
import {readThai} from './readings';
import type {Lesson, Phrase, Speaker} from './unit';

/** A word, sentence or line as the app reads it. */
export interface ContentItem {
  original: string;
  transcript?: string;
  alternatives: string[];
  transcriptionAlternatives?: string[];
  /** The word that a sentence shows in use. */
  word?: string;
  speaker?: Speaker;
}

/** One map for each lesson, from content id to item. */
export type ContentFile = Record<string, ContentItem>[];

const WORD = 0;
const SENTENCE = 1;
const LINE = 2;

export interface UnitFiles {
  words: ContentFile;
  sentences: ContentFile;
  dialogues: ContentFile;
}

/** @param prefix "a" in the regular course, the pair of languages in a unique one */
export function unitFiles(
  lessons: Lesson[],
  unit: string,
  language: Language,
  prefix = 'a',
): UnitFiles {
  const id = (lesson: number, kind: number, position: number) =>
    `${prefix}${unit}${padToTwoDigits(lesson + 1)}${kind}${padToTwoDigits(position)}`;
  const file = <Item extends Phrase>(
    items: (lesson: Lesson) => Item[],
    kind: number,
    more: (item: Item, wordId: string) => Partial<ContentItem> = () => ({}),
  ): ContentFile =>
    lessons.map((lesson, index) =>
      Object.fromEntries(
        items(lesson).map((item, position) => [
          id(index, kind, position),
          {...contentItem(item, language), ...more(item, id(index, WORD, position))},
        ]),
      ),
    );
  return {
    words: file(lesson => lesson.words, WORD),
    sentences: file(
      lesson => lesson.sentences,
      SENTENCE,
      (_, word) => ({word}),
    ),
    dialogues: file(
      lesson => lesson.dialogue,
      LINE,
      ({speaker}) => ({speaker}),
    ),
  };
}

export function contentItem(phrase: Phrase, language: Language): ContentItem {
  const [original, ...alternatives] = phrase[language] ?? [];
  if (!original) throw new Error(`No text in "${language}" beside ${JSON.stringify(phrase)}`);
  if (language !== 'th') return {original, alternatives};
  return {
    original,
    transcript: readThai(original),
    alternatives,
    transcriptionAlternatives: alternatives.map(readThai),
  };
}
