import {type ComponentType, useEffect} from 'react';
import type {GameType} from '@/lib/gameTypes';
import type {
  ConversationGameProps,
  FlashcardGameProps,
  GameElement,
  GrammarStepContext,
  ListeningGameProps,
  MatchingGameProps,
  QuizGameProps,
  SortingGameProps,
  StepBuilder,
  TranslationGameProps,
} from '../contract';

/** The games that a recipe or an exam can ask for. */
export type GameViews = {
  conversation: ComponentType<ConversationGameProps>;
  flashcard: ComponentType<FlashcardGameProps>;
  listening: ComponentType<ListeningGameProps>;
  matching: ComponentType<MatchingGameProps>;
  quiz: ComponentType<QuizGameProps>;
  sorting: ComponentType<SortingGameProps>;
  translation: ComponentType<TranslationGameProps>;
};

/** Sessions whose steps stand with their game. Each builder is a hook. */
export type StepBuilders = Partial<
  Record<GameType, StepBuilder | ((context: GrammarStepContext) => GameElement[])>
>;

// The games lean on the lesson's contract and pieces, so the lesson cannot import them.
const views: Partial<GameViews> = {};
const builders: StepBuilders = {};

export function registerGames(games: Partial<GameViews>): void {
  Object.assign(views, games);
}

export function registerStepBuilders(added: StepBuilders): void {
  Object.assign(builders, added);
}

// PENDING: lets a lesson go on past a game that is still being built.
function MissingGame({onFinish}: {onFinish: (done: boolean) => void}) {
  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => onFinish(true), []);
  return null;
}

export function getGameView<Name extends keyof GameViews>(name: Name): GameViews[Name] {
  return views[name] ?? (MissingGame as GameViews[Name]);
}

export const getStepBuilder = (gameType: GameType) =>
  builders[gameType] as ((context: GrammarStepContext) => GameElement[]) | undefined;
