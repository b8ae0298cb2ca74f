/*
 * Moves a sheet, its backdrop and its footer from one shared offset in pixels, so the three can't
 * drift apart. A change of `isOpen`, a drag and a close all write that offset, and the animated
 * styles only read it. A close by gesture or by `closeWithAnimation` slides first and calls
 * `onDismiss` afterwards, so the owner should change `isOpen` there and not before.
 */
import {useEffect} from 'react';
import {Gesture} from 'react-native-gesture-handler';
import {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {useWindowSize} from '@/platform/device/windowSize';

/** Dragged down this far, or thrown this fast, the sheet closes. */
const DISMISS_THRESHOLD = 150;
const VELOCITY_THRESHOLD = 500;
const SLIDE = {duration: 250};
const SNAP_BACK = {damping: 20, stiffness: 300};
const BACKDROP_OPACITY = 0.6;
const FOOTER_HEIGHT = 200;

/** The slide of the "I speak" sheet: 0 is open, the window's height is closed. */
export function useLanguageSelectorAnimation({
  isOpen,
  onDismiss,
}: {
  isOpen: boolean;
  onDismiss: () => void;
}) {
  const {height} = useWindowSize();
  const offset = useSharedValue(height);
  const dragStart = useSharedValue(0);

  useEffect(() => {
    // Opening slides for 250 ms, but a false `isOpen` puts the sheet at its closed place at once.
    // For a visible slide out, `closeWithAnimation` has to run first.
    offset.set(isOpen ? withTiming(0, SLIDE) : height);
  }, [isOpen, height, offset]);

  const closeWithAnimation = () => {
    'worklet';
    offset.set(
      withTiming(height, SLIDE, isFinished => {
        // `isFinished` is false when another write to the offset, such as a new drag, cut the
        // slide short; the sheet then stays undismissed. This callback runs on the UI thread, so
        // `onDismiss` has to be scheduled on the React Native side.
        if (isFinished) scheduleOnRN(onDismiss);
      }),
    );
  };

  const panGesture = Gesture.Pan()
    .onStart(() => {
      // A drag may begin while the sheet is still moving, so it continues from the current place
      // instead of jumping to 0.
      dragStart.set(offset.get());
    })
    .onUpdate(({translationY}) => {
      // Dragging up counts as 0 and the sum stops at the window's height. From a start of 0, a
      // translation of -40 gives 0 and one of 120 gives 120.
      offset.set(Math.min(height, dragStart.get() + Math.max(0, translationY)));
    })
    .onEnd(({velocityY}) => {
      // At an offset of 90, a throw at 800 closes the sheet and one at 300 springs back to 0. From
      // 151 on, the speed no longer matters.
      if (offset.get() > DISMISS_THRESHOLD || velocityY > VELOCITY_THRESHOLD) closeWithAnimation();
      else offset.set(withSpring(0, SNAP_BACK));
    });

  // Each style reads the offset itself: a browser follows no shared value through another function.
  const {CLAMP} = Extrapolation;
  return {
    panGesture,
    closeWithAnimation,
    animatedModalStyle: useAnimatedStyle(() => ({transform: [{translateY: offset.get()}]})),
    animatedBackdropStyle: useAnimatedStyle(() => ({
      opacity: interpolate(offset.get(), [0, height], [BACKDROP_OPACITY, 0], CLAMP),
    })),
    animatedFooterStyle: useAnimatedStyle(() => ({
      transform: [{translateY: interpolate(offset.get(), [0, height], [0, FOOTER_HEIGHT], CLAMP)}],
    })),
  };
}
