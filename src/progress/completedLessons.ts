import {createSelector} from '@reduxjs/toolkit';
import {minTwoDigits} from '@/lib/numbers';
import {profileProgressSelectors} from '@/store/slices/profileProgress';

/** Every lesson with a crown: unit and lesson code, "0103". */
export const getCompletedUnitLessonIds = createSelector(
  [profileProgressSelectors.selectUnitCrowns],
  unitCrowns =>
    Object.entries(unitCrowns ?? {}).flatMap(([unit, lessons]) =>
      Object.entries(lessons ?? {}).flatMap(([lesson, crowns]) =>
        Number(crowns) > 0 ? minTwoDigits(Number(unit)) + minTwoDigits(Number(lesson)) : [],
      ),
    ),
);
