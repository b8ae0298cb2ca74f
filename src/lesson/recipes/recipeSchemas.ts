import {z} from 'zod';
import {GAME_TYPES, SCORED_GAME_IDS} from '@/lib/gameTypes';
import type {LessonRecipe} from '@/store/slices/lessonRecipes';
import {isMatchingBoard} from './matchingBoards';

const position = z.number().int().min(0);
const minWords = z.number().int().min(0).optional();
const wordAt = z.object({type: z.literal('word'), position});
const sentenceAt = z.object({type: z.literal('sentence'), position});

/**
 * One game of a recipe. `position` counts the lesson's words or sentences from 0. Fields that its game does not
 * know are dropped.
 */
export const RecipeStepSchema = z.discriminatedUnion('game', [
  z.object({game: z.literal('flashcard'), content: wordAt, minWords}),
  z.object({game: z.literal('quiz'), content: wordAt, minWords}),
  z.object({game: z.literal('translation'), content: sentenceAt, minWords}),
  z.object({
    game: z.literal('sorting'),
    content: sentenceAt,
    settings: z.object({language: z.enum(['native', 'target'])}),
    minWords,
  }),
  z.object({
    game: z.literal('conversation'),
    content: z.object({type: z.literal('dialogue')}),
    settings: z.object({mode: z.enum(['animation', 'test'])}),
    minWords,
  }),
  z.object({
    game: z.literal('listening'),
    content: z.object({type: z.enum(['word', 'sentence'])}),
    minWords,
  }),
  z.object({
    game: z.literal('matching'),
    content: z.object({
      type: z.literal('word'),
      options: z.array(position).refine(isMatchingBoard, 'no matching board has these words'),
    }),
    minWords,
  }),
]);
export type RecipeStep = z.infer<typeof RecipeStepSchema>;

export const LessonRecipesResponseSchema = z.object({
  schemaVersion: z.literal(1),
  recipes: z.record(z.string(), z.object({id: z.string(), steps: z.array(z.unknown())})),
});

const recipeKey = z.string().regex(/^[a-z0-9-]+$/);

/** A map whose keys count as numbers: "01" and "1" are the same. */
const byId = <Value extends z.ZodType>(value: Value, message: string) =>
  z.record(z.string(), value).refine(map => {
    const keys = Object.keys(map).map(idKey);
    return new Set(keys).size === keys.length;
  }, message);

export const LessonRecipeAssignmentSchema = z.object({
  byLesson: byId(
    byId(recipeKey, 'two keys name the same id'),
    'two keys name the same unit',
  ).optional(),
  byUnit: byId(recipeKey, 'two keys name the same id').optional(),
  default: recipeKey,
});
export type LessonRecipeAssignment = z.infer<typeof LessonRecipeAssignmentSchema>;

/** A number in digits without its leading zeros; any other text as it is. */
export const idKey = (text: string): string =>
  /^\d+$/.test(text) ? text.replace(/^0+(?=\d)/, '') : text;

/** A recipe has to let the learner earn crowns. */
export const MIN_SCORED_STEPS = 7;

export function isScoredStep(step: RecipeStep): boolean {
  if (step.game !== 'conversation') return SCORED_GAME_IDS.has(step.game);
  const isTest = step.settings.mode === 'test';
  return SCORED_GAME_IDS.has(isTest ? GAME_TYPES.DIALOGUE_GAME : GAME_TYPES.DIALOGUE);
}

export const meetsScoredFloor = (steps: LessonRecipe['steps']): boolean =>
  steps.filter(isScoredStep).length >= MIN_SCORED_STEPS;
