import {getAllLearntUnits} from '@/content/selectors/learntContent';
import {normalizeUnitId} from '@/lib/unitIds';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {useLabels} from '@/ui/texts/useLabels';
import {selectUnitLabels} from './tiles/selectUnitData';

/** The units of the course with learnt lessons; ids may be given with or without leading zeros. */
export function useReviewUnits() {
  const curriculumUnitIds = useAppSelector(selectCurrentCurriculumUnitIds);
  const learntUnits = useAppSelector(getAllLearntUnits);
  const labels = useLabels();
  const titles = useAppSelector(selectUnitLabels);
  const getLearntLessonsForUnit = (unitId: string): string[] | undefined =>
    learntUnits?.[normalizeUnitId(unitId)];
  return {
    curriculumUnitIds,
    unitIds: curriculumUnitIds.filter(unitId => getLearntLessonsForUnit(unitId)?.length),
    getLearntLessonsForUnit,
    getTitleForUnit: (unitId: string): string =>
      titles[normalizeUnitId(unitId)] || labels[`units_txt_unit${unitId}`] || unitId,
  };
}
