import type {ListedContentItem} from '@/content/game-content/lessonItems';
import {resolveSlotIndex} from '@/content/game-content/quizSlots';
import {getDistinctItems, MOST_OPTIONS} from '../written-options/distinctItems';

/**
 * The options, and which of them is heard. An exam asks for a certain item, which is joined by those
 * after it; a lesson offers its first items, and chance decides. Without an answer there is nothing to ask.
 */
export function getListeningQuestion(
  items: readonly ListedContentItem[],
  {
    isExam,
    askedId,
    fallback,
    chance = 0,
  }: {isExam: boolean; askedId?: string; fallback: number; chance?: number},
): {options: ListedContentItem[]; correctIndex: number} {
  const distinct = getDistinctItems(items, askedId);
  const count = Math.min(distinct.length, MOST_OPTIONS);
  if (!isExam) {
    return {options: distinct.slice(0, count), correctIndex: Math.floor(chance * count)};
  }
  const start = resolveSlotIndex(distinct, askedId, fallback);
  if (!distinct[start]) return {options: [], correctIndex: 0};
  const fromAsked = [...distinct.slice(start), ...distinct.slice(0, start)];
  return {options: fromAsked.slice(0, count), correctIndex: 0};
}
