import {useRef} from 'react';
import {Gesture} from 'react-native-gesture-handler';
import {useDerivedValue, useSharedValue, withTiming} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';

export const IMAGE_SECTION_HEIGHT = 156;
const SWIPE_THRESHOLD = 10;
const DURATION_MS = 300;

/** A picture that slides up under the bar above it, by a swipe or when the list below needs room. */
export function useImageCollapseAnimation() {
  const height = useSharedValue(IMAGE_SECTION_HEIGHT);
  const state = useRef({isCollapsed: false, isAnimating: false});

  const onEnd = () => {
    state.current.isAnimating = false;
  };
  const settle = () => {
    state.current.isAnimating = true;
    const target = state.current.isCollapsed ? 0 : IMAGE_SECTION_HEIGHT;
    height.set(
      withTiming(target, {duration: DURATION_MS}, isFinished => {
        if (isFinished) scheduleOnRN(onEnd);
      }),
    );
  };
  const turn = (isCollapsed: boolean) => {
    if (state.current.isCollapsed === isCollapsed || state.current.isAnimating) return;
    state.current.isCollapsed = isCollapsed;
    settle();
  };
  const drag = (distance: number) => {
    state.current.isAnimating = false;
    const start = state.current.isCollapsed ? 0 : IMAGE_SECTION_HEIGHT;
    height.set(Math.min(IMAGE_SECTION_HEIGHT, Math.max(0, start + distance)));
  };
  const release = (distance: number) => {
    const isCollapsed = distance < 0;
    if (Math.abs(distance) > SWIPE_THRESHOLD && isCollapsed !== state.current.isCollapsed) {
      turn(isCollapsed);
    } else {
      settle();
    }
  };

  const panGesture = Gesture.Pan()
    .activeOffsetY([-SWIPE_THRESHOLD, SWIPE_THRESHOLD])
    .onUpdate(({translationY}) => {
      scheduleOnRN(drag, translationY);
    })
    .onEnd(({translationY}) => {
      scheduleOnRN(release, translationY);
    });

  return {
    imageHeight: height,
    imageTranslateY: useDerivedValue(() => height.get() - IMAGE_SECTION_HEIGHT),
    collapse: () => turn(true),
    expand: () => turn(false),
    panGesture,
  };
}
