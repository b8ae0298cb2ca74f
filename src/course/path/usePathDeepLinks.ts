import {useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent} from 'react';
import {getLessonIdAtPosition} from '@/curriculum/lessonPosition';
import {findRecommendedLesson, type Recommendation} from '@/curriculum/recommendedLesson';
import {type DisplayUnit, isCoreLessonTile} from '@/curriculum/tiles/pathTiles';
import {padToTwoDigits} from '@/lib/unitIds';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import type {CurriculumLevel} from '@/store/slices/curriculum';
import {uiActions, uiSelectors} from '@/store/slices/ui';

type ShownLevel = {
  curriculumLevels: readonly CurriculumLevel[];
  /** The tiles of the path no longer change. */
  isReady: boolean;
  selectedLevelIndex: number;
  selectedLevelUnitIds: readonly string[];
  selectLevel: (levelId: string) => void;
};

/** Starts the recommended lesson when a link or a notification has asked for it. */
export function useNextLessonDeepLink({
  curriculumLevels,
  displayUnits,
  isGlobalRecommendation,
  isReady,
  onCourseFinished,
  onPathLessonPress,
  recommendedLessonId,
  recommendedLevelIndex,
  selectedLevelIndex,
  selectedLevelUnitIds,
  selectLevel,
}: ShownLevel &
  Recommendation & {
    displayUnits: DisplayUnit[];
    onCourseFinished: () => void;
    onPathLessonPress: (
      unitId: string,
      lessonId: string | undefined,
      gameType: string,
      isRecommended: boolean,
    ) => void;
  }): void {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isRequested = useAppSelector(uiSelectors.selectIsNavigateNextLesson);

  // A request that could not be carried out yet must not start a lesson on a later visit.
  useEffect(
    () => navigation.addListener('blur', () => dispatch(uiActions.setIsNavigateNextLesson(false))),
    [navigation, dispatch],
  );

  const carryOut = useEffectEvent(() => {
    const position = findRecommendedLesson(
      displayUnits,
      recommendedLessonId,
      isGlobalRecommendation,
    );
    const recommendedLevel = curriculumLevels[recommendedLevelIndex];
    const isElsewhere = recommendedLevelIndex !== selectedLevelIndex;
    if (!position && recommendedLessonId && recommendedLevel && isElsewhere) {
      selectLevel(recommendedLevel.id);
      return;
    }
    dispatch(uiActions.setIsNavigateNextLesson(false));
    const lessons = position && displayUnits[position.unitIndex]?.lessons;
    const tile = lessons?.[position?.lessonIndex ?? -1];
    if (!position || !lessons || !tile) {
      if (!recommendedLessonId) onCourseFinished();
      return;
    }
    const lessonId = isCoreLessonTile(tile)
      ? padToTwoDigits(getLessonIdAtPosition(lessons, position.lessonIndex) ?? '')
      : undefined;
    onPathLessonPress(
      selectedLevelUnitIds[position.unitIndex] ?? '',
      lessonId,
      tile.gameType,
      true,
    );
  });

  // The request is taken up again when its level shows.
  const readyLevelIndex =
    isRequested && isReady && displayUnits.length > 0 ? selectedLevelIndex : null;
  useEffect(() => {
    if (readyLevelIndex !== null) carryOut();
  }, [readyLevelIndex]);
}

/** Finds the unit that a link asks for, in its level; the path then scrolls there. */
export function useUnitDeepLink({
  curriculumLevels,
  isReady,
  selectedLevelIndex,
  selectedLevelUnitIds,
  selectLevel,
}: ShownLevel): {deepLinkUnitIndex: number | null; onDeepLinkUnitScrolled: () => void} {
  const dispatch = useAppDispatch();
  const unitId = useAppSelector(uiSelectors.selectDeepLinkUnitId);
  const isWorkable = unitId !== null && isReady && curriculumLevels.length > 0;
  const levelIndex = isWorkable
    ? curriculumLevels.findIndex(({units}) => units.includes(unitId))
    : selectedLevelIndex;

  const goToLevel = useEffectEvent(() => {
    const level = curriculumLevels[levelIndex];
    if (level) selectLevel(level.id);
    else dispatch(uiActions.setDeepLinkUnitId(null));
  });
  useEffect(() => {
    if (levelIndex !== selectedLevelIndex) goToLevel();
  }, [levelIndex, selectedLevelIndex]);

  const unitIndex =
    isWorkable && levelIndex === selectedLevelIndex ? selectedLevelUnitIds.indexOf(unitId) : -1;
  return {
    deepLinkUnitIndex: unitIndex < 0 ? null : unitIndex,
    onDeepLinkUnitScrolled: () => dispatch(uiActions.setDeepLinkUnitId(null)),
  };
}
