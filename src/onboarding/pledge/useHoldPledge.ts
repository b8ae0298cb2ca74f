import {useEffect, useEffectEvent, useRef, useState} from 'react';

const PROGRESS_TICK_MS = 50;
const NEAR_COMPLETE_THRESHOLD = 75;
const SUCCESS_DELAY_MS = 1500;
const FULL = 100;

type HoldState = 'idle' | 'holding' | 'almost' | 'oops' | 'committed';
export type HoldStatus = HoldState | 'accessibility';

type HoldPledge = {
  /** A tap is enough. The learner may change it at any time in the device's settings. */
  isAccessibilityFallback: boolean;
  isAppActive: boolean;
  onStartHolding: () => void;
  onReleaseEarly: (progress: number) => void;
  onCompleted: () => void;
  onAccessibilityTap: () => void;
  onAdvance: () => void;
};

/** A promise that takes five seconds of holding on. */
export function useHoldPledge({
  isAccessibilityFallback,
  isAppActive,
  onStartHolding,
  onReleaseEarly,
  onCompleted,
  onAccessibilityTap,
  onAdvance,
}: HoldPledge) {
  const canHold = isAppActive && !isAccessibilityFallback;
  const [{status, progress}, setHold] = useState<{status: HoldState; progress: number}>({
    status: 'idle',
    progress: 0,
  });
  // What a tick or a lifted finger goes by, for it may come before the next display.
  const held = useRef({progress: 0, isHolding: false, isCommitted: false});
  const tick = useRef<ReturnType<typeof setInterval>>(undefined);
  const [isFingerDown, setFingerDown] = useState(false);
  const [isTimeUp, setTimeUp] = useState(false);
  const advance = useEffectEvent(onAdvance);

  useEffect(() => () => clearInterval(tick.current), []);
  useEffect(() => {
    if (status !== 'committed') return;
    const way = setTimeout(() => setTimeUp(true), SUCCESS_DELAY_MS);
    return () => clearTimeout(way);
  }, [status]);
  // A button of the next screen that came to lie under the finger would be pressed as that is lifted.
  const isOnTheWay = isTimeUp && !isFingerDown;
  useEffect(() => {
    if (isOnTheWay) advance();
  }, [isOnTheWay]);
  useEffect(() => {
    // Nobody tells of a finger that is lifted over another app.
    if (!isAppActive) setFingerDown(false);
  }, [isAppActive]);
  useEffect(() => {
    if (canHold || held.current.isCommitted) return;
    clearInterval(tick.current);
    held.current.isHolding = false;
    setHold({status: 'idle', progress: 0});
  }, [canHold]);

  const commit = () => {
    clearInterval(tick.current);
    held.current.isCommitted = true;
  };

  const shown: HoldStatus =
    isAccessibilityFallback && status !== 'committed' ? 'accessibility' : status;
  return {
    status: shown,
    progress,
    beginHold() {
      setFingerDown(true);
      if (held.current.isCommitted || isAccessibilityFallback) return;
      clearInterval(tick.current);
      held.current = {progress: 0, isHolding: true, isCommitted: false};
      setHold({status: 'holding', progress: 0});
      onStartHolding();
      tick.current = setInterval(() => {
        held.current.progress += 1;
        const now = held.current.progress;
        if (now < FULL) {
          setHold({status: now < NEAR_COMPLETE_THRESHOLD ? 'holding' : 'almost', progress: now});
          return;
        }
        commit();
        setHold({status: 'committed', progress: FULL});
        onCompleted();
      }, PROGRESS_TICK_MS);
    },
    releaseHold() {
      setFingerDown(false);
      if (held.current.isCommitted || !held.current.isHolding) return;
      clearInterval(tick.current);
      held.current.isHolding = false;
      onReleaseEarly(held.current.progress);
      setHold({status: 'oops', progress: 0});
    },
    triggerAccessibilityTap() {
      if (held.current.isCommitted) return;
      commit();
      onAccessibilityTap();
      setHold(hold => ({...hold, status: 'committed'}));
    },
  };
}
