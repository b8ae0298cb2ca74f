import {
  getFilteredUnitSentences,
  getIsLanguageRightToLeft,
  getSpecificFilteredUnitSentences,
} from '@/content/game-content/lessonItems';
import {resolveSlotIndex} from '@/content/game-content/quizSlots';
import {
  selectLocaleWrittenNumbers,
  selectSpecificNativeSentences,
  selectSpecificTargetSentences,
  selectWrittenNumbers,
} from '@/content/selectors/unitContent';
import type {SortingGameProps} from '@/exercise/contract';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageData, selectTargetLanguageData} from '@/store/selectors/languages';
import {uiSelectors} from '@/store/slices/ui';
import {userPreferenceSelectors} from '@/store/slices/userPreference';
import {getExpectedAnswer} from './sortingRules';

type Props = Pick<SortingGameProps, 'currentGameData' | 'gameIndex' | 'isUsingNative' | 'slot'>;

/** What is asked. It follows the settings and the content, until the answer is checked. */
export function useSortingGameData({
  currentGameData: {unit, lesson},
  gameIndex,
  isUsingNative,
  slot,
}: Props) {
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const targetLessons = useAppSelector(state =>
    selectSpecificTargetSentences(state, unit, isUniqueCourse),
  );
  const nativeLessons = useAppSelector(state =>
    selectSpecificNativeSentences(state, unit, isUniqueCourse),
  );
  const numbers = useAppSelector(state =>
    (isUsingNative ? selectLocaleWrittenNumbers : selectWrittenNumbers)(state, unit),
  );
  const targetLanguageData = useAppSelector(selectTargetLanguageData);
  const nativeLanguageData = useAppSelector(selectNativeLanguageData);
  const isTranscriptOn = useAppSelector(userPreferenceSelectors.selectIsTranscriptOn);

  const targets = getFilteredUnitSentences(targetLessons, lesson);
  const position = resolveSlotIndex(targets, slot?.sentenceId, gameIndex);
  const target = getSpecificFilteredUnitSentences(targets, position);
  const native = getSpecificFilteredUnitSentences(
    getFilteredUnitSentences(nativeLessons, lesson),
    position,
  );
  const isTranscriptMode = !isUsingNative && isTranscriptOn && !!targetLanguageData.hasTranscript;
  const answer = isUsingNative ? native : target;
  const expected = getExpectedAnswer(answer, {numbers, isTranscriptMode});
  const languages = {nativeLanguageData, targetLanguageData};
  return {
    position,
    target,
    native,
    answer,
    expected,
    numbers,
    isTranscriptMode,
    isTranscriptOn,
    isRightToLeft: !isTranscriptMode && !!getIsLanguageRightToLeft(languages, isUsingNative),
    /** The unit is there, but not this sentence. */
    isContentMissing:
      (isUsingNative ? nativeLessons : targetLessons).length > 0 && expected.words.length === 0,
  };
}

export type SortingQuestion = ReturnType<typeof useSortingGameData>;
