import {useRef, useState} from 'react';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName} from '@/config/analytics/vocabulary';
import type {ShareResult} from '@/platform/system/share';
import {useAppDispatch} from '@/store/hooks';
import type {VantuWrappedStats} from '../figures/useVantuWrappedStats';
import {getSlideId} from '../storySlides';
import {getShareStatValue, getShareTarget} from './shareRules';

export function useStoryShare({slideIndex, stats}: {slideIndex: number; stats: VantuWrappedStats}) {
  const dispatch = useAppDispatch();
  const [isOpen, setIsOpen] = useState(false);
  // A second press comes before the state is drawn.
  const isOpened = useRef(false);
  const slide = getSlideId(slideIndex);
  return {
    isOpen,
    open() {
      if (isOpened.current) return;
      isOpened.current = true;
      const value = getShareStatValue(slide, stats);
      dispatch(
        logEvent(AnalyticsEventName.SHARE_VANTU_WRAPPED, {
          slide,
          ...(value !== undefined && {stat_value: value}),
        }),
      );
      setIsOpen(true);
    },
    close() {
      isOpened.current = false;
      setIsOpen(false);
    },
    /** Tells whether the learner is done with sharing. */
    onShareResult(result?: ShareResult): boolean {
      const {message, success = false, dismissedAction = false} = result ?? {};
      const hasTarget = !!message && message !== 'OK' && message !== 'CANCELED';
      const isDoneUnnamed = success && (!message || message === 'OK');
      if (hasTarget || isDoneUnnamed) {
        dispatch(
          logEvent(AnalyticsEventName.SELECT_VANTU_WRAPPED_SHARE_APP, {
            share_target: hasTarget ? getShareTarget(message) : 'unknown',
            slide,
          }),
        );
      }
      return success || dismissedAction;
    },
  };
}
