import {useEffect} from 'react';
import {disableAndroidHardwareBackPress} from '@/ui/sheets/backDismiss';

/** For a screen that can't be left before something is chosen. */
export function useDisableAndroidBackPress(disabled: boolean): void {
  useEffect(() => {
    if (!disabled) return;
    const subscription = disableAndroidHardwareBackPress();
    return () => subscription.remove();
  }, [disabled]);
}
