import {useState} from 'react';
import type {QuizSlot} from '@/content/game-content/quizSlots';
import {clearAnswerState} from '@/exercise/answers/answerState';
import type {
  CommonGameProps,
  GameElement,
  GameStepContext,
  Reads,
  SoundPlaying,
} from '@/exercise/contract';
import {ListeningGame} from '@/games/listening/ListeningGame';
import {SortingGame} from '@/games/sorting/SortingGame';
import {TranslationGame} from '@/games/translation/TranslationGame';
import {GAME_TYPES} from '@/lib/gameTypes';

/** Its multiples lie far apart between two whole numbers, so that steps near each other ask differently. */
const GOLDEN_RATIO = 0.618;

type SharedContext = Omit<GameStepContext, 'commonProps'> & {commonProps: CommonGameProps};

/** The games that lessons and exams have in common. */
export function useSharedGamesElement(
  context: SharedContext,
  mainButtonTitle: string,
  setMainButtonEnabled: (isEnabled: boolean) => void,
) {
  const [soundPlaying, setSoundPlaying] = useState<SoundPlaying>(null);
  const {commonProps, states, setStates, advanceToNextGame, onPressContinueButton} = context;

  const bound = {
    ...commonProps,
    soundPlaying,
    setSoundPlaying,
    onFlagIconPress: context.onPressErrorReportIcons,
    onFinish: context.onFinishCurrentGame,
    setIsCorrectAnswer: context.setIsCorrectAnswer,
  };
  const choice = {
    selectedAnswer: states.selectedAnswer,
    onSelectAnswer: context.onSelectAnswer,
    onClearAnswer: () => setStates(clearAnswerState),
    onPressContinueButton: () => onPressContinueButton(),
  };
  const onSkip = () => advanceToNextGame(false);
  const onPressSortingContinue = () => onPressContinueButton(true);
  const setIsAnswerChecked = (isAnswerChecked: boolean) =>
    setStates(latest => ({...latest, isAnswerChecked}));

  return {
    soundPlaying,
    setSoundPlaying,

    renderListeningGame(
      gameIndex: number,
      isExam = false,
      {reads, slot}: {reads?: Reads; slot?: QuizSlot} = {},
    ): GameElement {
      return {
        gameId: GAME_TYPES.LISTENING,
        gameIndex,
        isExam,
        mainButtonTitle,
        element: (
          <ListeningGame
            key={commonProps.id}
            {...bound}
            {...choice}
            gameIndex={gameIndex}
            isExam={isExam}
            slot={slot}
            reads={reads}
            chance={(states.chance + states.currentGameIndex * GOLDEN_RATIO) % 1}
            onSkip={onSkip}
          />
        ),
      };
    },

    renderSortingGame(
      gameIndex: number,
      isExam: boolean,
      isUsingNative: boolean,
      {slot}: {slot?: QuizSlot} = {},
    ): GameElement {
      return {
        gameId: GAME_TYPES.SORTING,
        gameIndex,
        isExam,
        mainButtonTitle,
        element: (
          <SortingGame
            key={commonProps.id}
            {...bound}
            gameIndex={gameIndex}
            isExam={isExam}
            slot={slot}
            isUsingNative={isUsingNative}
            setMainButtonEnabled={setMainButtonEnabled}
            onPressContinueButton={onPressSortingContinue}
            setIsAnswerChecked={setIsAnswerChecked}
          />
        ),
      };
    },

    renderTranslationGame(
      gameIndex: number,
      isExam = false,
      {slot}: {slot?: QuizSlot} = {},
    ): GameElement {
      return {
        gameId: GAME_TYPES.TRANSLATION,
        isExam,
        mainButtonTitle,
        element: (
          <TranslationGame
            key={commonProps.id}
            {...bound}
            {...choice}
            gameIndex={gameIndex}
            slot={slot}
          />
        ),
      };
    },
  };
}
