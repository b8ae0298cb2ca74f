import {useIsFocused, useNavigation} from '@react-navigation/native';
import {useEffect, useEffectEvent, useState} from 'react';
import {
  isContentValid,
  isCourseProgressionUnitContentComplete,
} from '@/content/selectors/contentChecks';
import {GAME_TYPES, type GameType} from '@/lib/gameTypes';
import {leaveTutorial} from '@/result/flow/leaveTutorial';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectHasWriting} from '@/store/selectors/languages';
import {selectIsUserLoggedIn} from '@/store/slices/auth';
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
  const isUserLoggedIn = useAppSelector(selectIsUserLoggedIn);
  const isUniqueCourse = useAppSelector(uiSelectors.selectIsUniqueCourse);
  const isComplete = useAppSelector(state =>
    isUniqueCourse
      ? isContentValid(state.course.nativeWords[unit]?.content) &&
        isContentValid(state.course.targetWords[unit]?.content)
      : isCourseProgressionUnitContentComplete(state.contentData, unit, selectHasWriting(state)),
  );
  const needsContent = gameType === GAME_TYPES.LESSON || gameType === GAME_TYPES.TERMS_TO_PRACTICE;
  const isContentMissing = needsContent && !isComplete;
  // The step goes with its content. Who removes that above the lesson leaves it, also when it has come again.
  const [wasMissing, setWasMissing] = useState(false);
  useEffect(() => {
    if (isContentMissing) setWasMissing(true);
  }, [isContentMissing]);
  const isBlocked = isContentMissing || wasMissing || hasNothingToPlay;
  const isDamaged = isContentMissing || (gameType === GAME_TYPES.EXAM && hasNothingToPlay);

  const leave = useEffectEvent(() => {
    if (isDamaged) {
      const forget = isUniqueCourse
        ? removeSpecificDownloadedCourse
        : offlineContentActions.removeDownloadedUnit;
      dispatch(forget(unit));
    }
    // Without questions a newcomer goes on, too. In China there is no other way into the app.
    if (gameType === GAME_TYPES.TUTORIAL && !isUserLoggedIn) dispatch(leaveTutorial());
    else if (navigation.canGoBack()) navigation.goBack();
  });
  // Below another screen it would close that one.
  const isLeaving = useIsFocused() && isBlocked;
  useEffect(() => {
    if (isLeaving) leave();
  }, [isLeaving]);

  return !isBlocked;
}
