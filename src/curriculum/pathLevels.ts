import {createSelector} from '@reduxjs/toolkit';
import {selectRestrictedUnits} from '@/content/selectors/unitContent';
import {unitNumber} from '@/lib/unitIds';
import {selectCurriculumForLanguage} from '@/store/selectors/curriculum';
import type {CurriculumLevel} from '@/store/slices/curriculum';

const NO_LEVELS: CurriculumLevel[] = [];

/** The numbers of the units that the learner's organisation has barred. It counts them from 0. */
export const selectBarredUnits = createSelector(
  [selectRestrictedUnits],
  (restrictedUnits): ReadonlySet<number> =>
    new Set((restrictedUnits ?? []).map(index => Number(index) + 1)),
);

/**
 * The levels as the path shows them: without the barred units, and without a level that has no others.
 * Positions in analytics and links count the whole curriculum (`selectCurrentCurriculumUnitIds`).
 */
export const selectPathLevels = createSelector(
  [selectCurriculumForLanguage, selectBarredUnits],
  (curriculum, barred): CurriculumLevel[] => {
    if (!curriculum?.levels?.length) return NO_LEVELS;
    return curriculum.levels.flatMap(level => {
      const units = (level.units ?? []).filter(unitId => !barred.has(unitNumber(unitId)));
      const isBarred = units.length === 0 && level.units?.length > 0;
      return isBarred ? [] : {...level, units};
    });
  },
);

/** The units of the path in their order, level after level. */
export const selectPathUnitIds = createSelector([selectPathLevels], levels =>
  levels.flatMap(({units}) => units),
);
