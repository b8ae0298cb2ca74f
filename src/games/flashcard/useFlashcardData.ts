import {
  getAssetTwoDataForFlashCard,
  getFilteredUnitSentences,
  getWordByWord,
} from '@/content/game-content/lessonItems';
import {useUnitPhrases} from '@/content/game-content/useUnitPhrases';
import type {CurrentGameData} from '@/exercise/contract';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguage, selectTargetLanguage} from '@/store/slices/auth';

/** A word or a sentence, with what stands around it. `id` also names its recording. */
export type FlashcardText = {
  id: string;
  text: string;
  transcript: string;
  translation: string;
};

export type FlashcardData = {
  word: FlashcardText;
  sentence: FlashcardText;
  sentenceDisplay: ReturnType<typeof useWordByword>;
  picture: string | number | undefined;
  /** False when the lesson lacks its words or sentences in one of the languages. */
  hasLesson: boolean;
};

/** The sentence, or its words where each can be tapped for its meaning. */
export function useWordByword(sentence: string): string | string[] {
  const native = useAppSelector(selectNativeLanguage);
  const target = useAppSelector(selectTargetLanguage);
  return getWordByWord(target, native, sentence);
}

/** The lesson's word at the position, with the sentence that shows it in use. */
export function useFlashcardData({
  currentGameData: {unit, lesson},
  gameIndex,
  isUniqueCourse,
}: {
  currentGameData: Pick<CurrentGameData, 'unit' | 'lesson'>;
  gameIndex: number;
  isUniqueCourse: boolean;
}): FlashcardData {
  const {targetWords, targetSentences, nativeWords, nativeSentences, pictures} = useUnitPhrases(
    unit,
    isUniqueCourse,
  );
  const itemsOf = (lessons: typeof targetWords) => getFilteredUnitSentences(lessons, lesson);
  const word = itemsOf(targetWords)[gameIndex];
  const wordMeaning = itemsOf(nativeWords)[gameIndex];
  const id = word?.id ?? '';
  const [sentence] = getAssetTwoDataForFlashCard(itemsOf(targetSentences), id);
  const [sentenceMeaning] = getAssetTwoDataForFlashCard(itemsOf(nativeSentences), id);
  const sentenceText = sentence?.original ?? '';
  const sentenceDisplay = useWordByword(sentenceText);

  return {
    word: {
      id,
      text: word?.original ?? '',
      transcript: word?.transcript ?? '',
      translation: wordMeaning?.original ?? '',
    },
    sentence: {
      id: sentence?.id ?? '',
      text: sentenceText,
      transcript: sentence?.transcript ?? '',
      translation: sentenceMeaning?.original ?? '',
    },
    sentenceDisplay,
    picture: pictures[id],
    hasLesson: [targetWords, targetSentences, nativeWords, nativeSentences].every(
      lessons => lessons[Number(lesson) - 1],
    ),
  };
}
