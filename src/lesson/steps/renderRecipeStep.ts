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

/** What the step is made of was checked when it came, but the device may hold it from an older app. */
type StoredStep = {
  game: RecipeStep['game'];
  content: {type: string; position?: number; options?: readonly number[]};
  settings?: {mode?: 'animation' | 'test'; language?: 'native' | 'target'};
};

export function renderRecipeStep(step: StoredStep, renderers: RecipeRenderers): GameElement {
  const {game, content, settings = {}} = step;
  const {type, position, options = []} = content;
  const {mode, language} = settings;
  const board = matchingBoardOf(options);
  if (game === 'conversation' && mode) return renderers.renderConversationGame(mode);
  if (game === 'listening' && (type === 'word' || type === 'sentence')) {
    return renderers.renderListeningGame(0, false, {reads: type});
  }
  if (game === 'matching' && board !== undefined) return renderers.renderMatchingGame(board);
  if (position !== undefined) {
    if (game === 'flashcard') return renderers.renderFlashcardGame(position);
    if (game === 'quiz') return renderers.renderQuizGame(position);
    if (game === 'translation') return renderers.renderTranslationGame(position, false);
    if (game === 'sorting' && language) {
      return renderers.renderSortingGame(position, false, language === 'native');
    }
  }
  throw new Error(`Unplayable recipe step ${JSON.stringify(step)}`);
}
