import {useAppDispatch} from '@/store/hooks';
import {updateIsShowQuitModal} from '@/store/slices/localSettings';

/** Opens and closes the question whether to quit, which all lessons share. */
export function useQuitModalHandlers() {
  const dispatch = useAppDispatch();
  const ask = (isAsking: boolean) => () => {
    dispatch(updateIsShowQuitModal(isAsking));
  };
  return {
    handleBackPress: ask(true),
    handleCancelQuit: ask(false),
    handleConfirmQuit: ask(false),
  };
}
