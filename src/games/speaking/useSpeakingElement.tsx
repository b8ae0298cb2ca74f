import {useEffect, useState} from 'react';
import {updateUserProperties} from '@/config/analytics/logEvent';
import type {GameElement, GameStepContext, Reads} from '@/exercise/contract';
import {GAME_TYPES} from '@/lib/gameTypes';
import {generateRandomNumber} from '@/lib/numbers';
import {useAppSelector} from '@/store/hooks';
import {STTProviderType, selectSTTProvider} from '@/store/selectors/speech';
import {lazyScreen} from '@/ui/navigation/lazyScreen';

/** The client of the speech service is large, and only this game needs it. */
const SpeakingGame = lazyScreen(
  async () =>
    (await import('./SpeakingGameWithAzureUnifiedRefactored'))
      .SpeakingGameWithAzureUnifiedRefactored,
);

/** One step for each drawn word, which is read alone or in its sentence. */
export function useSpeakingElement({
  commonProps,
  quizSlots,
  states,
  ...context
}: GameStepContext): GameElement[] {
  const provider = useAppSelector(selectSTTProvider);
  const [forms, setForms] = useState<Reads[]>();
  if (!forms && quizSlots) {
    setForms(
      quizSlots.map(({sentenceId}) =>
        sentenceId && generateRandomNumber(0, 1) === 1 ? 'sentence' : 'word',
      ),
    );
  }
  useEffect(() => {
    if (!provider) return;
    updateUserProperties({
      is_new_speaking_comparision_engine: true,
      is_enabled_speaking_game_refactor: true,
      stt_provider: provider,
    });
  }, [provider]);

  // Without steps the lesson closes. Empty ones would end by themselves and earn its crowns.
  if (!provider || !quizSlots) return [];
  return quizSlots.map((slot, place) => {
    const reads = forms?.[place] ?? 'word';
    return {
      gameId: GAME_TYPES.SPEAKING,
      mainButtonEnabled: true,
      element: (
        <SpeakingGame
          key={commonProps.id}
          {...commonProps}
          // The lesson itself has no words; its questions come from all lessons of the unit.
          currentGameData={{...commonProps.currentGameData, lesson: slot.lesson}}
          azureMode={provider === STTProviderType.AZURE_PA ? 'pa' : 'stt'}
          gameIndex={slot.itemIndex}
          phrase={reads === 'sentence' ? 1 : 0}
          slot={slot}
          reads={reads}
          currentGameIndex={states.currentGameIndex}
          onFinish={context.onFinishCurrentGame}
          setIsCorrectAnswer={isCorrect => context.setIsCorrectAnswer(isCorrect)}
          onFlagIconPress={context.onPressErrorReportIcons}
          onSkip={() => context.advanceToNextGame(true)}
          onPressContinueButton={() => context.onPressContinueButton()}
        />
      ),
    };
  });
}
