import type {ChatbotLine} from '@/content/dialogue-trainer/selectors';
import {removeSpaces} from '@/lib/text';

/** What the learner may say: for each of the two voices, no text twice. */
export function constructCurrentOptions(lines: readonly ChatbotLine[]): ChatbotLine[] {
  const offered = new Set<string>();
  return lines.filter(({speaker, original}) => {
    const key = `${speaker} ${removeSpaces(original)}`;
    if (!['0', '1'].includes(String(speaker)) || offered.has(key)) return false;
    offered.add(key);
    return true;
  });
}
