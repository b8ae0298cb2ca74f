import {useState} from 'react';
import {
  getFilteredUnitSentences,
  getFilteredUnitWords,
  getSpecificFilteredUnitSentences,
  getWordByWord,
} from '@/content/game-content/lessonItems';
import {resolveSlotIndex} from '@/content/game-content/quizSlots';
import {useUnitPhrases} from '@/content/game-content/useUnitPhrases';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguage, selectTargetLanguage} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';
import type {AnswerSentence, AnswerWord, CurrentGameData} from '../contract';

/**
 * What a game reports as its `GameAnswer`. Positions count the lesson's words: a lesson's sentences
 * stand in the order of the words that they are about.
 */
export function useReviewExamAnswerData({
  currentGameData: {unit, lesson},
  gameIndex,
  wordId,
}: {
  currentGameData: Pick<CurrentGameData, 'unit' | 'lesson'>;
  gameIndex: number;
  wordId?: string;
}): {correctAnswerWord: AnswerWord; correctAnswerSentence: AnswerSentence | null} {
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const {targetWords, nativeWords, targetSentences, nativeSentences} = useUnitPhrases(
    unit,
    isUniqueCourse,
  );
  const native = useAppSelector(selectNativeLanguage);
  const target = useAppSelector(selectTargetLanguage);

  // The content may change while the step is shown; its answer must not.
  const [{targetWord, nativeWord}] = useState(() => {
    const words = getFilteredUnitWords(targetWords, lesson);
    const index = resolveSlotIndex(words, wordId, gameIndex);
    return {
      targetWord: getSpecificFilteredUnitSentences(words, index),
      nativeWord: getSpecificFilteredUnitSentences(
        getFilteredUnitWords(nativeWords, lesson),
        index,
      ),
    };
  });
  const sentence = getFilteredUnitSentences(targetSentences, lesson).find(
    ({word}) => word === targetWord.id,
  );
  const meaning = getFilteredUnitSentences(nativeSentences, lesson).find(
    ({word}) => word === nativeWord.id,
  );

  return {
    correctAnswerWord: {
      name: targetWord.original,
      transcript: targetWord.transcript,
      translate: nativeWord.original,
      wordId: targetWord.id,
    },
    correctAnswerSentence:
      sentence && meaning
        ? {
            name: getWordByWord(target, native, sentence.original ?? ''),
            sentenceId: sentence.id,
            transcript: sentence.transcript ?? '',
            translate: meaning.original ?? '',
          }
        : null,
  };
}
