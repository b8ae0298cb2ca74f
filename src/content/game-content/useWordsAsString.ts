import {useState} from 'react';
import {shuffleArray} from '@/lib/lists';
import {removeWordsInBrackets} from '@/lib/text';
import type {ContentItem, LessonContentList} from '../selectors/contentItems';
import {removeSpecialCharExceptDashAndSplit} from './sortingTiles';

/** Words of the whole unit in random order; a new order comes only with a new dependency. */
export function useWordsAsString(
  lessons: LessonContentList | null | undefined,
  field: keyof ContentItem,
  dependency: unknown,
): string[] {
  const [drawn, setDrawn] = useState(() => ({dependency, words: drawWords(lessons, field)}));
  if (Object.is(drawn.dependency, dependency)) return drawn.words;
  const next = {dependency, words: drawWords(lessons, field)};
  setDrawn(next);
  return next.words;
}

function drawWords(lessons: LessonContentList | null | undefined, field: keyof ContentItem) {
  const texts = (lessons ?? [])
    .flatMap(lesson => Object.values(lesson ?? {}))
    .map(item => item?.[field])
    .filter(text => typeof text === 'string')
    .map(text => removeWordsInBrackets(text));
  return removeSpecialCharExceptDashAndSplit(shuffleArray(texts).join(' ')).filter(Boolean);
}
