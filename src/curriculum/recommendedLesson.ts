import {VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import type {CurriculumLevel} from '@/store/slices/curriculum';
import type {UnitCrowns} from '@/store/slices/profileProgress';
import {
  isHighlightableLesson,
  type LessonId,
  type LessonPosition,
  resolveLessonPosition,
  toLessonId,
} from './lessonPosition';
import type {DisplayUnit, LessonTile} from './tiles/pathTiles';

// The next lesson is found in one of two ways. Per level: the first open lesson after the last finished
// one, from the start again at the level's end. Anchored: the lesson after the one finished last, in the
// whole course; a learner who repeats something goes on from there.

type PathEntry = LessonPosition & {tile: LessonTile};

const pathEntries = (units: readonly DisplayUnit[]): PathEntry[] =>
  units.flatMap(({lessons}, unitIndex) =>
    lessons
      .map((tile, lessonIndex) => ({unitIndex, lessonIndex, tile}))
      .filter(({tile}) => isHighlightableLesson(tile)),
  );

const isDone = ({tile}: PathEntry) => tile.crowns > 0;

/** The recommended lesson among these units. Anchored, it is the given one, or none when it lies elsewhere. */
export function findRecommendedLesson(
  units: readonly DisplayUnit[],
  recommendedLessonId?: LessonId | null,
  isAnchored = false,
): LessonPosition | undefined {
  if (isAnchored) {
    return recommendedLessonId ? resolveLessonPosition(units, recommendedLessonId) : undefined;
  }
  const entries = pathEntries(units);
  const lastDone = entries.findLastIndex(isDone);
  const next =
    entries.slice(lastDone + 1).find(entry => !isDone(entry)) ??
    entries.find(entry => !isDone(entry));
  return next && {unitIndex: next.unitIndex, lessonIndex: next.lessonIndex};
}

/**
 * The lesson after the anchor, finished or not; after the last one of these units the first lesson of
 * the unit that follows in the course.
 */
export function getNextPathLessonId(
  units: readonly DisplayUnit[],
  courseUnitNumbers: readonly number[],
  anchor: LessonId,
): LessonId | undefined {
  const position = resolveLessonPosition(units, anchor);
  if (!position) return undefined;
  const next = pathEntries(units).find(
    ({unitIndex, lessonIndex}) =>
      unitIndex > position.unitIndex ||
      (unitIndex === position.unitIndex && lessonIndex > position.lessonIndex),
  );
  if (next) return toLessonId(units, next);

  const place = courseUnitNumbers.indexOf(units.at(-1)?.unitNumber ?? Number.NaN);
  const nextUnit = place < 0 ? undefined : courseUnitNumbers[place + 1];
  return nextUnit === undefined ? undefined : {unit: nextUnit, lesson: 1};
}

/** The first vocabulary lesson of the course without crowns. */
export function getFirstIncompleteLessonId(
  courseUnitNumbers: readonly number[],
  unitCrowns: UnitCrowns,
): LessonId | undefined {
  for (const unit of courseUnitNumbers) {
    const lesson = VOCABULARY_LESSON_CODES.find(code => !unitCrowns[unit]?.[code]);
    if (lesson) return {unit, lesson};
  }
  return undefined;
}

export type Recommendation = {
  /** The recommendation counts for the whole course, not for the level looked at. */
  isGlobalRecommendation: boolean;
  recommendedLessonId: LessonId | null;
  /** -1 without a global recommendation. */
  recommendedLevelIndex: number;
};

const NO_RECOMMENDATION: Recommendation = {
  isGlobalRecommendation: false,
  recommendedLessonId: null,
  recommendedLevelIndex: -1,
};

export const findLevelOfUnit = (levels: readonly CurriculumLevel[], unit: string | number) =>
  levels.findIndex(({units}) => units.some(unitId => Number(unitId) === Number(unit)));

/** The one recommendation of the whole course, where there is one. */
export function useGlobalRecommendation({
  allUnitIdsInOrder,
  curriculumLevels,
  filteredAnchorLevelUnits,
  isAnchorFlagEnabled,
  lastCompletedLesson,
  unitCrowns,
}: {
  allUnitIdsInOrder: readonly string[];
  curriculumLevels: readonly CurriculumLevel[];
  /** The level of the lesson finished last, as the path shows it. */
  filteredAnchorLevelUnits: readonly DisplayUnit[];
  isAnchorFlagEnabled: boolean;
  lastCompletedLesson: LessonId | null;
  unitCrowns: UnitCrowns;
}): Recommendation {
  'use memo';
  if (!isAnchorFlagEnabled) return NO_RECOMMENDATION;
  const courseUnitNumbers = allUnitIdsInOrder.map(Number);
  const anchorPosition =
    lastCompletedLesson && resolveLessonPosition(filteredAnchorLevelUnits, lastCompletedLesson);
  const anchorTile =
    anchorPosition &&
    filteredAnchorLevelUnits[anchorPosition.unitIndex]?.lessons[anchorPosition.lessonIndex];
  const recommendedLessonId =
    lastCompletedLesson && anchorTile && anchorTile.crowns > 0
      ? getNextPathLessonId(filteredAnchorLevelUnits, courseUnitNumbers, lastCompletedLesson)
      : getFirstIncompleteLessonId(courseUnitNumbers, unitCrowns);
  const unit = (recommendedLessonId ?? lastCompletedLesson)?.unit;
  return {
    isGlobalRecommendation: true,
    recommendedLessonId: recommendedLessonId ?? null,
    recommendedLevelIndex: unit === undefined ? -1 : findLevelOfUnit(curriculumLevels, unit),
  };
}
