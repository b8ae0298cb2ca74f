import {type NavigationProp, StackActions, useIsFocused} from '@react-navigation/native';
import {useEffect, useLayoutEffect, useRef, useState} from 'react';
import {MainTabBarScreen, StackScreen} from '@/navigation/routeNames';
import type {RootRoutes} from '@/navigation/routeParams';
import {useScreenOn} from '@/platform/app/keepScreenOn';
import {useAppSelector, useAppStore} from '@/store/hooks';
import {clearError, uiSelectors} from '@/store/slices/ui';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';

/**
 * A screen that makes way for another one when its content is there. The back button does not leave
 * it, and what it was about to open does not follow a learner who has left. `onEnd` runs when it
 * makes way or is left by its own buttons.
 */
export function useWaitingScreen(navigation: NavigationProp<RootRoutes>, onEnd?: () => void) {
  const {dispatch, getState} = useAppStore();
  const isFocused = useIsFocused();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // A download that was left, or one in the background, may have failed since the last visit.
  const error = useAppSelector(uiSelectors.selectErrorMessage);
  const [earlierError] = useState(error);
  const [failure, setFailure] = useState<typeof error>();
  // What a link opens above may clear the error; whoever comes back still has to decide here.
  if (isFocused && error.message && error !== earlierError && error !== failure) setFailure(error);
  useLayoutEffect(() => {
    dispatch(clearError());
  }, [dispatch]);
  const forgetFailure = () => {
    dispatch(clearError());
    setFailure(undefined);
  };

  useHardwareBackHandler();
  // A phone that goes dark by itself ends the download.
  useScreenOn(isFocused && !failure);

  // biome-ignore lint/correctness/useExhaustiveDependencies: leaving ends what is waiting
  useEffect(() => () => clearTimeout(timer.current), [isFocused]);

  function later(milliseconds: number, step: () => void) {
    clearTimeout(timer.current);
    timer.current = setTimeout(step, milliseconds);
  }

  return {
    isFocused,
    /** What went wrong since the screen opened. */
    failure,
    forgetFailure,
    /** True when the download succeeds. A failure waits here for the learner, whatever lies above. */
    async watch(download: Promise<unknown>): Promise<boolean> {
      await download;
      const latest = uiSelectors.selectErrorMessage(getState());
      if (latest.message) setFailure(latest);
      return !latest.message;
    },
    goBackIn: (milliseconds: number) =>
      later(milliseconds, () => navigation.canGoBack() && navigation.goBack()),
    replaceIn: (milliseconds: number, name: string, params: object) =>
      later(milliseconds, () => {
        onEnd?.();
        navigation.dispatch(StackActions.replace(name, params));
      }),
    leave() {
      onEnd?.();
      forgetFailure();
      if (navigation.canGoBack()) {
        navigation.goBack();
        return;
      }
      const home = {screen: MainTabBarScreen.LEARN_SCREEN};
      navigation.dispatch(StackActions.replace(StackScreen.HOME_SCREEN, home));
    },
  };
}
