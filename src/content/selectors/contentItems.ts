import {weakMapMemoize} from '@reduxjs/toolkit';
import {isPlainRecord} from '@/lib/isPlainRecord';

/** A word, sentence or dialogue line, or a character of the writing game. */
export type ContentItem = {
  original?: string;
  /** How a text in another script sounds; languages without transcripts have none. */
  transcript?: string | null;
  /** On a sentence: the id of the word that it shows in use. */
  word?: string;
  /** On a dialogue line. */
  speaker?: number;
  /** Other accepted answers: a list, or the JSON text of one. */
  alternatives?: string[] | string;
  transcriptionAlternatives?: string[] | string;
  path?: string;
  id?: string;
};
type LessonContent = Record<string, ContentItem>;
/** The items of a unit by content id, one map for each lesson; lesson 1 comes first. */
export type LessonContentList = LessonContent[];
export type CharacterRecord = {transcript?: string; path?: string; guide?: string};

export const defaultEmptyContent = {
  alternatives: [] as string[],
  id: '',
  original: '',
  path: '',
  transcript: '',
  transcriptionAlternatives: [] as string[],
  word: '',
};

/** Records from old versions of the app hold text; the content of newer ones is parsed already. */
export function parsed(content: unknown): unknown {
  if (typeof content !== 'string') return content;
  try {
    return JSON.parse(content);
  } catch {
    return undefined;
  }
}

const NO_LESSONS: LessonContentList = [];
const NO_ENTRIES: Record<string, never> = {};

/** Gives the same list for the same content, so that screens draw again only for new content. */
export const readLessons = weakMapMemoize((content: unknown): LessonContentList => {
  const lessons = parsed(content);
  if (Array.isArray(lessons)) return lessons;
  return isPlainRecord(lessons) ? (Object.values(lessons) as LessonContentList) : NO_LESSONS;
});

export const readTable = weakMapMemoize((content: unknown): Record<string, unknown> => {
  const table = parsed(content);
  return isPlainRecord(table) ? table : NO_ENTRIES;
});

type ContentText = {original: string; transcript: string | null};

/** The texts of all words and sentences of a unit by content id. */
export function getAllUnitContent(
  words: LessonContentList | null | undefined,
  sentences: LessonContentList | null | undefined,
): Record<string, ContentText> {
  const texts: Record<string, ContentText> = {};
  for (const [id, word] of entriesOf(words)) {
    texts[id] = {original: word?.original ?? '', transcript: word?.transcript || null};
  }
  for (const [id, entry] of entriesOf(sentences)) {
    // Some older files nest the sentences of a word one level deeper.
    const nested: unknown[] = isPlainRecord(entry) ? Object.values(entry) : [];
    const sentence = hasOriginal(entry) ? entry : nested.filter(hasOriginal).at(-1);
    if (!sentence) continue;
    const {original, transcript} = sentence;
    texts[id] = {original, transcript: typeof transcript === 'string' ? transcript : null};
  }
  return texts;
}

const entriesOf = (lessons: LessonContentList | null | undefined) =>
  (lessons ?? []).flatMap(lesson => Object.entries(lesson ?? {}));

const hasOriginal = (value: unknown): value is ContentItem & {original: string} =>
  isPlainRecord(value) && typeof value.original === 'string';
