import {isPlainRecord} from '@/lib/isPlainRecord';
import {buildCurriculumKey} from '@/store/slices/curriculum';
import type {EquivalentUnitGroup, UnitCrowns} from '@/store/slices/profileProgress';

type ResolvedCrowns = {crowns: number; isGhost: boolean};

const NO_UNITS: ReadonlySet<string | number> = new Set();

/**
 * The crowns that a lesson shows. Without crowns of its own it borrows "ghost" crowns from a unit that
 * teaches the same, but only when the course no longer shows that unit.
 */
export function resolveLessonCrowns(
  unitCrowns: UnitCrowns,
  groups: readonly EquivalentUnitGroup[],
  unitId: string,
  lessonCode: string,
  displayedUnitIds: ReadonlySet<string | number> = NO_UNITS,
): ResolvedCrowns {
  const crownsIn = (id: string | number) => {
    const crowns = unitCrowns[id]?.[lessonCode];
    return typeof crowns === 'number' ? crowns : 0;
  };
  const own = crownsIn(unitId);
  if (own > 0) return {crowns: own, isGhost: false};

  const partners = groups.find(({unitIds}) => unitIds.includes(unitId))?.unitIds ?? [];
  const hidden = partners.filter(id => id !== unitId && !displayedUnitIds.has(id));
  const borrowed = Math.max(0, ...hidden.map(crownsIn));
  return {crowns: borrowed, isGhost: borrowed > 0};
}

/** Some records hold the crowns of several courses, each under its curriculum key. */
export function selectUnitCrownsForCourse(
  unitCrowns: UnitCrowns,
  native: string,
  target: string,
): UnitCrowns {
  const ofCourse: unknown = unitCrowns[buildCurriculumKey(native, target)];
  return isPlainRecord(ofCourse) ? (ofCourse as UnitCrowns) : unitCrowns;
}
