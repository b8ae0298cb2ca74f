import {useEffect} from 'react';
import {navigationRef} from '@/navigation/navigationRef';
import {addBackListener} from '@/platform/app/backButton';

/** The back button closes the top screen, as the navigation container does it on phones. */
export function useBackNavigation(): void {
  useEffect(() => {
    const subscription = addBackListener(() => {
      if (!navigationRef.canGoBack()) return false;
      navigationRef.goBack();
      return true;
    });
    return () => subscription.remove();
  }, []);
}
