import {useState} from 'react';
import {getFilteredUnitSentences} from '@/content/game-content/lessonItems';
import {getAllUnitContent} from '@/content/selectors/contentItems';
import {selectUnitPhrases} from '@/content/selectors/unitContent';
import type {TranslationGameProps} from '@/exercise/contract';
import {useOnMount} from '@/lib/useOnMount';
import {useAppStore} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {getTranslationQuestion} from './translationQuestion';

type Props = Pick<TranslationGameProps, 'currentGameData' | 'gameIndex' | 'onFinish' | 'slot'>;

/** The asked sentence and the options, which stay as they are while the step is shown. */
export function useTranslationGameData({
  currentGameData: {unit, lesson},
  gameIndex,
  onFinish,
  slot,
}: Props) {
  const store = useAppStore();
  const [question] = useState(() => {
    const state = store.getState();
    const {targetWords, targetSentences, nativeSentences} = selectUnitPhrases(
      state,
      unit,
      uiSelectors.selectIsUniqueCourse(state),
    );
    const {options, asked} = getTranslationQuestion(
      getFilteredUnitSentences(nativeSentences, lesson),
      {isExam: !!slot, askedId: slot?.sentenceId, position: gameIndex},
    );
    const id = asked?.id ?? '';
    const texts = getAllUnitContent(targetWords, targetSentences);
    return {
      data: options.map(option => ({id: option.id, name: option.original ?? ''})),
      asked: {id, text: asked?.original ?? '', wordId: slot?.wordId, position: gameIndex},
      original: texts[id]?.original ?? '',
      transcript: texts[id]?.transcript ?? '',
    };
  });

  useOnMount(() => {
    if (!question.original) onFinish(true);
  });
  return question;
}
