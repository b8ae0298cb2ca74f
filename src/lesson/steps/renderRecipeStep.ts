import type {GameElement, Reads} from '@/exercise/contract';
import type {RecipeStep} from '@/store/slices/lessonRecipes';
import {matchingBoardOf} from '../recipes/matchingBoards';

export type RecipeRenderers = {
  renderConversationGame(mode: 'animation' | 'test'): GameElement;
  renderFlashcardGame(position: number): GameElement;
  renderListeningGame(index: number, isExam: boolean, options: {reads: Reads}): GameElement;
  renderMatchingGame(board: number): GameElement;
  renderQuizGame(position: number): GameElement;
  renderSortingGame(position: number, isExam: boolean, isUsingNative: boolean): GameElement;
  renderTranslationGame(position: number, isExam: boolean): GameElement;
};

export function renderRecipeStep(step: RecipeStep, renderers: RecipeRenderers): GameElement {
  switch (step.game) {
    case 'conversation':
      return renderers.renderConversationGame(step.settings.mode);
    case 'flashcard':
      return renderers.renderFlashcardGame(step.content.position);
    case 'listening':
      return renderers.renderListeningGame(0, false, {reads: step.content.type});
    case 'quiz':
      return renderers.renderQuizGame(step.content.position);
    case 'sorting':
      return renderers.renderSortingGame(
        step.content.position,
        false,
        step.settings.language === 'native',
      );
    case 'translation':
      return renderers.renderTranslationGame(step.content.position, false);
    case 'matching': {
      const board = matchingBoardOf(step.content.options);
      if (board !== undefined) return renderers.renderMatchingGame(board);
    }
  }
  throw new Error(`Unplayable recipe step ${JSON.stringify(step)}`);
}
