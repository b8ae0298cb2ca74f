import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {shuffle} from '@/lib/lists';
import {padToTwoDigits} from '@/lib/unitIds';
import type {LessonContentList} from '../selectors/contentItems';

/** One exercise of an exam, a speaking lesson or a practice: a word and a sentence that uses it. */
export type QuizSlot = {
  /** Two digits, like the lesson. */
  unit: string;
  lesson: string;
  wordId: string;
  sentenceId?: string;
  /** The word's place among all words of its lesson. */
  itemIndex: number;
};

type ContentByUnit = Readonly<Record<string, LessonContentList | undefined>>;
type PoolOptions = {
  /** "word" also keeps words without a sentence. */
  requires?: 'both' | 'word';
  /** Two-digit lessons; all when missing. */
  lessons?: readonly string[];
};

export function buildQuizPool(
  unitIds: readonly string[],
  wordsByUnit: ContentByUnit,
  sentencesByUnit: ContentByUnit,
  {requires = 'both', lessons}: PoolOptions = {},
): QuizSlot[] {
  const pool: QuizSlot[] = [];
  const withoutSentence: string[] = [];
  for (const unitId of unitIds) {
    const unit = padToTwoDigits(unitId);
    const words = wordsByUnit[unit] ?? wordsByUnit[unitId] ?? [];
    const sentences = sentencesByUnit[unit] ?? sentencesByUnit[unitId] ?? [];
    words.forEach((lessonWords, index) => {
      const lesson = padToTwoDigits(index + 1);
      if (lessons && !lessons.includes(lesson)) return;
      const sentenceOf = new Map<string, string>();
      for (const [id, {word}] of Object.entries(sentences[index] ?? {})) {
        if (word && !sentenceOf.has(word)) sentenceOf.set(word, id);
      }
      Object.keys(lessonWords ?? {}).forEach((wordId, itemIndex) => {
        const sentenceId = sentenceOf.get(wordId);
        if (!sentenceId) withoutSentence.push(wordId);
        if (sentenceId || requires === 'word') {
          pool.push({unit, lesson, wordId, sentenceId, itemIndex});
        }
      });
    });
  }
  if (withoutSentence.length) {
    leaveBreadcrumb(
      'quiz-pool-words-without-sentence',
      {count: withoutSentence.length, sample: withoutSentence.slice(0, 5).join(',')},
      'state',
    );
  }
  return pool;
}

/** No slot comes twice before every slot of the pool came once. */
export function drawQuizSlots(
  pool: readonly QuizSlot[] | null | undefined,
  count: number,
  random = Math.random,
): QuizSlot[] {
  if (!pool?.length || count <= 0) return [];
  if (pool.length < count) {
    leaveBreadcrumb('quiz-pool-smaller-than-draw', {count, poolSize: pool.length}, 'state');
  }
  const drawn: QuizSlot[] = [];
  while (drawn.length < count) drawn.push(...shuffle(pool, random));
  return drawn.slice(0, count);
}

const reportedIds = new Set<string>();

/** The place of the item that a slot names, else the fallback. */
export function resolveSlotIndex(
  items: readonly {id?: string}[] | null | undefined,
  id: string | null | undefined,
  fallbackIndex: number,
): number {
  if (!id) return fallbackIndex;
  const index = items?.findIndex(item => item.id === id) ?? -1;
  if (index >= 0) return index;
  if (!reportedIds.has(id)) {
    reportedIds.add(id);
    leaveBreadcrumb('quiz-slot-id-missing', {id}, 'state');
  }
  return fallbackIndex;
}
