import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {getFilteredGameContent, type ListedContentItem} from '@/content/game-content/lessonItems';
import {type QuizSlot, resolveSlotIndex} from '@/content/game-content/quizSlots';
import type {LessonContentList} from '@/content/selectors/contentItems';
import type {Reads} from '@/exercise/contract';

/** What a step reads; in both languages of the course it has the same id. */
export type SpeakingContentSelection = {form: Reads; id?: string; index: number};

type LessonContent = {words: LessonContentList; sentences: LessonContentList; lesson: string};

const reportedSentences = new Set<string>();

/** Finds the word of a slot, or its sentence. A sentence that has gone gives way to its word. */
export function selectSpeakingContent({
  slot: {unit, lesson: slotLesson, sentenceId, wordId, itemIndex},
  reads,
  ...content
}: LessonContent & {slot: QuizSlot; reads: Reads}): {
  asset?: ListedContentItem;
  selection: SpeakingContentSelection;
} {
  const find = (form: Reads, id: string) => {
    const items = listOf(content, form);
    const index = resolveSlotIndex(items, id, itemIndex);
    const asset = items[index];
    return {asset, selection: {form, id: asset?.id, index}};
  };
  if (reads === 'sentence' && sentenceId) {
    const sentence = find('sentence', sentenceId);
    if (sentence.asset) return sentence;
    if (!reportedSentences.has(sentenceId)) {
      reportedSentences.add(sentenceId);
      const place = {lesson: slotLesson, sentenceId, unit};
      leaveBreadcrumb('speaking-sentence-fallback-to-word', place, 'state');
    }
  }
  return find('word', wordId);
}

/** The same item in the other language. */
export function readSpeakingContent({
  selection: {form, id, index},
  ...content
}: LessonContent & {selection: SpeakingContentSelection}): ListedContentItem | undefined {
  const items = listOf(content, form);
  return items[resolveSlotIndex(items, id, index)];
}

const listOf = ({words, sentences, lesson}: LessonContent, form: Reads) =>
  getFilteredGameContent(words, sentences, lesson, 0, undefined, form);
