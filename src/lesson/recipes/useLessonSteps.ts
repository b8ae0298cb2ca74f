import {useEffect, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {useAppStore} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {lessonRecipesSelectors} from '@/store/slices/lessonRecipes';
import {
  recipeCandidates,
  selectIsLessonRecipesEnabled,
  selectLessonRecipeAssignment,
  unitPosition,
} from './assignment';
import {builtInRecipe, type ContentCounts, chooseRecipe, type PlayedRecipe} from './chooseRecipe';

type Lesson = {unit: string; lesson: string};

/** Each report once in the app's life. */
const sentReports = new Set<string>();

/** The recipe of a lesson. It stays the same while the lesson runs, whatever is fetched meanwhile. */
export function useLessonSteps(lesson: Lesson, counts: ContentCounts): PlayedRecipe {
  const store = useAppStore();
  const key = `${lesson.unit}/${lesson.lesson}:${counts.words}:${counts.sentences}`;
  const choose = () => ({key, ...chooseFor(store.getState(), lesson, counts)});
  const [choice, setChoice] = useState(choose);
  let current = choice;
  if (choice.key !== key) {
    current = choose();
    setChoice(current);
  }
  const {recipe, report} = current;
  useEffect(() => {
    if (!report || sentReports.has(report)) return;
    sentReports.add(report);
    BugTracker.notify(new Error(report));
  }, [report]);
  return recipe;
}

function chooseFor(
  state: RootState,
  {unit, lesson}: Lesson,
  counts: ContentCounts,
): {recipe: PlayedRecipe; report?: string} {
  if (!selectIsLessonRecipesEnabled(state)) return {recipe: builtInRecipe(counts.words)};
  const position = unitPosition(unit, selectCurrentCurriculumUnitIds(state));
  const candidates = recipeCandidates(selectLessonRecipeAssignment(state), position, lesson);
  return chooseRecipe(candidates, lessonRecipesSelectors.selectRecipes(state), counts);
}
