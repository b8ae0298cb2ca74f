/*
 * Runs the story from the first slide to the way out, and joins the figures, timer, sharing,
 * analytics and load errors. Gestures, buttons and the timer change the slide through changeSlide,
 * and the ways out end in close, which takes effect once. The `closing` ref blocks further steps
 * at once, while the isClosing state pauses the timer from the next render.
 */
import {type RouteProp, useNavigation, useRoute} from '@react-navigation/native';
import {useQueryClient} from '@tanstack/react-query';
import {useEffect, useRef, useState} from 'react';
import type {HomeRoutes} from '@/navigation/routeParams';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {uiSelectors} from '@/store/slices/ui';
import {useHardwareBackHandler} from '@/ui/sheets/backDismiss';
import {resyncProgressIfIdle} from '../figures/resync';
import {useVantuWrappedStats} from '../figures/useVantuWrappedStats';
import {useStoryShare} from '../share/useStoryShare';
import {getNextIndex, type SlidePosition, stepSlide} from '../storySlides';
import {useStoryAnalytics} from './useStoryAnalytics';
import {useStoryLoadError} from './useStoryLoadError';
import {useStoryTimer} from './useStoryTimer';

/** A tap on "Next" may come twice, and "Close" stands in its place on the last slide. */
const CLOSE_GUARD_MS = 400;

/** Everything that the story shows and does. */
export function useVantuWrappedStory() {
  const {entryPoint} = useRoute<RouteProp<HomeRoutes, 'vantu-wrapped-story'>>().params ?? {};
  const navigation = useNavigation();
  const dispatch = useAppDispatch();
  const queryClient = useQueryClient();
  const stats = useVantuWrappedStats({loadWords: true});
  const isAppActive = useAppSelector(uiSelectors.selectAppState) === 'active';
  const isOffline = useAppSelector(uiSelectors.selectIsInternetReachable) === false;

  const [position, setPosition] = useState<SlidePosition>({index: 0, isBack: false});
  const slideIndex = position.index;
  const [isClosing, setIsClosing] = useState(false);
  // State would show its new value only after a render, so a second press before that could still
  // get through; the ref changes immediately.
  const closing = useRef(false);
  const changedAt = useRef(0);
  useEffect(() => {
    if (slideIndex >= 0) changedAt.current = Date.now();
  }, [slideIndex]);

  // Once the story could start, it goes on whatever happens to the connection.
  const isComplete = stats.isReady && stats.isWordsComplete;
  // Stays true once set, even if a later update makes the figures incomplete again.
  const [hasLoaded, setHasLoaded] = useState(isComplete);
  if (isComplete && !hasLoaded) setHasLoaded(true);
  const isLoaded = hasLoaded || isComplete;

  // Each step starts from the newest position, so two quick calls do not both count from the slide
  // last drawn.
  const changeSlide = (step: (index: number) => number) => {
    if (!closing.current) setPosition(now => stepSlide(now, step));
  };
  const next = () => changeSlide(getNextIndex);

  const share = useStoryShare({slideIndex, stats});
  const timer = useStoryTimer({
    isPaused: !isAppActive || isClosing || share.isOpen,
    onElapsed: next,
    slideIndex,
  });
  const logClosing = useStoryAnalytics({entryPoint, slideIndex, stats});
  // The ref is set first, so a back press on the way out neither logs nor navigates a second time.
  const close = () => {
    if (closing.current) return;
    closing.current = true;
    setIsClosing(true);
    logClosing();
    navigation.goBack();
  };
  useHardwareBackHandler(close);

  // Both flags are off after loading, so no error covers a story that could start. Before that,
  // being offline is an error at once if the course figures are not ready.
  const loadError = useStoryLoadError({
    isLoading: !isLoaded,
    isError: !isLoaded && (stats.isWordsError || (isOffline && !stats.isReady)),
    isOffline,
  });

  return {
    position,
    stats,
    share,
    timer,
    isStartEnabled: isLoaded,
    changeSlide,
    next,
    close,
    // A press 150 ms after the slide changed is ignored, and one after 500 ms closes. The top bar
    // and the back button use close directly and have no such wait.
    closeAfterLook() {
      if (Date.now() - changedAt.current > CLOSE_GUARD_MS) close();
    },
    loadError: loadError.error,
    // Clears the error and starts a new wait, then asks for the words, the progress and the course
    // queries in use. Query fetches already running are kept.
    retry() {
      loadError.retry();
      stats.retryWords();
      dispatch(resyncProgressIfIdle());
      void queryClient.refetchQueries(
        {queryKey: ['courseProgression'], type: 'active'},
        {cancelRefetch: false},
      );
    },
  };
}
