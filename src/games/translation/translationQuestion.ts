import type {ListedContentItem} from '@/content/game-content/lessonItems';
import {resolveSlotIndex} from '@/content/game-content/quizSlots';
import {shuffle} from '@/lib/lists';
import {getDistinctItems, MOST_OPTIONS} from '../written-options/distinctItems';

/**
 * The options in random order, and the asked one. An exam asks for a certain sentence among others
 * of the lesson; a lesson asks for one of its first four.
 */
export function getTranslationQuestion(
  sentences: readonly ListedContentItem[],
  {isExam, askedId, position}: {isExam: boolean; askedId?: string; position: number},
): {options: ListedContentItem[]; asked?: ListedContentItem} {
  const distinct = getDistinctItems(sentences, askedId);
  if (!isExam) {
    const options = distinct.slice(0, MOST_OPTIONS);
    return {options: shuffle(options), asked: options[position]};
  }
  const asked = distinct[resolveSlotIndex(distinct, askedId, position)];
  if (!asked) return {options: []};
  const others = shuffle(distinct.filter(item => item !== asked)).slice(0, MOST_OPTIONS - 1);
  return {options: shuffle([asked, ...others]), asked};
}
