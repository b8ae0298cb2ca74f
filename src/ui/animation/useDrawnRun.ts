import {type Ref, useEffect, useImperativeHandle, useRef, useState} from 'react';
import {
  cancelAnimation,
  Easing,
  type EasingFunction,
  type SharedValue,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import type {AnimationHandle} from './types';

type DrawnRun = {
  ref?: Ref<AnimationHandle>;
  duration: number;
  easing?: EasingFunction;
  autoPlay?: boolean;
  onAnimationFinish?: () => void;
};

/**
 * The run of an animation that a component draws itself: a value from 0 to 1. It has the same
 * commands and the same report of its end as a packaged animation.
 */
export function useDrawnRun({
  ref,
  duration,
  easing = Easing.out(Easing.cubic),
  autoPlay = false,
  onAnimationFinish,
}: DrawnRun): SharedValue<number> {
  const run = useSharedValue(0);
  const [started, setStarted] = useState(autoPlay ? 1 : 0);
  const finish = useRef(onAnimationFinish);
  useEffect(() => {
    finish.current = onAnimationFinish;
  });
  const timing = useRef({duration, easing});
  useEffect(() => {
    if (started === 0) return;
    const report = () => finish.current?.();
    run.set(0);
    run.set(
      withTiming(1, timing.current, isFinished => {
        if (isFinished) scheduleOnRN(report);
      }),
    );
  }, [started, run]);
  useImperativeHandle(
    ref,
    (): AnimationHandle => ({
      play: () => setStarted(times => times + 1),
      pause: () => cancelAnimation(run),
      reset() {
        cancelAnimation(run);
        run.set(0);
      },
    }),
    [run],
  );
  return run;
}
