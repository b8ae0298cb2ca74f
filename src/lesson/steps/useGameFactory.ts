import {
  GAME_TYPE_EXAM,
  GAME_TYPE_LESSON,
  GAME_TYPE_REVIEW_EXAM,
  GAME_TYPE_TERMS_TO_PRACTICE,
  type GameType,
  SCORED_GAME_IDS,
} from '@/lib/gameTypes';
import type {GameElement, GameStepContext, GrammarStepContext} from '../contract';
import type {PlayedRecipeName} from '../recipes/chooseRecipe';
import {getStepBuilder} from './gameRegistry';
import {useExamElement} from './useExamElement';
import {useGamesElement} from './useGamesElement';

/** All steps of a session. */
export type Session = {
  /** Nothing past the last step. */
  currentGame?: GameElement;
  gameLength: number;
  scoredSteps: number;
  /** Of vocabulary lessons only. */
  recipe?: PlayedRecipeName;
};

type Builder = (context: GrammarStepContext) => {games: GameElement[]; recipe?: PlayedRecipeName};

const useExam: Builder = context => ({games: useExamElement(context)});

function builderOf(gameType: GameType): Builder {
  if (gameType === GAME_TYPE_LESSON) return useGamesElement;
  const exams: GameType[] = [GAME_TYPE_EXAM, GAME_TYPE_REVIEW_EXAM, GAME_TYPE_TERMS_TO_PRACTICE];
  if (exams.includes(gameType)) return useExam;
  const build = getStepBuilder(gameType);
  return context => ({games: build?.(context) ?? []});
}

/**
 * Builds the steps anew on every display. The lesson screen is keyed by its kind of session, so one
 * runner always calls the same builder, which may therefore use hooks.
 */
export function useGameFactory(gameType: GameType, context: GameStepContext): Session {
  'use no memo';
  const {currentGameIndex} = context.states;
  const useBuilder = builderOf(gameType);
  const {games, recipe} = useBuilder({
    ...context,
    currentGameIndex,
    setCurrentGameIndex: index =>
      context.setStates(latest => ({...latest, currentGameIndex: index})),
  });
  return {
    currentGame: games[currentGameIndex],
    gameLength: games.length,
    scoredSteps: games.filter(({gameId}) => gameId && SCORED_GAME_IDS.has(gameId)).length,
    recipe,
  };
}
