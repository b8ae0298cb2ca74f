import {useState} from 'react';
import {MAX_SELECTED_FLASHCARD_UNITS} from '@/review/reviewAnalytics';

/** The units that the learner has picked for a flashcard review. A single unit needs no choice. */
export function useFlashcardUnitSelection(unitIds: readonly string[]) {
  const [chosen, setChosen] = useState<readonly string[]>([]);
  const selectedUnits = unitIds.length === 1 ? unitIds : chosen;
  const isAtCap = selectedUnits.length >= MAX_SELECTED_FLASHCARD_UNITS;
  const isSelected = (unit: string) => selectedUnits.includes(unit);
  return {
    selectedUnits,
    isSelected,
    isRowDisabled: (unit: string) => isAtCap && !isSelected(unit),
    isAtCap,
    toggle(unit: string) {
      if (isSelected(unit)) setChosen(chosen.filter(other => other !== unit));
      else if (!isAtCap) setChosen([...chosen, unit]);
    },
    reset: () => setChosen(units => (units.length ? [] : units)),
  };
}
