import type {GameElement, Reads} from '@/exercise/contract';
import {matchingBoardOf} from '../recipes/matchingBoards';
import {type RecipeStep, RecipeStepSchema} from '../recipes/recipeSchemas';

export type RecipeRenderers = {
  renderConversationGame(mode: 'animation' | 'test'): GameElement;
  renderFlashcardGame(position: number): GameElement;
  renderListeningGame(index: number, isExam: boolean, options: {reads: Reads}): GameElement;
  renderMatchingGame(board: number): GameElement;
  renderQuizGame(position: number): GameElement;
  renderSortingGame(position: number, isExam: boolean, isUsingNative: boolean): GameElement;
  renderTranslationGame(position: number, isExam: boolean): GameElement;
};

type Render<Step> = (step: Step, renderers: RecipeRenderers) => GameElement;

const RENDER: {[Game in RecipeStep['game']]: Render<Extract<RecipeStep, {game: Game}>>} = {
  conversation: ({settings}, {renderConversationGame}) => renderConversationGame(settings.mode),
  flashcard: ({content}, {renderFlashcardGame}) => renderFlashcardGame(content.position),
  listening: ({content}, {renderListeningGame}) =>
    renderListeningGame(0, false, {reads: content.type}),
  matching: ({content}, {renderMatchingGame}) =>
    renderMatchingGame(matchingBoardOf(content.options) as number),
  quiz: ({content}, {renderQuizGame}) => renderQuizGame(content.position),
  sorting: ({content, settings}, {renderSortingGame}) =>
    renderSortingGame(content.position, false, settings.language === 'native'),
  translation: ({content}, {renderTranslationGame}) =>
    renderTranslationGame(content.position, false),
};

export function renderRecipeStep(step: unknown, renderers: RecipeRenderers): GameElement {
  // It was checked when it came, but the device may hold it from an older app.
  const {data} = RecipeStepSchema.safeParse(step);
  if (!data) throw new Error(`Unplayable recipe step ${JSON.stringify(step)}`);
  return (RENDER[data.game] as Render<RecipeStep>)(data, renderers);
}
