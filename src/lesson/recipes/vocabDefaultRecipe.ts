import type {LessonRecipe, RecipeStep} from '@/store/slices/lessonRecipes';
import {DEFAULT_RECIPE} from './assignment';

type Extra = {minWords?: number};

const word =
  (game: 'flashcard' | 'quiz') =>
  (position: number, extra?: Extra): RecipeStep => ({
    game,
    content: {type: 'word', position},
    ...extra,
  });
const flashcard = word('flashcard');
const quiz = word('quiz');
const matching = (...options: number[]): RecipeStep => ({
  game: 'matching',
  content: {type: 'word', options},
});
const sorting = (position: number, language: 'native' | 'target', extra?: Extra): RecipeStep => ({
  game: 'sorting',
  content: {type: 'sentence', position},
  settings: {language},
  ...extra,
});
const translation = (position: number, extra?: Extra): RecipeStep => ({
  game: 'translation',
  content: {type: 'sentence', position},
  ...extra,
});
const conversation = (mode: 'animation' | 'test'): RecipeStep => ({
  game: 'conversation',
  content: {type: 'dialogue'},
  settings: {mode},
});

/** What a vocabulary lesson plays unless the backend assigns it another recipe. */
export const vocabDefaultRecipe: LessonRecipe = {
  id: DEFAULT_RECIPE,
  steps: [
    flashcard(0),
    flashcard(1),
    quiz(0),
    flashcard(2),
    quiz(1),
    matching(0, 1, 2),
    flashcard(3),
    flashcard(4, {minWords: 5}),
    quiz(2),
    flashcard(5, {minWords: 6}),
    matching(0, 1, 3),
    {game: 'listening', content: {type: 'sentence'}},
    sorting(0, 'native'),
    sorting(1, 'native'),
    sorting(2, 'target'),
    sorting(3, 'target', {minWords: 6}),
    quiz(3, {minWords: 5}),
    quiz(4, {minWords: 6}),
    translation(0),
    translation(1, {minWords: 5}),
    translation(2, {minWords: 6}),
    conversation('animation'),
    conversation('test'),
  ],
};
