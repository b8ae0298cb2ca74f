import {useState} from 'react';
import type {CurriculumLevel} from '@/store/slices/curriculum';

const NO_UNITS: string[] = [];

type Choice = {
  languageKey: string;
  /** The stored level counts; before that the recommended one shows. */
  hasResolved: boolean;
  /** Shown at once, until the store has caught up. */
  overrideIndex: number | null;
};

/** Which level the path shows. */
export function useJourneyLevelSelection({
  curriculumLevels,
  isHydrating,
  languageKey,
  persistedLevelId,
  recommendedLevelIndex,
}: {
  curriculumLevels: readonly CurriculumLevel[];
  isHydrating: boolean;
  languageKey: string;
  persistedLevelId: string | undefined;
  recommendedLevelIndex: number;
}) {
  const findLevel = (id: string | undefined) =>
    curriculumLevels.findIndex(level => level.id === id);
  const storedLevelIndex = Math.max(0, findLevel(persistedLevelId));

  const [kept, keep] = useState<Choice>({languageKey, hasResolved: false, overrideIndex: null});
  let choice = kept;
  if (choice.languageKey !== languageKey) {
    choice = {languageKey, hasResolved: false, overrideIndex: null};
  }
  if (!choice.hasResolved && !isHydrating && recommendedLevelIndex === storedLevelIndex) {
    choice = {...choice, hasResolved: true};
  }
  if (choice.overrideIndex === storedLevelIndex) choice = {...choice, overrideIndex: null};
  if (choice !== kept) keep(choice);

  const isStoredShown = choice.hasResolved || recommendedLevelIndex < 0;
  const selectedLevelIndex =
    choice.overrideIndex ?? (isStoredShown ? storedLevelIndex : recommendedLevelIndex);
  const level = curriculumLevels[selectedLevelIndex];
  return {
    selectedLevelIndex,
    selectedLevelId: level?.id ?? 'beginner',
    selectedLevelUnitIds: level?.units ?? NO_UNITS,
    storedLevelIndex,
    onLevelSelected(levelId: string) {
      const overrideIndex = findLevel(levelId);
      if (overrideIndex >= 0) keep({languageKey, hasResolved: true, overrideIndex});
    },
  };
}
