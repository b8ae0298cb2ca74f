/*
 * Places the tutor's tile beside the path of the units that have a tutor node. The row is worked
 * out from the unit's own lessons, and the tile's crowns from whether the node is completed. A
 * unit without a node is returned as the same object.
 */
import type {AITutorPathNode} from '@/ai-tutor/lessons/selectors';
import {GAME_TYPE_AI_TUTOR, GAME_TYPES} from '@/lib/gameTypes';
import {normalizeUnitId} from '@/lib/unitIds';
import {attachSecondTile, type DisplayUnit, IC_TUTOR_FILL, type LessonTile} from './pathTiles';

const ROW_AFTER_CORE_LESSONS = 4;

/** The tutor follows speaking. Only odd rows have room for an island. */
export function getAITutorTileRowIndex(lessons: readonly LessonTile[]): number {
  const speakingRow = lessons.findIndex(({gameType}) => gameType === GAME_TYPES.SPEAKING);
  const row = speakingRow < 0 ? ROW_AFTER_CORE_LESSONS : speakingRow + 1;
  // Speaking at index 4 gives row 5, which is odd already; at index 5 it gives 6, which moves on
  // to 7. Without speaking, 4 becomes 5.
  return row % 2 === 0 ? row + 1 : row;
}

export function attachAITutorNodeToUnits({
  nodesByUnitId,
  onImpression,
  unitIds,
  units,
}: {
  nodesByUnitId: Record<string, AITutorPathNode>;
  onImpression: (unitId: string) => void;
  /** The same units as `units`, in the same order. */
  unitIds: readonly string[];
  units: DisplayUnit[];
}): DisplayUnit[] {
  return units.map((unit, position) => {
    const unitId = normalizeUnitId(unitIds[position] ?? '');
    const node = nodesByUnitId[unitId];
    if (!node) return unit;
    const lessons = attachSecondTile(unit.lessons, getAITutorTileRowIndex(unit.lessons), {
      gameType: GAME_TYPE_AI_TUTOR,
      icon: IC_TUTOR_FILL,
      title: node.title,
      crowns: node.isCompleted ? 1 : 0,
      maxCrowns: 1,
      onImpression: () => onImpression(unitId),
    });
    return {...unit, lessons};
  });
}
