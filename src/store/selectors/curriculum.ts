import {createSelector} from '@reduxjs/toolkit';
import type {CurriculumUnitId} from '@/lib/unitIds';
import type {RootState} from '../rootReducer';
import {selectNativeLanguage, selectTargetLanguage} from '../slices/auth';
import {buildCurriculumKey, type Curriculum} from '../slices/curriculum';

export const selectCurriculumForLanguage = (
  {curriculum}: RootState,
  native: string | null | undefined,
  target: string | null | undefined,
): Curriculum | undefined =>
  native && target ? curriculum.curriculums[buildCurriculumKey(native, target)] : undefined;

export const selectCurrentCurriculum = (state: RootState): Curriculum | undefined =>
  selectCurriculumForLanguage(state, selectNativeLanguage(state), selectTargetLanguage(state));

const NO_UNITS: CurriculumUnitId[] = [];

/** The units of the learner's course in the order of the path, as the curriculum writes them: "1". */
export const selectCurrentCurriculumUnitIds = createSelector(
  [selectCurrentCurriculum],
  (curriculum): CurriculumUnitId[] =>
    curriculum?.levels?.length ? curriculum.levels.flatMap(({units}) => units ?? []) : NO_UNITS,
);

export const selectCurriculumLoading = ({curriculum}: RootState): boolean => curriculum.isLoading;
export const selectCurriculumError = ({curriculum}: RootState): unknown => curriculum.error;
