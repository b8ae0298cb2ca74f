import {useState} from 'react';
import {getFilteredGameContent} from '@/content/game-content/lessonItems';
import {getAllUnitContent} from '@/content/selectors/contentItems';
import {selectUnitPhrases} from '@/content/selectors/unitContent';
import type {ListeningGameProps} from '@/exercise/contract';
import {shuffle} from '@/lib/lists';
import {useOnMount} from '@/lib/useOnMount';
import {useAppStore} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {getListeningQuestion} from './listeningQuestion';

type Props = Pick<
  ListeningGameProps,
  'chance' | 'currentGameData' | 'gameIndex' | 'onFinish' | 'onSkip' | 'reads' | 'slot'
>;

/** What is heard and the options, which stay as they are while the step is shown. */
export function useListeningGameData({
  chance,
  currentGameData: {unit, lesson},
  gameIndex,
  onFinish,
  onSkip,
  reads,
  slot,
}: Props) {
  const store = useAppStore();
  const [{isMissing, ...question}] = useState(() => {
    const state = store.getState();
    const {targetWords, targetSentences, nativeWords, nativeSentences} = selectUnitPhrases(
      state,
      unit,
      uiSelectors.selectIsUniqueCourse(state),
    );
    let isMissing = false;
    const items = getFilteredGameContent(
      targetWords,
      targetSentences,
      lesson,
      gameIndex,
      () => {
        isMissing = true;
      },
      reads,
    );
    const isWord = reads ? reads === 'word' : gameIndex === 0;
    const {options, correctIndex} = getListeningQuestion(items, {
      isExam: !!slot,
      askedId: isWord ? slot?.wordId : slot?.sentenceId,
      fallback: gameIndex,
      chance,
    });
    const {id = '', original = '', transcript} = options[correctIndex] ?? {};
    const meanings = getAllUnitContent(nativeWords, nativeSentences);
    return {
      isMissing,
      data: shuffle(options).map(option => ({...option, name: option.original ?? ''})),
      asked: {
        id,
        text: original,
        wordId: slot?.wordId ?? (isWord ? id : undefined),
        position: correctIndex,
      },
      transcript: transcript ?? '',
      meaning: meanings[id]?.original ?? '',
    };
  });

  useOnMount(() => {
    if (isMissing) onSkip();
    else if (!question.asked.id) onFinish(true);
  });
  return question;
}
