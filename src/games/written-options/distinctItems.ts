import type {ListedContentItem} from '@/content/game-content/lessonItems';
import {removeDuplicateObjectsInArray} from '@/lib/lists';

/** As many fit on a small phone. */
export const MOST_OPTIONS = 4;

/**
 * What a learner can choose from: no text comes twice, and none is empty. Of equal texts the last
 * stays, but the asked item always does.
 */
export function getDistinctItems(
  items: readonly ListedContentItem[],
  askedId?: string,
): ListedContentItem[] {
  const asked = items.find(({id}) => id === askedId);
  const others = items.filter(item => item === asked || item.original !== asked?.original);
  return removeDuplicateObjectsInArray(others).filter(({original}) => original);
}
