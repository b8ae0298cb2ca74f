import {useEffect, useState} from 'react';
import {AccessibilityInfo} from 'react-native';

/** Whether the device asks for less motion; follows the setting while the app runs. */
export function useReduceMotion(): boolean {
  const [isReduced, setIsReduced] = useState(false);
  useEffect(() => {
    const subscription = AccessibilityInfo.addEventListener('reduceMotionChanged', setIsReduced);
    AccessibilityInfo.isReduceMotionEnabled().then(setIsReduced, () => {});
    return () => subscription.remove();
  }, []);
  return isReduced;
}
