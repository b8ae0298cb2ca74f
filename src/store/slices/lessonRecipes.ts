import {createSlice, type PayloadAction} from '@reduxjs/toolkit';
import type {RecipeStep} from '@/lesson/recipes/recipeSchemas';
import type {RootState} from '../rootReducer';

export type {RecipeStep};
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
