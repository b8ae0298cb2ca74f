import {showAlert} from '@/platform/system/alert';
import {useAppStore} from '@/store/hooks';
import {selectIsUserLoggedIn} from '@/store/slices/auth';
import {uiSelectors} from '@/store/slices/ui';
import {useText} from '@/ui/texts/useLabels';

/**
 * Another language takes the lessons from the device, and the progress and lessons in their place
 * come from the internet: offline the learner would be left with neither.
 */
export function useOnlineChoice() {
  const {getState} = useAppStore();
  const text = useText();
  return (choose: () => void) => {
    const state = getState();
    const isOffline = uiSelectors.selectIsInternetReachable(state) === false;
    if (isOffline && selectIsUserLoggedIn(state)) showAlert(text('modal_txt_internet_offline'));
    else choose();
  };
}
