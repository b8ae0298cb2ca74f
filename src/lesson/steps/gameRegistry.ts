import type {ComponentType} from 'react';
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
type GameViews = {
  conversation: ComponentType<ConversationGameProps>;
  flashcard: ComponentType<FlashcardGameProps>;
  listening: ComponentType<ListeningGameProps>;
  matching: ComponentType<MatchingGameProps>;
  quiz: ComponentType<QuizGameProps>;
  sorting: ComponentType<SortingGameProps>;
  translation: ComponentType<TranslationGameProps>;
};

/** Sessions whose steps stand with their game. Each builder is a hook. */
type StepBuilders = Partial<
  Record<GameType, StepBuilder | ((context: GrammarStepContext) => GameElement[])>
>;

// The games lean on the lesson's contract and pieces, so the lesson cannot import them.
const views = {} as GameViews;
const builders: StepBuilders = {};

export function registerGames(games: GameViews): void {
  Object.assign(views, games);
}

export function registerStepBuilders(added: StepBuilders): void {
  Object.assign(builders, added);
}

export const getGameView = <Name extends keyof GameViews>(name: Name) => views[name];

export const getStepBuilder = (gameType: GameType) =>
  builders[gameType] as ((context: GrammarStepContext) => GameElement[]) | undefined;
