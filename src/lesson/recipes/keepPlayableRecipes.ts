import type {LessonRecipe, RecipeStep} from '@/store/slices/lessonRecipes';
import {MIN_SCORED_STEPS, meetsScoredFloor, RecipeStepSchema} from './recipeSchemas';

/** Drops steps that no game understands, and recipes that are too thin without them. */
export function keepPlayableRecipes(
  fetched: Readonly<Record<string, {id: string; steps: readonly unknown[]}>>,
): {recipes: Record<string, LessonRecipe>; report?: string} {
  const recipes: Record<string, LessonRecipe> = {};
  const notes: string[] = [];
  let droppedSteps = 0;
  for (const [key, {id, steps}] of Object.entries(fetched)) {
    const kept: RecipeStep[] = [];
    steps.forEach((step, index) => {
      const {success, data, error} = RecipeStepSchema.safeParse(step);
      if (success) {
        kept.push(data);
        return;
      }
      droppedSteps++;
      const issues = error.issues.map(({path, message}) => `${path.join('.')} ${message}`);
      notes.push(`recipes[${key}].steps[${index}]: ${issues.join('; ')}`);
    });
    if (meetsScoredFloor(kept)) recipes[key] = {id, steps: kept};
    else notes.push(`recipes[${key}]: under ${MIN_SCORED_STEPS} scored steps`);
  }
  if (!notes.length) return {recipes};
  const rejected = Object.keys(fetched).length - Object.keys(recipes).length;
  const summary = `dropped ${droppedSteps} steps, rejected ${rejected} recipes`;
  return {recipes, report: `Lesson recipes: ${summary}\n${notes.join('\n')}`};
}
