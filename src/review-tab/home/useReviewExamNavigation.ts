import type {NavigationProp} from '@react-navigation/native';
import {getAllLearntExamsIDs} from '@/content/selectors/learntContent';
import {selectLearntCourseExamsIDs} from '@/content/selectors/uniqueCourse';
import {getDownloadedUnits} from '@/content/selectors/unitContent';
import {GAME_TYPES} from '@/lib/gameTypes';
import {shuffle} from '@/lib/lists';
import {isSameUnit} from '@/lib/unitIds';
import {DOWNLOAD_SCREEN, GameScreen, MainTabBarScreen, StackScreen} from '@/navigation/routeNames';
import type {RootRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppStore} from '@/store/hooks';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {uiActions} from '@/store/slices/ui';

/** How many units are fetched for an exam when none of the learnt ones is on the device. */
const UNITS_TO_DOWNLOAD = 2;

/**
 * Starts the review exam, fetches its units first, or leads back to the course when there is too
 * little to examine. The result tells that the exam is none of the unique course.
 */
export function useReviewExamNavigation(
  navigation: Pick<NavigationProp<RootRoutes>, 'navigate'>,
  enabled: boolean,
): {handleOnPress: (() => false) | null} {
  const dispatch = useAppDispatch();
  const {getState} = useAppStore();

  function startReviewExam(): false {
    const state = getState();
    const curriculum = selectCurrentCurriculumUnitIds(state);
    const units = getAllLearntExamsIDs(state).filter(
      id => curriculum.length === 0 || curriculum.some(unit => isSameUnit(unit, id)),
    );
    const isEnough = units.length + selectLearntCourseExamsIDs(state).length > 1;
    if (!isEnough || units.length === 0) {
      navigation.navigate(StackScreen.HOME_SCREEN, {screen: MainTabBarScreen.LEARN_SCREEN});
      return false;
    }
    dispatch(uiActions.setIsUniqueCourseSelected(false));
    const downloaded = getDownloadedUnits(state);
    if (units.some(unit => downloaded.includes(unit))) {
      navigation.navigate(GameScreen.GAMES_SCREEN, {
        screen: GameScreen.GAMES_SCREEN,
        params: {gameType: GAME_TYPES.REVIEW_EXAM},
      });
    } else {
      const drawn = shuffle(units).slice(0, UNITS_TO_DOWNLOAD);
      navigation.navigate(DOWNLOAD_SCREEN, {
        isReviewExam: true,
        randomLearntExamUnits: drawn,
        unit: drawn[0],
      });
    }
    return false;
  }

  return {handleOnPress: enabled ? startReviewExam : null};
}
