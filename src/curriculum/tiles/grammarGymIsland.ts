import {GAME_TYPES} from '@/lib/gameTypes';
import {getAITutorTileRowIndex} from './aiTutorIsland';
import type {resolveLessonCrowns} from './lessonCrowns';
import {
  attachIslandTile,
  type DisplayUnit,
  getIslandTileAtRow,
  IC_GRAMMAR_EXERCISE_FILL,
  MAX_CROWNS_PER_LESSON,
} from './pathTiles';

/** Where the tutor's island stands, or the next free side of the path below it. */
export function getGrammarGymTileRowIndex(unit: DisplayUnit): number {
  const row = getAITutorTileRowIndex(unit.lessons);
  return getIslandTileAtRow(unit, row) ? row + 2 : row;
}

export function attachGrammarGymNodeToUnits({
  units,
  unitIds,
  gymUnitIds,
  getProgress,
  title,
}: {
  units: DisplayUnit[];
  /** The same units as `units`, in the same order. */
  unitIds: readonly string[];
  gymUnitIds: ReadonlySet<string>;
  getProgress: (unitId: string) => ReturnType<typeof resolveLessonCrowns>;
  title: string;
}): DisplayUnit[] {
  return units.map((unit, index) => {
    const unitId = unitIds[index];
    if (!unitId || !gymUnitIds.has(unitId)) return unit;
    return attachIslandTile(unit, getGrammarGymTileRowIndex(unit), {
      gameType: GAME_TYPES.GRAMMAR_GYM,
      icon: IC_GRAMMAR_EXERCISE_FILL,
      title,
      maxCrowns: MAX_CROWNS_PER_LESSON,
      ...getProgress(unitId),
    });
  });
}
