import {useNavigation} from '@react-navigation/native';
import {useAppDispatch} from '@/store/hooks';
import {useFirstLessonStatusEvent} from './firstLessonStatus';
import {leaveTutorial} from './leaveTutorial';

type LeaveInput = {
  isModeTrial: boolean;
  /** Replaces the way back, where the caller has one of its own. */
  onPressContinue?: () => void;
};

/** Leads back to where the activity was started, and from the tutorial into the app. */
export function useAfterLessonAction({isModeTrial, onPressContinue}: LeaveInput) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const recordFirstLessonStatus = useFirstLessonStatusEvent();
  return function runAfterLessonAction() {
    if (onPressContinue) return onPressContinue();
    recordFirstLessonStatus();
    if (isModeTrial) dispatch(leaveTutorial());
    else navigation.goBack();
  };
}
