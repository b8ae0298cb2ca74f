import {LESSON_CODE_BY_GAME_TYPE} from '@/lib/gameTypes';
import {removeWordsInBrackets} from '@/lib/text';
import type {LanguageCourse} from '@/store/slices/global';
import {
  type ContentItem,
  defaultEmptyContent,
  type LessonContentList,
} from '../selectors/contentItems';
import {removeDotAndSplitSentence} from './sortingTiles';

/** An item that carries the content id under which its lesson holds it. */
export type ListedContentItem = ContentItem & {id: string};
type Lessons = LessonContentList | null | undefined;

/** A lesson is its number, as the routes ("01") or the crowns ("1") write it. */
function itemsOf(lessons: Lessons, lesson: string | number): ListedContentItem[] | undefined {
  const items = lessons?.[Number(lesson) - 1];
  return items && Object.entries(items).map(([id, item]) => ({id, ...item}));
}

export const getFilteredUnitWords = (words: Lessons, lesson: string | number) =>
  itemsOf(words, lesson) ?? [];

/** `onEmpty` lets a game go on that has nothing to show. */
export function getFilteredUnitSentences(
  sentences: Lessons,
  lesson: string | number,
  onEmpty?: () => void,
): ListedContentItem[] {
  const items = itemsOf(sentences, lesson);
  if (!items) onEmpty?.();
  return items ?? [];
}

/** `reads` decides between words and sentences; without it the selector does, 0 for words. */
export const getFilteredGameContent = (
  words: Lessons,
  sentences: Lessons,
  lesson: string | number,
  phraseSelector: number,
  onEmpty?: () => void,
  reads?: string,
): ListedContentItem[] => {
  const readsWords = reads ? reads === 'word' : phraseSelector === 0;
  return getFilteredUnitSentences(readsWords ? words : sentences, lesson, onEmpty);
};

/** The sentences that show the word in use. */
export const getAssetTwoDataForFlashCard = <Item extends ContentItem>(
  sentences: readonly Item[],
  wordId: string,
): Item[] => sentences.filter(({word}) => word === wordId);

type PlainContentItem = {
  id: string;
  original: string;
  transcript: string;
  alternatives: string[];
  transcriptionAlternatives: string[];
};

export function getSpecificFilteredUnitSentences(
  items: readonly ContentItem[],
  index: number,
): PlainContentItem {
  const item: ContentItem = items[index] ?? defaultEmptyContent;
  return {
    id: item.id ?? '',
    original: removeWordsInBrackets(item.original ?? ''),
    transcript: removeWordsInBrackets(item.transcript ?? ''),
    alternatives: readAlternatives(item.alternatives),
    transcriptionAlternatives: readAlternatives(item.transcriptionAlternatives),
  };
}

function readAlternatives(alternatives: unknown): string[] {
  if (Array.isArray(alternatives)) return alternatives;
  if (typeof alternatives !== 'string') return [];
  try {
    const list = JSON.parse(alternatives);
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

/** The key under which crowns are kept; a vocabulary lesson's is the lesson as given. */
export const getLessonNumberCode = <Lesson extends string | number>(
  gameType: string | undefined,
  lesson: Lesson,
): Lesson | string => LESSON_CODE_BY_GAME_TYPE[gameType ?? '']?.toString() ?? lesson;

type ColorVariant = 'success' | 'error' | 'selected' | 'default';

export function getColorVariant(
  isChecked: boolean,
  isCorrect: boolean,
  selected: unknown,
  option: unknown,
): ColorVariant {
  if (selected !== option) return 'default';
  if (!isChecked) return 'selected';
  return isCorrect ? 'success' : 'error';
}

/** Only between Thai and English can a sentence be followed word by word. */
export function getWordByWord(
  targetLanguageCode: string,
  nativeLanguageCode: string,
  targetCorrectSentence: string,
): string | string[] {
  const codes = [targetLanguageCode, nativeLanguageCode];
  if (![...codes, targetCorrectSentence].every(value => typeof value === 'string')) {
    throw new Error(
      'Invalid input: targetCorrectSentence, nativeLanguageCode, targetLanguageCode must be a string.',
    );
  }
  return codes.includes('th') && codes.includes('en')
    ? removeDotAndSplitSentence(targetCorrectSentence)
    : targetCorrectSentence;
}

export const getIsLanguageRightToLeft = (
  languages: {nativeLanguageData?: LanguageCourse; targetLanguageData?: LanguageCourse},
  isNative: boolean,
): boolean | undefined =>
  (isNative ? languages.nativeLanguageData : languages.targetLanguageData)?.rtlLanguage;
