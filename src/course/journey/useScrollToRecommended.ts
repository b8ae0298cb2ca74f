import {useIsFocused} from '@react-navigation/native';
import {type RefObject, useEffect, useEffectEvent, useLayoutEffect, useRef, useState} from 'react';
import type {NativeScrollEvent} from 'react-native';
import {getDirectionToTarget, getTargetOffset, type PathTarget} from './journeyLayout';
import type {PathListHandle} from './PathList';

/** A scroll that the button started has ended when nothing has moved for this long. */
const SETTLED_MS = 100;
/** A busy device may need a moment to begin. */
const LATEST_START_MS = 1000;

/**
 * Keeps the path at its target: the unit that a link asks for, else the recommended lesson, else an end
 * of the list. When the learner has scrolled away from it, a button leads back.
 */
export function useScrollToRecommended({
  listRef,
  onOverrideScrolled,
  ...target
}: PathTarget & {
  listRef: RefObject<PathListHandle | null>;
  onOverrideScrolled?: () => void;
}) {
  const {itemCount, overrideFlatIndex, recommendedFlatIndex, noHighlightScrollTarget} = target;
  const [buttonVisible, setButtonVisible] = useState(false);
  const [scrollDirection, setScrollDirection] = useState<'up' | 'down'>('down');
  const settleTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const placedFor = useRef('');
  // What a lesson changes, it changes behind the result screen, where nothing can scroll.
  const isShown = useIsFocused();
  const wasShown = useRef(false);

  const place = useEffectEvent(() => {
    listRef.current?.scrollTo(height => getTargetOffset(target, height), false);
    setButtonVisible(false);
    if (overrideFlatIndex !== null) onOverrideScrolled?.();
  });

  // What changes while the path shows has come late. Whoever has scrolled away by then stays there.
  const follow = useEffectEvent((isLate: boolean) => {
    if (!isLate || !buttonVisible) place();
  });

  // Before the frame is drawn, so that the path never shows at a wrong place. A tab that comes back runs
  // its layout effects again; the learner then stays where they were.
  useLayoutEffect(() => {
    const isLate = wasShown.current;
    wasShown.current = isShown;
    if (!isShown) return;
    const placement = [itemCount, recommendedFlatIndex, noHighlightScrollTarget].join();
    if (placement === placedFor.current) return;
    placedFor.current = placement;
    follow(isLate);
  }, [isShown, itemCount, recommendedFlatIndex, noHighlightScrollTarget]);

  useEffect(() => {
    if (isShown && overrideFlatIndex !== null) place();
  }, [isShown, overrideFlatIndex]);

  useEffect(() => () => clearTimeout(settleTimer.current), []);

  function settleAfter(milliseconds: number) {
    clearTimeout(settleTimer.current);
    settleTimer.current = setTimeout(() => {
      settleTimer.current = undefined;
      setButtonVisible(false);
    }, milliseconds);
  }

  return {
    buttonVisible,
    scrollDirection,
    handleScroll({contentOffset, layoutMeasurement, contentSize}: NativeScrollEvent) {
      if (settleTimer.current !== undefined) {
        settleAfter(SETTLED_MS);
        return;
      }
      const direction = getDirectionToTarget(target, {
        scrollPosition: contentOffset.y,
        viewportHeight: layoutMeasurement.height,
        contentHeight: contentSize.height,
      });
      setButtonVisible(direction !== null);
      if (direction) setScrollDirection(direction);
    },
    handleScrollToRecommendedPress() {
      if (settleTimer.current !== undefined) return;
      if (recommendedFlatIndex !== null) settleAfter(LATEST_START_MS);
      listRef.current?.scrollTo(height => getTargetOffset(target, height), true);
    },
  };
}
