import type {LessonRecipe, RecipeStep} from '@/store/slices/lessonRecipes';
import type {RecipeCandidate} from './assignment';
import {MIN_SCORED_STEPS, meetsScoredFloor} from './recipeSchemas';
import {vocabDefaultRecipe} from './vocabDefaultRecipe';

/** How much a lesson has to play with. */
export type ContentCounts = {words: number; sentences: number};

export type PlayedRecipe = {
  id: string;
  source: 'built-in' | RecipeCandidate['source'];
  steps: RecipeStep[];
};
export type PlayedRecipeName = Pick<PlayedRecipe, 'id' | 'source'>;

export const playsAtWords = ({minWords = 0}: RecipeStep, words: number): boolean =>
  minWords <= words;

export const builtInRecipe = (words: number): PlayedRecipe => ({
  id: vocabDefaultRecipe.id,
  source: 'built-in',
  steps: vocabDefaultRecipe.steps.filter(step => playsAtWords(step, words)),
});

/** Leaves out the steps that ask for content which the lesson lacks. */
export function recipeToSteps(
  recipe: LessonRecipe,
  counts: ContentCounts,
): {steps: RecipeStep[]; dropped: string[]} {
  const dropped: string[] = [];
  const steps = recipe.steps.filter((step, index) => {
    if (!playsAtWords(step, counts.words)) return false;
    const {
      type,
      position,
      options = [],
    } = step.content as {
      type: string;
      position?: number;
      options?: number[];
    };
    if (type === 'dialogue') return true;
    const limit = type === 'word' ? counts.words : counts.sentences;
    const past = [position, ...options].find(place => place !== undefined && place >= limit);
    if (past === undefined) return true;
    dropped.push(`steps[${index}] ${step.game} position ${past} past ${limit} ${type}s`);
    return false;
  });
  return {steps, dropped};
}

/** The first candidate that can be played, else the built-in recipe; the report says what was amiss. */
export function chooseRecipe(
  candidates: readonly RecipeCandidate[],
  stored: Readonly<Record<string, LessonRecipe>>,
  counts: ContentCounts,
): {recipe: PlayedRecipe; report?: string} {
  if (!Object.keys(stored).length) return {recipe: builtInRecipe(counts.words)};
  const notes: string[] = [];
  let played: PlayedRecipe | undefined;
  for (const {id, source} of candidates) {
    const recipe = Object.hasOwn(stored, id) ? stored[id] : undefined;
    if (!recipe) {
      notes.push(`${source} ${id}: not on this device`);
      continue;
    }
    const {steps, dropped} = recipeToSteps(recipe, counts);
    notes.push(...dropped.map(note => `${source} ${recipe.id}: ${note}`));
    if (meetsScoredFloor(steps)) {
      played = {id, source, steps};
      break;
    }
    notes.push(`${source} ${recipe.id}: under ${MIN_SCORED_STEPS} scored steps`);
  }
  if (!played) notes.push('playing the built-in recipe');
  const {words, sentences} = counts;
  return {
    recipe: played ?? builtInRecipe(words),
    report: notes.length
      ? `Lesson recipe at ${words} words, ${sentences} sentences:\n${notes.join('\n')}`
      : undefined,
  };
}
