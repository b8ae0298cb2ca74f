import {useState} from 'react';
import {clearAnswerState} from '@/exercise/answers/answerState';
import type {GameElement, GameStepContext} from '@/exercise/contract';
import {ConversationGame} from '@/games/conversation/ConversationGame';
import {FlashcardGame} from '@/games/flashcard/FlashcardGame';
import {MatchingGame} from '@/games/matching/MatchingGame';
import {QuizGame} from '@/games/quiz/QuizGame';
import {GAME_TYPES} from '@/lib/gameTypes';
import {useText} from '@/ui/texts/useLabels';
import type {PlayedRecipeName} from '../recipes/chooseRecipe';
import {useLessonSteps} from '../recipes/useLessonSteps';
import {type RecipeRenderers, renderRecipeStep} from './renderRecipeStep';
import {useContentCounts} from './useContentCounts';
import {useSharedGamesElement} from './useSharedGamesElement';
import {useUnit1DialogueVariantProperty} from './useUnit1DialogueVariantProperty';

/** The steps of a vocabulary lesson, as its recipe lists them. */
export function useGamesElement(context: GameStepContext): {
  games: GameElement[];
  recipe: PlayedRecipeName;
} {
  const text = useText();
  const {commonProps, states, setStates} = context;
  const {unit, lesson} = commonProps.currentGameData;
  const {steps, id, source} = useLessonSteps({unit, lesson}, useContentCounts(unit, lesson));
  const recipe = {id, source};
  useUnit1DialogueVariantProperty(unit, recipe);
  // Who hides the translations of a dialogue finds them hidden in its test.
  const [isTranslationEnabled, setIsTranslationEnabled] = useState(true);

  const checkTitle = text(states.isAnswerChecked ? 'btn_continue' : 'btn_check');
  const continueTitle = text('btn_continue');
  const setMainButtonEnabled = (isMainButtonEnabled: boolean) =>
    setStates(latest => ({...latest, isMainButtonEnabled}));
  const shared = useSharedGamesElement(context, checkTitle, setMainButtonEnabled);
  const {onFinishCurrentGame, onPressContinueButton} = context;
  const bound = {...commonProps, onFlagIconPress: context.onPressErrorReportIcons};
  const finishStep = () => onFinishCurrentGame(true);
  const onClearAnswer = () => setStates(clearAnswerState);
  const onFeedbackContinue = () => onPressContinueButton();
  const onAnswer = () => setMainButtonEnabled(true);
  const onDeleteAnswer = () => setMainButtonEnabled(false);

  const renderers: RecipeRenderers = {
    ...shared,

    renderFlashcardGame(position) {
      return {
        gameId: GAME_TYPES.FLASHCARD,
        gameIndex: position,
        mainButtonTitle: continueTitle,
        element: (
          <FlashcardGame
            key={commonProps.id}
            {...bound}
            gameIndex={position}
            hasTipMessage={false}
            soundPlaying={shared.soundPlaying}
            setSoundPlaying={shared.setSoundPlaying}
            onFinish={setMainButtonEnabled}
            onFinishCurrentGame={finishStep}
          />
        ),
      };
    },

    renderQuizGame(position) {
      return {
        gameId: GAME_TYPES.QUIZ,
        gameIndex: position,
        mainButtonTitle: checkTitle,
        element: (
          <QuizGame
            key={commonProps.id}
            {...bound}
            gameIndex={position}
            setIsCorrectAnswer={context.setIsCorrectAnswer}
            onFinish={onFinishCurrentGame}
            onPressContinueButton={onFeedbackContinue}
            selectedAnswer={states.selectedAnswer}
            onSelectAnswer={context.onSelectAnswer}
            onClearAnswer={onClearAnswer}
          />
        ),
      };
    },

    renderMatchingGame(board) {
      return {
        gameId: GAME_TYPES.MATCHING,
        gameIndex: board,
        element: (
          <MatchingGame
            key={commonProps.id}
            {...bound}
            gameIndex={board}
            onFinish={onFinishCurrentGame}
          />
        ),
      };
    },

    renderConversationGame(mode) {
      const isTest = mode === 'test';
      return {
        gameId: isTest ? GAME_TYPES.DIALOGUE_GAME : GAME_TYPES.DIALOGUE,
        gameIndex: isTest ? 1 : 0,
        mainButtonEnabled: !isTest,
        mainButtonTitle: isTest ? checkTitle : continueTitle,
        element: (
          <ConversationGame
            key={commonProps.id}
            {...bound}
            mode={mode}
            hasTipMessage={false}
            isTranslationEnabled={isTranslationEnabled}
            setIsTranslationEnabled={setIsTranslationEnabled}
            onFinish={onFinishCurrentGame}
            setIsCorrectAnswer={context.setIsCorrectAnswer}
            onPressContinueButton={onFeedbackContinue}
            isAnswerChecked={states.isAnswerChecked}
            onGoBack={() => void context.navigateToGame(states.currentGameIndex - 1)}
            onAnswer={onAnswer}
            onDeleteAnswer={onDeleteAnswer}
          />
        ),
      };
    },
  };

  return {
    games: steps.map(step => renderRecipeStep(step, renderers)),
    recipe,
  };
}
