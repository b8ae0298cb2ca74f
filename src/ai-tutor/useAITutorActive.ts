import {useEffect} from 'react';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {uiActions, uiSelectors} from '@/store/slices/ui';

/** While the screen is open, the app asks for nothing else. */
export function useAITutorActive(): void {
  const dispatch = useAppDispatch();
  const isActive = useAppSelector(uiSelectors.selectIsAITutorActive);
  useEffect(() => {
    // The tutor's tab takes it back when it loses the focus, just after this screen has opened.
    if (!isActive) dispatch(uiActions.setIsAITutorActive(true));
  }, [dispatch, isActive]);
  useEffect(
    () => () => {
      dispatch(uiActions.setIsAITutorActive(false));
    },
    [dispatch],
  );
}
