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

/** A lesson draws all its steps anew at each tap, and each has to be checked only once. */
const playable = new WeakSet<object>();

export function renderRecipeStep(step: object, renderers: RecipeRenderers): GameElement {
  // It was checked when it came, too, but the device may hold it from an older app.
  if (!playable.has(step) && !RecipeStepSchema.safeParse(step).success) {
    throw new Error(`Unplayable recipe step ${JSON.stringify(step)}`);
  }
  playable.add(step);
  const checked = step as RecipeStep;
  return (RENDER[checked.game] as Render<RecipeStep>)(checked, renderers);
}
