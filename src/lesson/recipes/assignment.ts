import {createSelector} from '@reduxjs/toolkit';
import {evaluationContext} from '@/config/remote/evaluationContext';
import {
  type EvaluationContext,
  evaluateRuleSet,
  resolveEnabledConfig,
} from '@/config/remote/ruleSet';
import {selectRemoteConfig} from '@/config/remote/selectors';
import {idKey, type LessonRecipeAssignment, LessonRecipeAssignmentSchema} from './recipeSchemas';

/** Also the name of the built-in recipe. */
export const DEFAULT_RECIPE = 'vocab-default';

export const selectIsLessonRecipesEnabled = createSelector(
  [selectRemoteConfig],
  ({lessonRecipesEnabled}) =>
    resolveEnabledConfig(lessonRecipesEnabled, evaluationContext()).enabled,
);

export const selectLessonRecipeAssignment = createSelector(
  [selectRemoteConfig],
  ({lessonRecipeAssignment}) =>
    resolveLessonRecipeAssignment(lessonRecipeAssignment, evaluationContext(), {
      default: DEFAULT_RECIPE,
    }),
);

export function resolveLessonRecipeAssignment(
  ruleSet: unknown,
  context: EvaluationContext,
  fallback: LessonRecipeAssignment,
): LessonRecipeAssignment {
  const {success, data} = LessonRecipeAssignmentSchema.safeParse(
    evaluateRuleSet(ruleSet, context, undefined),
  );
  return success ? data : fallback;
}

/** Assignments name a unit by its place on the course path, from 1. */
export function unitPosition(unit: string, unitIds: readonly string[]): string | undefined {
  const index = unitIds.findIndex(id => idKey(id) === idKey(unit));
  return index < 0 ? undefined : String(index + 1);
}

export type RecipeCandidate = {
  id: string;
  source: 'remote-lesson' | 'remote-unit' | 'remote-default';
};

/** The recipes that a lesson should play, the most specific first. */
export function recipeCandidates(
  assignment: LessonRecipeAssignment,
  position: string | undefined,
  lesson: string,
): RecipeCandidate[] {
  const {byLesson, byUnit} = assignment;
  const ofUnit = position === undefined ? undefined : entryOf(byLesson, position);
  const picks = [
    {id: entryOf(ofUnit, lesson), source: 'remote-lesson'},
    {
      id: position === undefined ? undefined : entryOf(byUnit, position),
      source: 'remote-unit',
    },
    {id: assignment.default, source: 'remote-default'},
  ] as const;
  const candidates: RecipeCandidate[] = [];
  for (const {id, source} of picks) {
    if (id && !candidates.some(other => other.id === id)) candidates.push({id, source});
  }
  return candidates;
}

const entryOf = <Value>(map: Record<string, Value> | undefined, id: string): Value | undefined =>
  Object.entries(map ?? {}).find(([key]) => idKey(key) === idKey(id))?.[1];
