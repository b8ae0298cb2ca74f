import {useEffect} from 'react';
import {useAnimatedStyle, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {useWindowSize} from '@/platform/device/windowSize';

export const SLIDE_MS = 300;

/** A page that slides in when it is mounted, and out when it is told to. */
export function useSlideFromRight() {
  const {width} = useWindowSize();
  const outside = useSharedValue(1);
  const slide = useAnimatedStyle(() => ({transform: [{translateX: width * outside.get()}]}));
  useEffect(() => {
    outside.set(withTiming(0, {duration: SLIDE_MS}));
  }, [outside]);

  const slideOut = (then: () => void) => {
    outside.set(
      withTiming(1, {duration: SLIDE_MS}, isFinished => {
        if (isFinished) scheduleOnRN(then);
      }),
    );
  };
  return {slide, slideOut};
}
