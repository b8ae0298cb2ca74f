import {useState} from 'react';
import {
  type AnswerSlot,
  constructTranslatedAssetTranscript,
} from '@/content/game-content/sortingTiles';
import {useWordsAsString} from '@/content/game-content/useWordsAsString';
import {
  selectSpecificNativeWords,
  selectSpecificTargetWords,
} from '@/content/selectors/unitContent';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageData} from '@/store/selectors/languages';
import {uiSelectors} from '@/store/slices/ui';
import type {SortingQuestion} from './useSortingGameData';

/** The tiles on offer and those in the answer. Another text gives other tiles and an empty answer. */
export function useSortingTiles(
  {answer, numbers, isTranscriptMode, position}: SortingQuestion,
  unit: string,
  isUsingNative: boolean,
) {
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const nativeWords = useAppSelector(state =>
    selectSpecificNativeWords(state, unit, isUniqueCourse),
  );
  const targetWords = useAppSelector(state =>
    selectSpecificTargetWords(state, unit, isUniqueCourse),
  );
  const stopWords = useAppSelector(selectNativeLanguageData)?.stopWords;
  const otherWords = useWordsAsString(nativeWords, 'original', position);
  const otherTranscripts = useWordsAsString(targetWords, 'transcript', position);

  const source = [answer.original, answer.transcript, numbers, isTranscriptMode] as const;
  const build = () => ({
    source,
    placed: [] as AnswerSlot[],
    bank: constructTranslatedAssetTranscript(
      answer.original,
      answer.transcript,
      isUsingNative ? otherWords : null,
      otherTranscripts,
      stopWords,
      numbers,
      isTranscriptMode,
    ).filter(({translation}) => translation),
  });
  const [stored, setTiles] = useState(build);
  let tiles = stored;
  if (source.some((part, index) => part !== stored.source[index])) {
    tiles = build();
    setTiles(tiles);
  }
  return {
    bank: tiles.bank,
    placed: tiles.placed,
    setPlaced: (placed: AnswerSlot[]) => setTiles(latest => ({...latest, placed})),
  };
}
