import {selectSpecificNativeWords} from '@/content/selectors/unitContent';
import type {RootState} from '@/store/rootReducer';
import {uiSelectors} from '@/store/slices/ui';

/** The words of the unit that is open, by lesson. */
export const selectOpenUnitWords = (state: RootState, unit: string) =>
  selectSpecificNativeWords(state, unit, uiSelectors.selectIsUniqueCourse(state));

/** How many words a lesson teaches, for lessons from 1. */
export const getVocabularySize = (state: RootState, unit: string, lesson: number): number =>
  Object.keys(selectOpenUnitWords(state, unit)[lesson - 1] ?? {}).length;
