import {FeatureFlagService} from '@/config/flags/featureFlagService';
import {resolveLessonCrowns, selectUnitCrownsForCourse} from '@/curriculum/tiles/lessonCrowns';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import type {UnitCrowns} from '@/store/slices/profileProgress';

/** A repeated lesson never lowers its crowns, and may keep those of a unit that taught the same. */
export function resolveBestLessonCrowns(
  state: RootState,
  unit: number | null | undefined,
  lesson: number | null | undefined,
  newCrowns: number,
  isUniqueCourse: boolean,
): number {
  if (isUniqueCourse || unit == null || lesson == null) return newCrowns;
  const {auth, profileProgress} = state;
  const shownUnits = new Set(selectCurrentCurriculumUnitIds(state));
  const canBorrow = shownUnits.size > 0 && FeatureFlagService.getBoolean('ghostCrownsEnabled');
  const held = resolveLessonCrowns(
    selectUnitCrownsForCourse(profileProgress.unitCrowns, auth.nativeLanguage, auth.targetLanguage),
    canBorrow ? profileProgress.equivalentUnitGroups : [],
    String(unit),
    String(lesson),
    shownUnits,
  );
  return Math.max(newCrowns, held.crowns);
}

export const constructUpdatedCourseCrowns = (
  courseCrowns: UnitCrowns,
  {unit, lesson, crowns}: {unit: number; lesson: number; crowns: number},
): UnitCrowns => ({...courseCrowns, [unit]: {...courseCrowns[unit], [lesson]: crowns}});
