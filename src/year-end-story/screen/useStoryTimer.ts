/*
 * Counts down the time of the current slide and calls onElapsed at its end. When a pause clears
 * the timeout, the cleanup stores the time left, and the next timeout starts from it.
 */
import {useEffect, useEffectEvent, useState} from 'react';
import {hasStoryTimer, STORY_SLIDE_MS} from '../storySlides';

type StoryTimerOptions = {isPaused: boolean; onElapsed: () => void; slideIndex: number};

/** Moves the story on. After a pause it goes on with the rest of the slide's time. */
export function useStoryTimer({isPaused, onElapsed, slideIndex}: StoryTimerOptions) {
  const [held, setHeld] = useState({ms: STORY_SLIDE_MS, slideIndex});
  if (held.slideIndex !== slideIndex) setHeld({ms: STORY_SLIDE_MS, slideIndex});
  const remainingMs = held.slideIndex === slideIndex ? held.ms : STORY_SLIDE_MS;
  const isRunning = hasStoryTimer(slideIndex) && !isPaused;

  const elapse = useEffectEvent(onElapsed);
  // Read when a timeout starts; as a dependency, the time left would restart the effect whenever
  // it changed.
  const getRemaining = useEffectEvent(() => remainingMs);
  useEffect(() => {
    if (!isRunning) return;
    const startedAt = Date.now();
    const remaining = getRemaining();
    const timer = setTimeout(() => elapse(), remaining);
    return () => {
      clearTimeout(timer);
      const ms = Math.max(0, remaining - (Date.now() - startedAt));
      // After a change of slide, the state already belongs to the new one, and the old slide's
      // rest must not overwrite it.
      setHeld(now => (now.slideIndex === slideIndex ? {ms, slideIndex} : now));
    };
  }, [isRunning, slideIndex]);
  return {isRunning, remainingMs};
}
