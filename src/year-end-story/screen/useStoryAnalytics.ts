/*
 * Reports the opening of the story, the view of each slide and the end. The opening waits for
 * complete figures, the views follow the slide index, and the end is logged when the caller runs
 * the returned function. Two refs keep the opening and the end to one event each, and stop an
 * opening from being logged after the end.
 */
import {useEffect, useEffectEvent, useRef} from 'react';
import {logEvent, logScreenViewEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import {useAppDispatch} from '@/store/hooks';
import type {VantuWrappedStats} from '../figures/useVantuWrappedStats';
import {getSlideId, getSlideScreenName} from '../storySlides';

type StoryAnalyticsOptions = {
  entryPoint?: string;
  slideIndex: number;
  stats: VantuWrappedStats;
};

/** Gives the function that reports the end of the story. */
export function useStoryAnalytics({entryPoint, slideIndex, stats}: StoryAnalyticsOptions) {
  const dispatch = useAppDispatch();
  const isOpenLogged = useRef(false);
  const isCloseLogged = useRef(false);

  // As an effect event it reads the latest figures without making them a dependency of the effect
  // below.
  const logOpening = useEffectEvent(() => {
    dispatch(
      logEvent(AnalyticsEventName.OPEN_VANTU_WRAPPED, {
        completion_percent: stats.completion.percent,
        completion_scope: stats.completion.scope,
        crowns_earned: stats.crownsEarned,
        entry_point: entryPoint,
        highest_streak: stats.highestStreak,
        lessons_finished: stats.lessonsFinished,
        words_learned: stats.wordsLearned,
      }),
    );
  });
  const isLoaded = stats.isReady && stats.isWordsComplete;
  useEffect(() => {
    if (!isLoaded || isOpenLogged.current || isCloseLogged.current) return;
    isOpenLogged.current = true;
    logOpening();
  }, [isLoaded]);

  // Does not wait for the figures, and logs a slide again when the learner comes back to it.
  useEffect(() => {
    dispatch(logScreenViewEvent(getSlideScreenName(slideIndex)));
  }, [dispatch, slideIndex]);

  // Reports the slide of the render that made it, so the caller needs the function from the latest
  // render.
  return () => {
    if (isCloseLogged.current) return;
    isCloseLogged.current = true;
    dispatch(
      logEvent(AnalyticsEventName.CLOSE_VANTU_WRAPPED, {
        slide: getSlideId(slideIndex),
        slide_index: slideIndex,
      }),
    );
  };
}
