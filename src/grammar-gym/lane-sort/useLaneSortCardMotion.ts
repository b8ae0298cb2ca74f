/*
 * Lets a card be dragged and finds the lane it is over. The gesture callbacks are worklets on the
 * UI thread, so positions and frames live in shared values, and React is reached only through
 * scheduleOnRN. The caller registers the views and calls measureFrames on layout; each drag
 * measures again as it starts. Until the card has a frame, no lane is found and a drop does
 * nothing.
 */
import {useRef, useState} from 'react';
import type {View} from 'react-native';
import {Gesture} from 'react-native-gesture-handler';
import {useAnimatedStyle, useSharedValue, withSpring} from 'react-native-reanimated';
import {scheduleOnRN} from 'react-native-worklets';
import {measureInWindow} from '@/platform/device/windowSize';
import type {Frame} from '@/platform/types';
import {useShake} from '../feedback/useShake';
import {findLaneAt} from './findLaneAt';

/**
 * The same value that findLaneAt returns for no lane.
 */
const NO_LANE = -1;

type LaneSortCardMotionOptions = {isEnabled: boolean; onDrop: (laneIndex: number) => void};

/** The top card follows the finger. What counts is the lane below its centre, not below the finger. */
export function useLaneSortCardMotion({isEnabled, onDrop}: LaneSortCardMotionOptions) {
  const {shakeX, shake} = useShake();
  const dragX = useSharedValue(0);
  const dragY = useSharedValue(0);
  const isLifted = useSharedValue(false);
  const hovered = useSharedValue(NO_LANE);
  const cardFrame = useSharedValue<Frame | null>(null);
  const laneFrames = useSharedValue<(Frame | undefined)[]>([]);
  const [hoverLane, setHoverLane] = useState(NO_LANE);

  const cardView = useRef<View>(null);
  const laneViews = useRef<(View | null)[]>([]);
  // Measurements arrive one by one. Each fills its own place here, and a fresh copy goes into the
  // shared value, since a change inside the old array would not be noticed.
  const measured = useRef<(Frame | undefined)[]>([]);

  const measureFrames = () => {
    if (cardView.current) measureInWindow(cardView.current).then(frame => cardFrame.set(frame));
    for (const [index, lane] of laneViews.current.entries()) {
      if (!lane) continue;
      measureInWindow(lane).then(frame => {
        measured.current[index] = frame;
        laneFrames.set([...measured.current]);
      });
    }
  };

  const laneUnderCard = (translationX: number, translationY: number) => {
    'worklet';
    const card = cardFrame.get();
    if (!card) return NO_LANE;
    // A card at x 100 with width 80, dragged by 50, has its centre at 100 + 40 + 50 = 190.
    return findLaneAt(
      laneFrames.get(),
      card.x + card.width / 2 + translationX,
      card.y + card.height / 2 + translationY,
    );
  };

  const gesture = Gesture.Pan()
    .enabled(isEnabled)
    .maxPointers(1)
    // Nothing scrolls below the card: it is lifted with the first touch.
    .minDistance(0)
    .onStart(() => {
      isLifted.set(true);
      scheduleOnRN(measureFrames);
    })
    .onUpdate(({translationX, translationY}) => {
      dragX.set(translationX);
      dragY.set(translationY);
      const lane = laneUnderCard(translationX, translationY);
      // Moves come in far more often than the lane changes; this keeps React from rendering on
      // each of them.
      if (lane === hovered.get()) return;
      hovered.set(lane);
      scheduleOnRN(setHoverLane, lane);
    })
    .onEnd(({translationX, translationY}, hasSucceeded) => {
      const lane = laneUnderCard(translationX, translationY);
      // After a cancelled drag or a release outside the lanes the offset stays, so that onFinalize
      // can spring the card back from there.
      if (!hasSucceeded || lane === NO_LANE) return;
      // Set without a spring: the next card, or the same one after a wrong lane, is at once in its
      // place on the pile.
      dragX.set(0);
      dragY.set(0);
      scheduleOnRN(onDrop, lane);
    })
    .onFinalize(() => {
      // onFinalize also runs for a gesture that was cancelled, so the card never stays lifted or a
      // lane lit.
      isLifted.set(false);
      dragX.set(withSpring(0));
      dragY.set(withSpring(0));
      hovered.set(NO_LANE);
      scheduleOnRN(setHoverLane, NO_LANE);
    });

  const cardStyle = useAnimatedStyle(() => ({
    transform: [
      {translateX: dragX.get() + shakeX.get()},
      {translateY: dragY.get()},
      {scale: isLifted.get() ? 1.06 : 1},
      {rotate: isLifted.get() ? '-2deg' : '0deg'},
    ],
  }));

  return {
    cardStyle,
    gesture,
    hoverLane,
    measureFrames,
    setCardView: cardView,
    // Each render makes a new callback, so React clears the place with null and fills it again.
    setLaneView: (index: number) => (view: View | null) => {
      laneViews.current[index] = view;
    },
    shake,
  };
}
