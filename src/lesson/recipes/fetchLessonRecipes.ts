import {BugTracker} from '@/backend/errors/bugTracker';
import {sdk} from '@/backend/sdk/lifecycle';
import type {LessonRecipe} from '@/store/slices/lessonRecipes';
import {keepPlayableRecipes} from './keepPlayableRecipes';
import {LessonRecipesResponseSchema} from './recipeSchemas';

/** The playable recipes by their keys. */
export async function fetchLessonRecipes(): Promise<Record<string, LessonRecipe>> {
  try {
    if (!sdk?.curriculum) throw new Error('SDK curriculum module not initialized');
    const reply = LessonRecipesResponseSchema.safeParse(await sdk.curriculum.getLessonRecipes());
    if (!reply.success) throw new Error(`Malformed lesson recipes: ${reply.error.message}`);
    const {recipes, report} = keepPlayableRecipes(reply.data.recipes);
    if (report) BugTracker.notify(new Error(report));
    return recipes;
  } catch (error) {
    if (error instanceof Error) BugTracker.notify(error);
    throw error;
  }
}
