import {getLessonNumberCode} from '@/content/game-content/lessonItems';
import {OFF_PATH_GAME_TYPES} from '@/lib/gameTypes';
import type {CompletedLesson} from '@/store/slices/profileProgress';
import {type DisplayUnit, isCoreLessonTile, type LessonTile} from './tiles/pathTiles';

/** A lesson by the unit's number and the lesson's code: 1 to 4 for vocabulary, 5 for speaking ... */
export type LessonId = CompletedLesson;
/** A lesson by its place in a list of units. Islands have none. */
export type LessonPosition = {unitIndex: number; lessonIndex: number};

/** Islands are extras: never the next lesson, and never progress on the path. */
export const isHighlightableLesson = ({gameType}: Pick<LessonTile, 'gameType'>): boolean =>
  !OFF_PATH_GAME_TYPES.has(gameType);

/** Nothing for a tile without a code of its own, such as the tutor's. */
export function getLessonIdAtPosition(
  tiles: readonly LessonTile[],
  index: number,
): number | undefined {
  const tile = tiles[index];
  if (!tile) return undefined;
  if (isCoreLessonTile(tile)) return tiles.slice(0, index + 1).filter(isCoreLessonTile).length;
  return Number(getLessonNumberCode(tile.gameType, '')) || undefined;
}

export function resolveLessonPosition(
  units: readonly DisplayUnit[],
  {unit, lesson}: LessonId,
): LessonPosition | undefined {
  const unitIndex = units.findIndex(({unitNumber}) => unitNumber === unit);
  const lessons = units[unitIndex]?.lessons ?? [];
  const lessonIndex = lessons.findIndex((_, i) => getLessonIdAtPosition(lessons, i) === lesson);
  return lessonIndex < 0 ? undefined : {unitIndex, lessonIndex};
}

export function toLessonId(
  units: readonly DisplayUnit[],
  position: LessonPosition | undefined,
): LessonId | undefined {
  const unit = position && units[position.unitIndex];
  const lesson = unit && getLessonIdAtPosition(unit.lessons, position.lessonIndex);
  return lesson ? {unit: unit.unitNumber, lesson} : undefined;
}
