import {useState} from 'react';
import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {useUnitPhrases} from '@/content/game-content/useUnitPhrases';
import {removeWordForTargetAndNativeLanguage} from '@/exercise/answers/removeWord';
import type {SpeakingGameProps} from '@/exercise/contract';
import {useOnMount} from '@/lib/useOnMount';
import {useAppSelector} from '@/store/hooks';
import {selectNativeLanguageCode, selectTargetLanguage} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';
import {readSpeakingContent, selectSpeakingContent} from './speakingContent';

/** The translation of this word does not fit it for those who speak Spanish and learn English. */
const REMOVED_WORD = ['es', 'en', 'a2803004'] as const;

/** What the learner is to say. It stays the same from the moment that somebody listens. */
export function useSpeakingGameData(
  {currentGameData: {unit, lesson}, slot, reads, onFinish}: SpeakingGameProps,
  isRecognitionActive = false,
) {
  const native = useAppSelector(selectNativeLanguageCode);
  const target = useAppSelector(selectTargetLanguage);
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const phrases = useUnitPhrases(unit, isUniqueCourse);
  const [kept, setKept] = useState<ReturnType<typeof choose>>();

  function choose() {
    const without = (words: typeof phrases.targetWords) =>
      removeWordForTargetAndNativeLanguage(words, native, target, ...REMOVED_WORD);
    const {asset, selection} = selectSpeakingContent({
      words: without(phrases.targetWords),
      sentences: phrases.targetSentences,
      lesson,
      slot,
      reads,
    });
    const translation = readSpeakingContent({
      words: without(phrases.nativeWords),
      sentences: phrases.nativeSentences,
      lesson,
      selection,
    });
    return {
      mainAsset: asset?.original ?? '',
      mainAssetName: asset?.id ?? '',
      transcript: asset?.transcript,
      translation: translation?.original,
    };
  }
  const data = kept ?? choose();
  if (isRecognitionActive && !kept) setKept(data);

  useOnMount(() => {
    if (data.mainAsset && data.mainAssetName) return;
    const {sentenceId, wordId} = slot;
    leaveBreadcrumb('speaking-content-missing', {lesson, sentenceId, unit, wordId}, 'state');
    onFinish(true);
  });
  return data;
}
