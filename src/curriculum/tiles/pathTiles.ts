import type {ImageSourcePropType} from 'react-native';

/** The icon of a tile names what it is; `BlockIcon` draws it. */
export const IC_BOOK_CLOSED = 'IC_BOOK_CLOSED';
export const IC_WEB_FILL = 'IC_WEB_FILL';
export const IC_SPEAKING_FILL = 'IC_SPEAKING_FILL';
export const IC_EXAM_FILL = 'IC_EXAM_FILL';
export const IC_WRITING_FILL = 'IC_WRITING_FILL';
export const IC_GRAMMAR_FILL = 'IC_GRAMMAR_FILL';
export const IC_FLASHCARDS_FILL = 'IC_FLASHCARDS_FILL';
export const IC_TUTOR_FILL = 'IC_TUTOR_FILL';
export const IC_GRAMMAR_EXERCISE_FILL = 'IC_GRAMMAR_EXERCISE_FILL';

export const MAX_CROWNS_PER_LESSON = 3;
/** The height of a row of the path, also of a unit's header in all scroll arithmetic. */
export const JOURNEY_PATH_HEIGHT = 112;
/** How much of the window's width the path takes. */
export const SCREEN_WIDTH_RATIO = 0.8;

export type LessonTile = {
  gameType: string;
  /** A numbered vocabulary lesson has the book, and nothing else has it. */
  icon: string;
  title: string;
  crowns: number;
  maxCrowns: number;
  /** The crowns were earned in another unit with the same lessons, which the course no longer shows. */
  isGhost?: boolean;
  /** An island beside the path, in the same row. */
  secondTile?: LessonTile;
  onPress?: () => void;
  onImpression?: () => void;
};

export type DisplayUnit = {
  image: ImageSourcePropType;
  /** The tiles on the path, one for each row. */
  lessons: LessonTile[];
  title: string;
  unitNumber: number;
  /** Islands below the last lesson, one for each further row; null is a row without one. */
  trailingPathRows?: (LessonTile | null)[];
};

export const isCoreLessonTile = ({icon}: Pick<LessonTile, 'icon'>): boolean =>
  icon === IC_BOOK_CLOSED;

export const attachSecondTile = (
  tiles: LessonTile[],
  row: number,
  tile: LessonTile,
): LessonTile[] =>
  tiles[row]
    ? tiles.map((rowTile, i) => (i === row ? {...rowTile, secondTile: tile} : rowTile))
    : tiles;

/** Puts an island into a row of the unit; the row may lie below the last lesson. */
export function attachIslandTile(unit: DisplayUnit, row: number, tile: LessonTile): DisplayUnit {
  const trailingRow = row - unit.lessons.length;
  if (trailingRow < 0) return {...unit, lessons: attachSecondTile(unit.lessons, row, tile)};
  const rows = [...(unit.trailingPathRows ?? [])];
  while (rows.length < trailingRow) rows.push(null);
  rows[trailingRow] = tile;
  return {...unit, trailingPathRows: rows};
}

export function getIslandTileAtRow(unit: DisplayUnit, row: number): LessonTile | undefined {
  const {lessons, trailingPathRows} = unit;
  return row < lessons.length
    ? lessons[row]?.secondTile
    : (trailingPathRows?.[row - lessons.length] ?? undefined);
}
