import {GAME_TYPE_AI_TUTOR, GAME_TYPES, OFF_PATH_GAME_TYPES} from '@/lib/gameTypes';
import type {Theme} from '@/ui/theme/theme';

export type ProgressIndicator = 'crowns' | 'checkmark';
type TileVariant = 'tileBlue' | 'tileGreen' | 'tilePurple' | 'tilePink';
export type BlockVariant = TileVariant | 'inactive' | 'empty';

export type PathNodeBehavior = {
  /** With ghost crowns it says that the unit has new content. */
  announcesNewContent: boolean;
  /** Its crowns are part of the unit's and the level's sums. */
  countsTowardCrowns: boolean;
  progressIndicator: ProgressIndicator;
  tileVariant: TileVariant;
  /** It stands beside the path, as an island. */
  isOffPath: boolean;
};
type Behavior = Omit<PathNodeBehavior, 'isOffPath'>;

const LESSON: Behavior = {
  announcesNewContent: true,
  countsTowardCrowns: true,
  progressIndicator: 'crowns',
  tileVariant: 'tileBlue',
};
const PAGE: Behavior = {...LESSON, countsTowardCrowns: false, progressIndicator: 'checkmark'};
const EXTRA: Behavior = {...PAGE, announcesNewContent: false};

const BEHAVIORS: Readonly<Record<string, Behavior>> = {
  [GAME_TYPES.GRAMMAR]: PAGE,
  [GAME_TYPES.CULTURE_NOTE]: {...PAGE, tileVariant: 'tileGreen'},
  [GAME_TYPES.FLASHCARD_REVIEW]: {...EXTRA, tileVariant: 'tilePurple'},
  [GAME_TYPE_AI_TUTOR]: {...EXTRA, tileVariant: 'tilePink'},
  [GAME_TYPES.GRAMMAR_GYM]: {...EXTRA, tileVariant: 'tilePink'},
};

export const getPathNodeBehavior = (gameType: string): PathNodeBehavior => ({
  ...(BEHAVIORS[gameType] ?? LESSON),
  isOffPath: OFF_PATH_GAME_TYPES.has(gameType),
});

export type BlockColors = {
  /** The face of the tile. */
  bg: string;
  /** The base below the face. */
  border: string;
  imageColor: string;
  /** The face's outline. */
  topPathBorder: string;
};

/** The colours of a tile. So far a tile has only one state. */
export function getBlockColors(
  {background, pink, purple, secondary, success}: Theme['colors'],
  _blockState: string,
  blockVariant?: string,
): BlockColors {
  const look = (bg: string, border: string, imageColor: string) => ({
    bg,
    border,
    imageColor,
    topPathBorder: border,
  });
  switch (blockVariant) {
    case 'tileBlue':
      return look(secondary[50], secondary[200], secondary[500]);
    case 'tileGreen':
      return look(success[100], success[300], success[600]);
    case 'tilePurple':
      return look(purple[100], purple[300], purple[500]);
    case 'tilePink':
      return look(pink[100], pink[300], pink[500]);
    default:
      return look(background[20], background[100], background[300]);
  }
}
