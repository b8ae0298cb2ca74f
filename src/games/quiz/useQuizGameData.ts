import {useState} from 'react';
import {useUnitPhrases} from '@/content/game-content/useUnitPhrases';
import {getAllUnitContent} from '@/content/selectors/contentItems';
import type {CurrentGameData} from '@/exercise/contract';
import {shuffleArray} from '@/lib/lists';
import {useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {getDistinctLessonWords, getQuizPositions, pickWords} from './quizRules';

const SLOTS = ['assetOneOriginal', 'assetTwoOriginal', 'assetThreeOriginal', 'assetFourOriginal'];

export type QuizCard = {
  id: string;
  image?: string | number;
  name: string;
  /** The word's id, which names its recording. */
  sound: string;
  transcript: string;
};

/** The asked word and the cards, which keep their order while the step is shown. */
export function useQuizGameData({
  gameIndex,
  currentGameData: {unit, lesson},
}: {
  gameIndex: number;
  currentGameData: Pick<CurrentGameData, 'unit' | 'lesson'>;
}) {
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const {targetWords, nativeWords, nativeSentences, pictures} = useUnitPhrases(
    unit,
    isUniqueCourse,
  );

  const [data] = useState(() => {
    const words = getDistinctLessonWords(targetWords, lesson);
    const asked = words[gameIndex];
    const wordId = asked?.id ?? '';
    const cards = pickWords(words, getQuizPositions(gameIndex)).map(
      ({id, original = '', transcript}, slot): QuizCard => ({
        id: SLOTS[slot] ?? '',
        image: pictures[id],
        name: original,
        sound: id,
        transcript: transcript ?? '',
      }),
    );
    return {
      data: shuffleArray(cards),
      wordId,
      answer: asked?.original ?? '',
      transcript: asked?.transcript ?? '',
      prompt: getAllUnitContent(nativeWords, nativeSentences)[wordId]?.original ?? '',
    };
  });
  return {...data, isUniqueCourse};
}
