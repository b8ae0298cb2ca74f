import {NavigationContext} from '@react-navigation/native';
import {use, useEffect, useEffectEvent} from 'react';
import {addBackListener} from '@/platform/app/backButton';
import type {BackSubscription} from '@/platform/app/backListener';

/** Answers whether it handled the back press. */
type BackDismissHandler = () => boolean;

// The open sheets of the whole app, newest last. Only the top one is asked.
let openSheets: {dismiss: BackDismissHandler}[] = [];

/** Lets the top sheet close itself; false when there is none or it must stay. */
export function dismissTopSheet(): boolean {
  return openSheets.at(-1)?.dismiss() ?? false;
}

/** Puts a sheet on top of the stack. Returns the function that takes it out again. */
export function registerSheetBackDismiss(dismiss: BackDismissHandler): () => void {
  const sheet = {dismiss};
  openSheets.push(sheet);
  const subscription = addBackListener(dismissTopSheet);
  return () => {
    subscription.remove();
    openSheets = openSheets.filter(other => other !== sheet);
  };
}

/**
 * For screens that must not be left with the back button: every press ends here while the screen is in
 * front. An open sheet closes first; otherwise `onBack` runs. Remove the subscription when the screen
 * goes away.
 */
export function disableAndroidHardwareBackPress(
  onBack?: () => void,
  isInFront = () => true,
): BackSubscription {
  return addBackListener(() => {
    if (!isInFront()) return false;
    if (!dismissTopSheet()) onBack?.();
    return true;
  });
}

/** The same for as long as the component is there and `isActive`. */
export function useHardwareBackHandler(onBack?: () => void, isActive = true): void {
  const navigation = use(NavigationContext);
  const handle = useEffectEvent(() => onBack?.());
  const isInFront = useEffectEvent(() => navigation?.isFocused() ?? true);
  useEffect(() => {
    if (!isActive) return;
    const subscription = disableAndroidHardwareBackPress(handle, isInFront);
    return () => subscription.remove();
  }, [isActive]);
}
