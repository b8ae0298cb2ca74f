import {useEffect, useState} from 'react';
import {AccessibilityInfo} from 'react-native';
import {useReducedMotion} from 'react-native-reanimated';

/** Follows the device's setting; `useReducedMotion` keeps what stood there when the app started. */
export function useIsMotionReduced(): boolean {
  const [isReduced, setReduced] = useState(useReducedMotion());
  useEffect(() => {
    // Where the device doesn't say, the value from the start stands.
    AccessibilityInfo.isReduceMotionEnabled().then(setReduced, () => {});
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setReduced);
    return () => subscription?.remove();
  }, []);
  return isReduced;
}
