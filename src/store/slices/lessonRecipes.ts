import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {RootState} from '../rootReducer';

/** One game of a lesson. `position` counts the lesson's words or sentences from 0. */
export type RecipeStep = {minWords?: number} & (
  | {game: 'flashcard' | 'quiz'; content: {type: 'word'; position: number}}
  | {game: 'translation'; content: {type: 'sentence'; position: number}}
  | {
      game: 'sorting';
      content: {type: 'sentence'; position: number};
      settings: {language: 'native' | 'target'};
    }
  | {game: 'conversation'; content: {type: 'dialogue'}; settings: {mode: 'animation' | 'test'}}
  | {game: 'listening'; content: {type: 'word' | 'sentence'}}
  | {game: 'matching'; content: {type: 'word'; options: number[]}}
);
export type LessonRecipe = {id: string; steps: RecipeStep[]};

type LessonRecipesState = {recipes: Record<string, LessonRecipe>};

export const LESSON_RECIPES_INITIAL_STATE: LessonRecipesState = {recipes: {}};

const slice = createSlice({
  name: 'lessonRecipes',
  initialState: LESSON_RECIPES_INITIAL_STATE,
  reducers: {
    setRecipes(state, {payload}: PayloadAction<Record<string, LessonRecipe>>) {
      state.recipes = payload;
    },
  },
});

export const lessonRecipesReducer = slice.reducer;
export const lessonRecipesActions = slice.actions;
export const lessonRecipesSelectors = {
  selectRecipes: (state: RootState) => state.lessonRecipes.recipes,
  selectRecipe: (state: RootState, id: string): LessonRecipe | undefined =>
    state.lessonRecipes.recipes[id],
};
