import type {GameElement, GameStepContext, GrammarStepContext} from '@/exercise/contract';
import {useCultureElement, useGrammarElement} from '@/games/notes/useNoteSteps';
import {useSpeakingElement} from '@/games/speaking/useSpeakingElement';
import {useWritingElement} from '@/games/writing/useWritingElement';
import {GAME_TYPES, type GameType, SCORED_GAME_IDS} from '@/lib/gameTypes';
import {useTutorialElement} from '@/onboarding/tutorial/useTutorialElement';
import type {PlayedRecipeName} from '../recipes/chooseRecipe';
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

/** How the steps of each kind of session are built. Each builder is a hook. */
const BUILDERS: Partial<Record<GameType, Builder>> = {
  [GAME_TYPES.LESSON]: useGamesElement,
  [GAME_TYPES.EXAM]: useExam,
  [GAME_TYPES.REVIEW_EXAM]: useExam,
  [GAME_TYPES.TERMS_TO_PRACTICE]: useExam,
  culture_note: context => ({games: useCultureElement(context)}),
  grammar: context => ({games: useGrammarElement(context)}),
  speaking: context => ({games: useSpeakingElement(context)}),
  tutorial: context => ({games: useTutorialElement(context)}),
  writing: context => ({games: useWritingElement(context)}),
};

const buildNothing: Builder = () => ({games: []});

/**
 * Builds the steps anew on every display. The lesson screen is keyed by its kind of session, so one
 * runner always calls the same builder, which may therefore use hooks.
 */
export function useGameFactory(gameType: GameType, context: GameStepContext): Session {
  'use no memo';
  const {currentGameIndex} = context.states;
  const useBuilder = BUILDERS[gameType] ?? buildNothing;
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
