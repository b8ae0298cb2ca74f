import {useNavigation} from '@react-navigation/native';
import {useAppDispatch} from '@/store/hooks';
import {recordFirstLessonStatus} from './firstLessonStatus';
import {leaveTutorial} from './leaveTutorial';

type LeaveInput = {
  isModeTrial: boolean;
  /** Replaces the way back, where the caller has one of its own. */
  onPressContinue?: () => void;
};

/** Leads back to where the activity was started, and from the tutorial into the app. */
export function useLeaveResult({isModeTrial, onPressContinue}: LeaveInput) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  return () => {
    if (onPressContinue) return onPressContinue();
    dispatch(recordFirstLessonStatus());
    if (isModeTrial) dispatch(leaveTutorial());
    else navigation.goBack();
  };
}
