import {useNavigation} from '@react-navigation/native';
import {getDownloadedChatBots} from '@/content/dialogue-trainer/selectors';
import {selectDownloadedCourses} from '@/content/selectors/uniqueCourse';
import {getDownloadedUnits} from '@/content/selectors/unitContent';
import {padToTwoDigits, toUnitIndex} from '@/lib/unitIds';
import {
  COURSE_DOWNLOAD_SCREEN,
  DialogTabBarScreen,
  DOWNLOAD_SCREEN,
  UNIT_SCREEN,
} from '@/navigation/routeNames';
import {useAppStore} from '@/store/hooks';
import {uiActions} from '@/store/slices/ui';
import type {SearchEntry} from './searchEntries';

/** Opens a unit or dialogue, by way of a download screen when it is not on the device. */
export function useOpenEntry() {
  const navigation = useNavigation();
  const {dispatch, getState} = useAppStore();

  function openDialogue(dialogue: string) {
    if (!getDownloadedChatBots(getState()).includes(dialogue)) {
      navigation.navigate(DOWNLOAD_SCREEN, {chatbot: dialogue});
      return;
    }
    navigation.navigate(DialogTabBarScreen.DIALOG_ROOT, {
      screen: DialogTabBarScreen.DIALOG_SCREEN,
      params: {chatbot: Number(dialogue) - 1},
    });
  }

  function onUnitPressed(unit: string, isUniqueCourse: boolean) {
    const index = toUnitIndex(unit);
    dispatch(uiActions.setIsUniqueCourseSelected(isUniqueCourse));
    dispatch(uiActions.updateCurrentSelectedUnit(index));
    const onDevice = (isUniqueCourse ? selectDownloadedCourses : getDownloadedUnits)(getState());
    if (onDevice.includes(unit)) {
      navigation.navigate(UNIT_SCREEN, {isUniqueCourse, unit: index});
    } else {
      navigation.navigate(isUniqueCourse ? COURSE_DOWNLOAD_SCREEN : DOWNLOAD_SCREEN, {
        isLessonRelated: true,
        isUniqueCourse,
        unit,
      });
    }
  }

  return ({kind, number}: SearchEntry) => {
    const id = padToTwoDigits(number);
    if (kind === 'dialogue') openDialogue(id);
    else onUnitPressed(id, kind === 'uniqueCourse');
  };
}
