import {useEffect, useEffectEvent} from 'react';
import {addBackListener} from '@/platform/app/backButton';
import type {BackSubscription} from '@/platform/app/backListener';
import {useIsInFront} from '../navigation/useIsInFront';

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
 * For screens that must not be left with the back button: every press ends here. An open sheet
 * closes first; otherwise `onBack` runs. Remove the subscription when the screen goes away.
 */
export function disableAndroidHardwareBackPress(onBack?: () => void): BackSubscription {
  return addBackListener(() => {
    if (!dismissTopSheet()) onBack?.();
    return true;
  });
}

/** The same while `isActive` and the component's screen is in front. */
export function useHardwareBackHandler(onBack?: () => void, isActive = true): void {
  const handle = useEffectEvent(() => onBack?.());
  const isAsked = useIsInFront() && isActive;
  useEffect(() => {
    if (!isAsked) return;
    const subscription = disableAndroidHardwareBackPress(handle);
    return () => subscription.remove();
  }, [isAsked]);
}
