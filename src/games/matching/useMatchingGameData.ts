import {useState} from 'react';
import {useUnitPhrases} from '@/content/game-content/useUnitPhrases';
import {getAllUnitContent} from '@/content/selectors/contentItems';
import type {CurrentGameData} from '@/exercise/contract';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {getDistinctLessonWords, pickWords} from '../quiz/quizRules';
import type {MatchingCard} from './matchingRules';

/** The places in the lesson of each board's words. */
const BOARDS = [
  [0, 1, 2],
  [0, 1, 3],
] as const;
const SLOTS = ['assetOneOriginal', 'assetTwoOriginal', 'assetThreeOriginal'];

/** All texts, then all pictures. */
export function useMatchingGameData(
  board: number,
  {unit, lesson}: Pick<CurrentGameData, 'unit' | 'lesson'>,
): {data: MatchingCard[]} {
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const {targetWords, nativeWords, nativeSentences, pictures} = useUnitPhrases(
    unit,
    isUniqueCourse,
  );

  const [data] = useState((): MatchingCard[] => {
    const meanings = getAllUnitContent(nativeWords, nativeSentences);
    const words = pickWords(
      getDistinctLessonWords(targetWords, lesson),
      BOARDS[board] ?? BOARDS[0],
    ).filter(({original}) => original);
    return [
      ...words.map(({id, original = '', transcript}, slot) => ({
        id: `${SLOTS[slot]}txt`,
        type: 'label' as const,
        name: original,
        key: id,
        transcript,
        translation: meanings[id]?.original,
      })),
      ...words.map(({id, original = ''}, slot) => ({
        id: SLOTS[slot] ?? '',
        type: 'image' as const,
        name: original,
        image: pictures[id],
      })),
    ];
  });
  return {data};
}
