import {useNavigation} from '@react-navigation/native';
import {useEffect} from 'react';
import {
  isContentValid,
  isCourseProgressionUnitContentComplete,
} from '@/content/selectors/contentChecks';
import {GAME_TYPES, type GameType} from '@/lib/gameTypes';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectTargetLanguageData} from '@/store/selectors/languages';
import {removeSpecificDownloadedCourse} from '@/store/slices/course';
import {offlineContentActions} from '@/store/slices/offlineContent';
import {uiSelectors} from '@/store/slices/ui';

/**
 * Leaves a lesson without steps, or whose unit is damaged or missing on the device; such a unit is
 * forgotten, so that the next tap downloads it again. False while the lesson must not be shown.
 */
export function useContentGuard({
  gameType,
  unit,
  hasNothingToPlay,
}: {
  gameType: GameType;
  unit: string;
  hasNothingToPlay: boolean;
}): boolean {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const isComplete = useAppSelector(state =>
    isUniqueCourse
      ? isContentValid(state.course.nativeWords[unit]?.content) &&
        isContentValid(state.course.targetWords[unit]?.content)
      : isCourseProgressionUnitContentComplete(
          state.contentData,
          unit,
          selectTargetLanguageData(state).hasWriting ?? false,
        ),
  );
  const needsContent = gameType === GAME_TYPES.LESSON || gameType === GAME_TYPES.TERMS_TO_PRACTICE;
  const isContentMissing = needsContent && !isComplete;
  const isBlocked = isContentMissing || hasNothingToPlay;

  useEffect(() => {
    if (!isBlocked) return;
    if (isContentMissing) {
      const forget = isUniqueCourse
        ? removeSpecificDownloadedCourse
        : offlineContentActions.removeDownloadedUnit;
      dispatch(forget(unit));
    }
    if (navigation.canGoBack()) navigation.goBack();
  }, [isBlocked, isContentMissing, isUniqueCourse, unit, dispatch, navigation]);

  return !isBlocked;
}
