import {useEffect, useRef, useState} from 'react';
import type {NativeScrollEvent, NativeSyntheticEvent} from 'react-native';
import {Gesture} from 'react-native-gesture-handler';
import {
  ReduceMotion,
  useAnimatedStyle,
  useDerivedValue,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import {useSafeAreaInsets} from 'react-native-safe-area-context';
import {scheduleOnRN} from 'react-native-worklets';
import {useWindowSize} from '@/platform/device/windowSize';
import {isIOS} from '@/platform/platformConstant';

/** Without a bounce, or the button at the drawer's bottom would leave the screen. */
const SPRING = {duration: 350, dampingRatio: 1, reduceMotion: ReduceMotion.System};
const SCROLL_OPENING = {duration: 300};
/** Points a second. */
const FLICK = 500;
const BACKDROP_OPACITY = 0.4;
const SCROLL_PAUSE_MS = 50;
const NEAR_END = 10;

/** Whether a drawer that is let go opens. Upward speeds are negative. */
function opensOnRelease(openness: number, speed: number): boolean {
  'worklet';
  return speed < -FLICK || (openness > 0.5 && speed <= 0);
}

type ScrollViewAnimationOptions = {
  isExpanded: boolean;
  expandDrawer: () => void;
  collapseDrawer: () => void;
};

/** Scrolled to its end, the list opens the drawer; back at its top, it closes it. */
export function useScrollViewAnimation({
  isExpanded,
  expandDrawer,
  collapseDrawer,
}: ScrollViewAnimationOptions) {
  const pause = useRef<ReturnType<typeof setTimeout> | undefined>(undefined);
  useEffect(() => () => clearTimeout(pause.current), []);

  return function handleScroll({nativeEvent}: NativeSyntheticEvent<NativeScrollEvent>) {
    const {contentOffset, contentSize, layoutMeasurement} = nativeEvent;
    // A list that fits into the open drawer jumps to its top by itself.
    const isAtTop = contentOffset.y === 0 && contentSize.height > layoutMeasurement.height;
    const isAtEnd = contentOffset.y + layoutMeasurement.height >= contentSize.height - NEAR_END;
    clearTimeout(pause.current);
    pause.current = setTimeout(() => {
      if (isAtTop && isExpanded) collapseDrawer();
      else if (isAtEnd && !isExpanded) expandDrawer();
    }, SCROLL_PAUSE_MS);
  };
}

/** A drawer at the bottom that opens by a drag, or when its list is scrolled to the end. */
export function useAnswerDrawer() {
  const {height: windowHeight} = useWindowSize();
  const {bottom} = useSafeAreaInsets();
  // An iPhone's home bar lies over the drawer, Android's buttons below it.
  const collapsed = 0.37 * windowHeight + (isIOS ? 0 : bottom);
  const expanded = 0.9 * windowHeight;
  /** 0 is collapsed, 1 expanded. */
  const openness = useSharedValue(0);
  const dragStart = useSharedValue(0);
  const [isExpanded, setIsExpanded] = useState(false);

  const collapseDrawer = () =>
    openness.set(
      withSpring(0, SPRING, () => {
        scheduleOnRN(setIsExpanded, false);
      }),
    );

  const createDrag = (isEnabled: boolean) =>
    Gesture.Pan()
      .enabled(isEnabled)
      .activeOffsetY([-8, 8])
      .failOffsetX([-24, 24])
      .onStart(() => {
        dragStart.set(openness.get());
      })
      .onUpdate(({translationY}) => {
        const next = dragStart.get() - translationY / (expanded - collapsed);
        openness.set(Math.min(1, Math.max(0, next)));
      })
      .onEnd(({velocityY}) => {
        const isOpening = opensOnRelease(openness.get(), velocityY);
        openness.set(
          withSpring(isOpening ? 1 : 0, SPRING, () => {
            scheduleOnRN(setIsExpanded, isOpening);
          }),
        );
      });

  const expandDrawer = () =>
    openness.set(
      withTiming(1, SCROLL_OPENING, () => {
        scheduleOnRN(setIsExpanded, true);
      }),
    );
  const handleScroll = useScrollViewAnimation({isExpanded, expandDrawer, collapseDrawer});

  const height = useDerivedValue(() => collapsed + openness.get() * (expanded - collapsed));
  return {
    collapsedHeight: collapsed,
    isExpanded,
    collapseDrawer,
    createDrag,
    handleScroll,
    drawerStyle: useAnimatedStyle(() => ({height: height.get()})),
    backdropStyle: useAnimatedStyle(() => ({opacity: BACKDROP_OPACITY * openness.get()})),
    chevronStyle: useAnimatedStyle(() => ({
      transform: [{rotateX: `${180 * (1 - openness.get())}deg`}],
    })),
  };
}
