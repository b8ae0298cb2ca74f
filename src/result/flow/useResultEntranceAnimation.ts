import {useEffect, useRef, useState} from 'react';
import {type SharedValue, useSharedValue, withTiming} from 'react-native-reanimated';
import {updateUserProperties} from '@/config/analytics/logEvent';
import {getWindowSize} from '@/platform/device/windowSize';
import {useReduceMotion} from '@/platform/system/reducedMotion';

const DURATIONS = {
  bottomButtonYPosition: 300,
  secondaryButtonsYPosition: 500,
  yellowContainerYPosition: 800,
  titleYPosition: 800,
  animationYPosition: 800,
} as const;

type Part = keyof typeof DURATIONS;
type EntrancePositions = Record<Part, SharedValue<number>>;

/** The parts of a result drop into their places from above the screen. */
export function useResultEntranceAnimation() {
  const [start] = useState(() => -getWindowSize().height);
  const positions: EntrancePositions = {
    bottomButtonYPosition: useSharedValue(start),
    secondaryButtonsYPosition: useSharedValue(start),
    yellowContainerYPosition: useSharedValue(start),
    titleYPosition: useSharedValue(start),
    animationYPosition: useSharedValue(start),
  };
  const isStill = useReduceMotion();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    positions,
    start(onComplete: () => void) {
      updateUserProperties({current_lesson_status: 'completed'});
      for (const part of Object.keys(DURATIONS) as Part[]) {
        positions[part].set(withTiming(0, {duration: DURATIONS[part]}));
      }
      // A clock, not the animation's own report: that one never comes while the window is hidden.
      timer.current = setTimeout(onComplete, isStill ? 0 : Math.max(...Object.values(DURATIONS)));
    },
  };
}
