import {createSelector} from '@reduxjs/toolkit';
import {selectRestrictedChatbotUnits} from '@/content/dialogue-trainer/selectors';
import {selectRestrictedUnits} from '@/content/selectors/unitContent';
import {padToTwoDigits, unitNumberAt} from '@/lib/unitIds';
import type {RootState} from '@/store/rootReducer';
import {
  selectAllUnitLabels,
  selectChatbotUnitLabels,
  selectUniqueCourseLabels,
} from '@/store/selectors/labels';
import {selectUniqueCourseEligibility} from '@/store/selectors/languages';

export type SearchEntry = {
  kind: 'unit' | 'uniqueCourse' | 'dialogue';
  /** Of the unit or dialogue, from 1. */
  number: number;
  title?: string;
  /** The learner's organisation withholds it. */
  isHidden: boolean;
};

/** The units of the path. Where the language pair has a unique course, that comes first. */
const selectUnitEntries = createSelector(
  [
    selectAllUnitLabels,
    selectRestrictedUnits,
    selectUniqueCourseEligibility,
    selectUniqueCourseLabels,
  ],
  (units, restricted, hasUniqueCourse, uniqueCourse): SearchEntry[] => [
    ...(hasUniqueCourse ? uniqueCourse : []).map(({title}, index) => ({
      kind: 'uniqueCourse' as const,
      number: index + 1,
      title,
      isHidden: false,
    })),
    ...units.map(({title, unit}) => ({
      kind: 'unit' as const,
      number: unitNumberAt(unit),
      title,
      isHidden: restricted?.includes(Number(unit)) ?? false,
    })),
  ],
);

const selectDialogueEntries = createSelector(
  [selectChatbotUnitLabels, selectRestrictedChatbotUnits],
  (titles, restricted): SearchEntry[] =>
    titles.map((title, index) => ({
      kind: 'dialogue',
      number: index + 1,
      title,
      isHidden: restricted.includes(`chat${padToTwoDigits(index)}`),
    })),
);

export const selectSearchEntries = (state: RootState, isSearchUnit: boolean) =>
  isSearchUnit ? selectUnitEntries(state) : selectDialogueEntries(state);

/** Without a text all of them, otherwise those with the text anywhere in their title. */
export function findEntries(entries: SearchEntry[], searchText: string): SearchEntry[] {
  if (!searchText) return entries;
  const wanted = searchText.toLowerCase();
  return entries.filter(({title}) => title?.toLowerCase().includes(wanted));
}
