import {createSelector} from '@reduxjs/toolkit';
import {selectUniqueCourseLanguages} from '@/config/remote/selectors';
import {parseContentId} from '@/lib/contentIds';
import {normalizeUnitId} from '@/lib/unitIds';
import {useAppSelector} from '@/store/hooks';
import type {RootState} from '@/store/rootReducer';
import type {WeakVocabItem} from '@/store/slices/termsToPractice';
import {uiSelectors} from '@/store/slices/ui';
import {isUniqueCourseId} from '../favorites/savedWordLists';

const selectAllItems = (state: RootState) => state.termsToPractice.items;

/** Null while not known. */
export const selectWeakVocabItems = createSelector(
  [selectAllItems],
  items => items?.filter(({wordId}) => isPractisable(wordId)) ?? null,
);
export const selectIsWeakVocabLoading = (state: RootState) => state.termsToPractice.isLoading;
export const selectTermsToPracticeCount = (state: RootState): number | null =>
  selectWeakVocabItems(state)?.length ?? null;
export const selectHasTermsToPractice = (state: RootState): boolean =>
  !!selectTermsToPracticeCount(state);
export const selectTermsToPracticeBadgeText = (state: RootState): string | null =>
  selectTermsToPracticeCount(state)?.toString() ?? null;

export const sortByMistakeCount = (items: readonly WeakVocabItem[]): WeakVocabItem[] =>
  [...items].sort((a, b) => (b.mistakeCount ?? 0) - (a.mistakeCount ?? 0));

/** For words of a unique course there is no exercise; only that course's exam asks for them. */
export function isPractisable(wordId: string): boolean {
  const id = parseContentId(wordId);
  return !id || !isUniqueCourseId(id);
}

/** By the unit's number ("1"), most mistakes first. */
export function groupWeakVocabByUnit(
  items: readonly WeakVocabItem[],
): ReadonlyMap<string, WeakVocabItem[]> {
  const byUnit = new Map<string, WeakVocabItem[]>();
  for (const item of items) {
    const unit = typeof item.wordId === 'string' && parseContentId(item.wordId)?.unit;
    if (!unit) continue;
    const unitId = normalizeUnitId(unit);
    byUnit.set(unitId, [...(byUnit.get(unitId) ?? []), item]);
  }
  for (const [unitId, ofUnit] of byUnit) byUnit.set(unitId, sortByMistakeCount(ofUnit));
  return byUnit;
}

export const selectWeakVocabByUnit = createSelector([selectWeakVocabItems], items =>
  groupWeakVocabByUnit(items ?? []),
);
const selectUniqueCourseVocabByUnit = createSelector([selectAllItems], items =>
  groupWeakVocabByUnit(items?.filter(({wordId}) => !isPractisable(wordId)) ?? []),
);

/** All weak words. Those of units that the course no longer has count in the total. */
export const useWeakVocabByUnit = () => ({
  grouped: useAppSelector(selectWeakVocabByUnit),
  total: useAppSelector(selectTermsToPracticeCount) ?? 0,
  uniqueCoursePrefixes: useAppSelector(selectUniqueCourseLanguages),
});

const NO_ITEMS: WeakVocabItem[] = [];

/** The unit's words that the learner got wrong lately. */
export const useWeakVocabForUnit = (unit?: string): WeakVocabItem[] =>
  useAppSelector(state =>
    unit ? (selectWeakVocabByUnit(state).get(normalizeUnitId(unit)) ?? NO_ITEMS) : NO_ITEMS,
  );

/** The same for what is played: an exam of the unique course asks for that course's words. */
export function selectWeakVocabToAsk(state: RootState, unit = ''): WeakVocabItem[] {
  const isUniqueCourse = uiSelectors.selectIsUniqueCourse(state);
  const byUnit = (isUniqueCourse ? selectUniqueCourseVocabByUnit : selectWeakVocabByUnit)(state);
  return byUnit.get(normalizeUnitId(unit)) ?? NO_ITEMS;
}

export type WeakVocabUnit = {unitId: string; title: string; count: number};

/** The units of the course that have weak words, in the order of the path. */
export const buildUnitRows = (
  grouped: ReadonlyMap<string, WeakVocabItem[]>,
  curriculumUnitIds: readonly string[],
  getTitle: (unitId: string) => string,
): WeakVocabUnit[] =>
  curriculumUnitIds.map(normalizeUnitId).flatMap(unitId => {
    const count = grouped.get(unitId)?.length;
    return count ? [{unitId, title: getTitle(unitId), count}] : [];
  });
