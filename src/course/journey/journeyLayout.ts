import type {ImageSourcePropType} from 'react-native';
import type {LessonPosition} from '@/curriculum/lessonPosition';
import {
  type BlockVariant,
  getPathNodeBehavior,
  type ProgressIndicator,
} from '@/curriculum/tiles/nodeLook';
import {
  type DisplayUnit,
  IC_BOOK_CLOSED,
  JOURNEY_PATH_HEIGHT,
  type LessonTile,
} from '@/curriculum/tiles/pathTiles';
import {GAME_TYPES} from '@/lib/gameTypes';
import {spacing} from '@/ui/theme/tokens';

// The drawn path is a flat list: for each unit its header, a row for each lesson, rows for islands
// below the last lesson, and a closing row that leads the line on. All are equally high.

export const LESSON_STATE = {
  COMPLETE: 'complete',
  /** The recommended lesson. */
  IN_PROGRESS: 'inProgress',
  INCOMPLETE: 'incomplete',
} as const;
export type LessonState = (typeof LESSON_STATE)[keyof typeof LESSON_STATE];

export type LessonTileProps = {
  blockVariant?: BlockVariant;
  blockState: 'default';
  crowns: number;
  icon: string;
  isGhost: boolean;
  progressIndicatorVariant: ProgressIndicator;
  showHighlight: boolean;
  showProgress: boolean;
  showNewContent: boolean;
  /** What a screen reader says. */
  title?: string;
  onPress?: () => void;
  onImpression?: () => void;
  testID?: string;
};

export type JourneyRowData = {
  key: string;
  /** Colours the upper half of the row's line. */
  state: LessonState;
  /** Colours the lower half. */
  toState: LessonState;
  /** On the path. */
  tileOne?: LessonTileProps;
  /** Beside it. */
  tileTwo?: LessonTileProps;
  /** Where the line runs, "0" to "3"; with ".null" the row has no tiles. */
  variant: string;
};

type JourneyHeaderItem = {
  type: 'header';
  key: string;
  crowns: string;
  hasNewContent: boolean;
  hasProgress: boolean;
  image: ImageSourcePropType;
  isComplete: boolean;
  title: string;
  unitNumber: number;
};
type JourneyRowItem = {type: 'row'; key: string; rowData: JourneyRowData};
export type JourneyItem = JourneyHeaderItem | JourneyRowItem;

export const getLessonState = (crowns: number): LessonState =>
  crowns > 0 ? LESSON_STATE.COMPLETE : LESSON_STATE.INCOMPLETE;

export const getVariantForLesson = (row: number): string => String(row % 4);

const toNumber = (value: unknown) => Number(value) || 0;

export function calculateLessonCrowns(lessons: readonly LessonTile[]) {
  const sum = {earned: 0, total: 0};
  for (const tile of lessons.flatMap(lesson => [lesson, lesson?.secondTile])) {
    if (tile && getPathNodeBehavior(tile.gameType).countsTowardCrowns) {
      sum.earned += toNumber(tile.crowns);
      sum.total += toNumber(tile.maxCrowns);
    }
  }
  return sum;
}

export function getLevelCrowns(units: readonly DisplayUnit[]) {
  const {earned, total} = calculateLessonCrowns(units.flatMap(({lessons}) => lessons));
  return {earnedCrowns: earned, totalCrowns: total};
}

export const isUnitComplete = ({lessons}: DisplayUnit): boolean =>
  lessons.every(({crowns}) => crowns > 0);

const announcesNewContent = (tile: LessonTile | undefined) =>
  Boolean(tile?.isGhost && getPathNodeBehavior(tile.gameType).announcesNewContent);

export const hasGhostProgress = (lessons: readonly LessonTile[] | null | undefined): boolean =>
  (lessons ?? []).some(tile => announcesNewContent(tile) || announcesNewContent(tile.secondTile));

export function getHeaderData({
  lessons,
  isPreviousUnitComplete,
  unitImage,
  unitTitle,
}: {
  lessons: readonly LessonTile[];
  isPreviousUnitComplete: boolean;
  unitImage: ImageSourcePropType;
  unitTitle: string;
}) {
  const {earned, total} = calculateLessonCrowns(lessons);
  return {
    crowns: `${earned}/${total}`,
    hasNewContent: hasGhostProgress(lessons),
    hasProgress: isPreviousUnitComplete || earned > 0,
    image: unitImage,
    isComplete: earned >= total,
    title: unitTitle,
  };
}

/** An island takes its colour with its own crowns, or when the path beside it has been reached. */
export function buildLessonTileProps(
  tile: LessonTile,
  state: LessonState,
  anchorState?: LessonState,
): LessonTileProps {
  const behavior = getPathNodeBehavior(tile.gameType);
  const crowns = tile.crowns || 0;
  const isReached = behavior.isOffPath
    ? crowns > 0 || (anchorState !== undefined && anchorState !== LESSON_STATE.INCOMPLETE)
    : state !== LESSON_STATE.INCOMPLETE;
  return {
    blockVariant: isReached ? behavior.tileVariant : 'inactive',
    blockState: 'default',
    crowns,
    icon: tile.icon || IC_BOOK_CLOSED,
    isGhost: tile.isGhost ?? false,
    progressIndicatorVariant: behavior.progressIndicator,
    showHighlight: state === LESSON_STATE.IN_PROGRESS && !behavior.isOffPath,
    showProgress: state === LESSON_STATE.COMPLETE || crowns > 0,
    showNewContent: announcesNewContent(tile),
    title: tile.title,
    onPress: tile.onPress,
    onImpression: tile.onImpression,
  };
}

export function mapLessonsToJourneyRows(
  lessons: readonly LessonTile[],
  recommendedLessonIndex: number | undefined,
  unitNumber: number,
  trailingRows: readonly (LessonTile | null)[] = [],
  unitTitle = '',
): JourneyRowData[] {
  if (lessons.length === 0) return [];
  const states = lessons.map(({crowns}, i) =>
    i === recommendedLessonIndex ? LESSON_STATE.IN_PROGRESS : getLessonState(crowns),
  );
  const endState =
    states.at(-1) === LESSON_STATE.COMPLETE ? LESSON_STATE.COMPLETE : LESSON_STATE.INCOMPLETE;

  const buildTile = (tile: LessonTile, row: number, state: LessonState, anchor?: LessonState) => ({
    ...buildLessonTileProps(tile, state, anchor),
    title: [tile.title, unitTitle].filter(Boolean).join(', '),
    testID: `CourseProgression.Unit.${unitNumber}.${
      tile.gameType === GAME_TYPES.LESSON ? `Lesson.${row + 1}` : tile.gameType
    }`,
  });
  const buildIsland = (tile: LessonTile | null | undefined, row: number, anchor: LessonState) =>
    tile ? {tileTwo: buildTile(tile, row, getLessonState(tile.crowns), anchor)} : {};

  const lessonRows = lessons.map((lesson, i): JourneyRowData => {
    const state = states[i] ?? LESSON_STATE.INCOMPLETE;
    return {
      key: `lesson-${i + 1}`,
      state,
      toState: states[i + 1] ?? endState,
      tileOne: buildTile(lesson, i, state),
      ...buildIsland(lesson.secondTile, i, state),
      variant: getVariantForLesson(i),
    };
  });
  const end = {state: endState, toState: endState};
  const islandRows = trailingRows.map((island, j): JourneyRowData => {
    const row = lessons.length + j;
    return {
      key: `trailing-${j + 1}`,
      ...end,
      ...buildIsland(island, row, endState),
      variant: getVariantForLesson(row),
    };
  });
  const closingRow = lessons.length + trailingRows.length;
  return [
    ...lessonRows,
    ...islandRows,
    {key: 'path-segment-end', ...end, variant: `${getVariantForLesson(closingRow)}.null`},
  ];
}

type JourneyLayout = {
  items: JourneyItem[];
  recommendedFlatIndex: number | null;
};

export function flattenUnitsToJourneyItems(
  units: readonly DisplayUnit[] | null | undefined,
  recommended: LessonPosition | null | undefined,
): JourneyLayout {
  const items: JourneyItem[] = [];
  let recommendedFlatIndex: number | null = null;
  (units ?? []).forEach((unit, k) => {
    const previous = units?.[k - 1];
    items.push({
      type: 'header',
      key: `header-${k}`,
      ...getHeaderData({
        lessons: unit.lessons,
        isPreviousUnitComplete: !previous || isUnitComplete(previous),
        unitImage: unit.image,
        unitTitle: unit.title,
      }),
      unitNumber: unit.unitNumber,
    });
    const lessonIndex = recommended?.unitIndex === k ? recommended.lessonIndex : undefined;
    if (lessonIndex !== undefined) recommendedFlatIndex = items.length + lessonIndex;
    for (const rowData of mapLessonsToJourneyRows(
      unit.lessons,
      lessonIndex,
      unit.unitNumber,
      unit.trailingPathRows,
      unit.title,
    )) {
      items.push({type: 'row', key: `unit-${k}-${rowData.key}`, rowData});
    }
  });
  return {items, recommendedFlatIndex};
}

/** Any overlap with the screen counts. */
export const isJourneyPathRowVisibleInList = (
  rowTop: number,
  scrollPosition: number,
  viewportHeight: number,
): boolean =>
  rowTop + JOURNEY_PATH_HEIGHT > scrollPosition && rowTop < scrollPosition + viewportHeight;

/** How far from an end of the list its button appears. */
const FAR = 2 * JOURNEY_PATH_HEIGHT;

export const isListBottomOffScreen = (
  scrollPosition: number,
  viewportHeight: number,
  contentHeight: number,
): boolean =>
  contentHeight > viewportHeight && scrollPosition < contentHeight - viewportHeight - FAR;

export const isListTopOffScreen = (scrollPosition: number): boolean => scrollPosition > FAR;

export type ScrollTarget = 'start' | 'end';

/** Around the content of the list. */
export const LIST_PADDING = spacing.md;

export type PathTarget = {
  itemCount: number;
  /** A unit's header that a link asks for. */
  overrideFlatIndex: number | null;
  recommendedFlatIndex: number | null;
  /** Where the list stands without a recommended lesson. */
  noHighlightScrollTarget: ScrollTarget;
};

const getRowTop = (index: number) => LIST_PADDING + index * JOURNEY_PATH_HEIGHT;

/**
 * The item at which the list opens; none in an empty list. A recommended row that fits on the first
 * screen, with all of its tile, is shown there, below the level's first header.
 */
export function getInitialScrollIndex({
  itemCount,
  noHighlightScrollTarget,
  recommendedFlatIndex,
  listViewportHeight,
}: Omit<PathTarget, 'overrideFlatIndex'> & {listViewportHeight: number}): number | undefined {
  if (itemCount === 0) return undefined;
  if (recommendedFlatIndex === null) return noHighlightScrollTarget === 'start' ? 0 : itemCount - 1;
  return getRowTop(recommendedFlatIndex + 1) <= listViewportHeight ? 0 : recommendedFlatIndex;
}

/**
 * How far the list is scrolled to show its target: a header at the top, the recommended row in the
 * middle, or the end with what follows the last row.
 */
export function getTargetOffset(
  {overrideFlatIndex, ...target}: PathTarget,
  listViewportHeight: number,
): number {
  if (overrideFlatIndex !== null) return getRowTop(overrideFlatIndex);
  const index = getInitialScrollIndex({...target, listViewportHeight});
  if (!index) return 0;
  if (target.recommendedFlatIndex === null) return Number.POSITIVE_INFINITY;
  return getRowTop(index) - (listViewportHeight - JOURNEY_PATH_HEIGHT) / 2;
}

/** Where the target lies when it has left the screen; nothing while it is in view. */
export function getDirectionToTarget(
  {recommendedFlatIndex, noHighlightScrollTarget}: PathTarget,
  {
    scrollPosition,
    viewportHeight,
    contentHeight,
  }: {scrollPosition: number; viewportHeight: number; contentHeight: number},
): 'up' | 'down' | null {
  if (recommendedFlatIndex !== null) {
    const rowTop = recommendedFlatIndex * JOURNEY_PATH_HEIGHT;
    if (isJourneyPathRowVisibleInList(rowTop, scrollPosition, viewportHeight)) return null;
    return rowTop < scrollPosition ? 'up' : 'down';
  }
  if (noHighlightScrollTarget === 'start') return isListTopOffScreen(scrollPosition) ? 'up' : null;
  return isListBottomOffScreen(scrollPosition, viewportHeight, contentHeight) ? 'down' : null;
}
