import {padToTwoDigits} from '@/lib/unitIds';
import type {LessonId, LessonPosition} from '../lessonPosition';
import {findRecommendedLesson} from '../recommendedLesson';
import {type DisplayUnit, isCoreLessonTile, type LessonTile} from './pathTiles';

/** A pressed tile, as it was when the path was drawn. */
export type LessonSelection = {
  crowns: number;
  gameType: string;
  icon?: string;
  isGhost: boolean;
  isRecommended: boolean;
  /** "01" to "04"; only vocabulary lessons have one. */
  lessonId?: string;
  lessonTitle: string;
  maxCrowns: number;
  /** A curriculum id, "61". */
  unitId: string;
  unitIndex: number;
  unitTitle: string;
};

/** Whether the learner would skip open lessons of the level by taking this row. */
export function hasIncompletePreviousLessons(
  units: readonly DisplayUnit[],
  unitIndex: number,
  row: number,
  recommended: LessonPosition | null | undefined,
): boolean {
  if (
    recommended &&
    (unitIndex < recommended.unitIndex ||
      (unitIndex === recommended.unitIndex && row <= recommended.lessonIndex))
  ) {
    return false;
  }
  const isOpen = ({crowns}: LessonTile) => !crowns;
  return (
    units.slice(0, unitIndex).some(({lessons}) => lessons.some(isOpen)) ||
    (units[unitIndex]?.lessons.slice(0, row).some(isOpen) ?? false)
  );
}

type Presses = {
  /** Says whether it has taken care of the press. */
  interceptTilePress?: (selection: LessonSelection) => boolean;
  onLessonSelect: (selection: LessonSelection) => void;
  onRequestSkipLesson: (selection: LessonSelection) => void;
};

/** Gives every tile and island what a tap on it does. */
export function attachOnPressToUnits({
  interceptTilePress,
  isGlobalRecommendation = false,
  onLessonSelect,
  onRequestSkipLesson,
  recommendedLessonId,
  selectedLevelUnitIds,
  units,
}: Presses & {
  isGlobalRecommendation?: boolean;
  recommendedLessonId?: LessonId | null;
  /** The same units as `units`, in the same order. */
  selectedLevelUnitIds: readonly string[];
  units: DisplayUnit[];
}): DisplayUnit[] {
  const recommended = findRecommendedLesson(units, recommendedLessonId, isGlobalRecommendation);

  return units.map((unit, unitIndex) => {
    const withPress = (
      tile: LessonTile,
      row: number,
      details: Partial<LessonSelection> = {},
    ): LessonTile => {
      const selection: LessonSelection = {
        crowns: tile.crowns || 0,
        gameType: tile.gameType,
        icon: tile.icon,
        isGhost: tile.isGhost ?? false,
        isRecommended: false,
        lessonTitle: tile.title || '',
        maxCrowns: tile.maxCrowns || 0,
        unitId: selectedLevelUnitIds[unitIndex] ?? '',
        unitIndex,
        unitTitle: unit.title,
        ...details,
      };
      const onPress = () => {
        if (interceptTilePress?.(selection)) return;
        if (hasIncompletePreviousLessons(units, unitIndex, row, recommended)) {
          onRequestSkipLesson(selection);
        } else {
          onLessonSelect(selection);
        }
      };
      return {...tile, onPress};
    };

    let coreLessons = 0;
    const lessons = unit.lessons.map((tile, row) => {
      const isRecommended = recommended?.unitIndex === unitIndex && recommended.lessonIndex === row;
      const lessonId = isCoreLessonTile(tile) ? {lessonId: padToTwoDigits(++coreLessons)} : {};
      const island = tile.secondTile;
      return {
        ...withPress(tile, row, {isRecommended, ...lessonId}),
        ...(island && {
          secondTile: withPress(island, row, {icon: island.icon || tile.icon}),
        }),
      };
    });
    return {
      ...unit,
      lessons,
      ...(unit.trailingPathRows && {
        trailingPathRows: unit.trailingPathRows.map(
          island => island && withPress(island, unit.lessons.length),
        ),
      }),
    };
  });
}
