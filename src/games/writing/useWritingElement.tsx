import {selectUnitCharacters} from '@/content/selectors/unitContent';
import type {GameElement, GameStepContext} from '@/exercise/contract';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useAppSelector} from '@/store/hooks';
import {useText} from '@/ui/texts/useLabels';
import {WritingGame} from './WritingGame';

/** One step for each character that the unit teaches. */
export function useWritingElement({
  commonProps,
  setStates,
  ...context
}: GameStepContext): GameElement[] {
  const text = useText();
  const {currentGameData, ref, setNumberOfWritingMistakes} = commonProps;
  const characters = useAppSelector(state => selectUnitCharacters(state, currentGameData.unit));
  const setMainButtonEnabled = (isMainButtonEnabled: boolean) =>
    setStates(latest => ({...latest, isMainButtonEnabled}));

  return Object.keys(characters).map(character => ({
    gameId: GAME_TYPES.WRITING,
    mainButtonTitle: text('btn_continue'),
    element: (
      <WritingGame
        key={commonProps.id}
        gameIndex={character}
        currentGameData={currentGameData}
        ref={ref}
        setIsCorrectAnswer={isCorrect => context.setIsCorrectAnswer(isCorrect)}
        setNumberOfWritingMistakes={setNumberOfWritingMistakes}
        onAnswer={() => setMainButtonEnabled(true)}
        onDisableContinueButton={() => setMainButtonEnabled(false)}
        onPressContinueButton={() => context.onPressContinueButton(true)}
        onFinish={context.onFinishCurrentGame}
        onSkip={() => context.advanceToNextGame(true)}
        onFlagIconPress={context.onPressErrorReportIcons}
      />
    ),
  }));
}
