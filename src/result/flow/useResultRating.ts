import {useState} from 'react';
import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName, ScreenNames} from '@/config/analytics/vocabulary';
import type {UnitAnalytics} from '@/curriculum/lessonStart';
import {useAppDispatch} from '@/store/hooks';
import {updateIsUserRatedApp} from '@/store/slices/localSettings';
import {openAppInStore} from './openAppInStore';

/** The store needs a moment to come to the front. */
const RETURN_MS = 200;
const source = ScreenNames.RATE_US;

type ResultRatingInput = {
  lesson?: string;
  unitAnalytics: Pick<UnitAnalytics, 'unit_id' | 'unit_storage_id'>;
  navigateUser: () => void;
  /** Runs something later, unless the result has gone by then. */
  later: (run: () => void, milliseconds: number) => void;
};

/** Asks the learner to rate the app before they leave the result. */
export function useResultRating({lesson, unitAnalytics, navigateUser, later}: ResultRatingInput) {
  const dispatch = useAppDispatch();
  const [isRatingVisible, setIsRatingVisible] = useState(false);

  const decline = (button: 'close' | 'maybe_later') => {
    setIsRatingVisible(false);
    dispatch(logEvent(AnalyticsEventName.CLOSE_RATING, {button, source}));
    navigateUser();
  };
  return {
    isRatingVisible,
    setIsRatingVisible,
    isShowRatingView: isRatingVisible,
    onRatingClose: () => decline('close'),
    onRatingSecondary: () => decline('maybe_later'),
    onRatingPrimary() {
      setIsRatingVisible(false);
      dispatch(updateIsUserRatedApp(true));
      openAppInStore();
      later(navigateUser, RETURN_MS);
      const {unit_id, unit_storage_id} = unitAnalytics;
      dispatch(
        logEvent(AnalyticsEventName.RATE_APP, {
          lesson_id: Number(lesson),
          screen_name: source,
          source,
          unit_id,
          unit_storage_id,
        }),
      );
    },
  };
}
