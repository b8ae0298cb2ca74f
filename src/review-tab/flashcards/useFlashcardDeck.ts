import {useState} from 'react';
import {shuffle} from '@/lib/lists';
import {parseUnitContent} from '@/review/quiz-sessions/quizPools';
import {useAppSelector} from '@/store/hooks';
import {buildFlashcardDeck, type FlashcardCard, type FlashcardUnitEntry} from './flashcardDeck';

/** The words of the units in both languages, by unit and lesson. */
export function useFlashcardUnitContent(unitIds: readonly string[], isUniqueCourse = false) {
  const targetWords = useAppSelector(({contentData, course}) =>
    isUniqueCourse ? course.targetWords : contentData.targetWords,
  );
  const nativeWords = useAppSelector(({contentData, course}) =>
    isUniqueCourse ? course.nativeWords : contentData.localeWords,
  );
  return {
    targetWordsByUnit: parseUnitContent(targetWords, unitIds),
    nativeWordsByUnit: parseUnitContent(nativeWords, unitIds),
  };
}

/** The cards of a review. Once there are any, they stay the same until they are dealt again. */
export function useFlashcardDeck(
  entries: readonly FlashcardUnitEntry[],
  {isShuffled, isUniqueCourse}: {isShuffled: boolean; isUniqueCourse: boolean},
) {
  const unitIds = entries.map(({unit}) => unit);
  const {targetWordsByUnit, nativeWordsByUnit} = useFlashcardUnitContent(unitIds, isUniqueCourse);
  const [deck, setDeck] = useState<FlashcardCard[]>([]);
  const deal = (cards: FlashcardCard[]) => setDeck(isShuffled ? shuffle(cards) : cards);

  if (!deck.length) {
    const cards = buildFlashcardDeck(entries, targetWordsByUnit, nativeWordsByUnit);
    if (cards.length) deal(cards);
  }
  return {deck, dealAgain: () => deal(deck)};
}
