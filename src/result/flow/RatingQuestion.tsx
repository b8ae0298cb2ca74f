import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName, ScreenNames} from '@/config/analytics/vocabulary';
import {ImageAssets} from '@/images/imageAssets';
import {useAppDispatch} from '@/store/hooks';
import {updateIsUserRatedApp} from '@/store/slices/localSettings';
import {useText} from '@/ui/texts/useLabels';
import {openAppInStore} from './openAppInStore';
import {RatingView} from './RatingView';

const source = ScreenNames.RATE_US;

type RatingAnswers = {decline: (button: 'close' | 'maybe_later') => void; rate: () => void};

/** `lesson` is what the event says of the lesson before the question. */
export function useResultRating(lesson: Record<string, unknown>, onDone: () => void) {
  const dispatch = useAppDispatch();
  return {
    decline(button) {
      onDone();
      dispatch(logEvent(AnalyticsEventName.CLOSE_RATING, {button, source}));
    },
    rate() {
      onDone();
      dispatch(updateIsUserRatedApp(true));
      openAppInStore();
      dispatch(logEvent(AnalyticsEventName.RATE_APP, {...lesson, screen_name: source, source}));
    },
  } satisfies RatingAnswers;
}

/** Asks whether the learner likes the app. Who says yes comes to its page in the store. */
export function RatingQuestion({decline, rate}: RatingAnswers) {
  const text = useText();
  return (
    <RatingView
      source={source}
      title={text('txt_rate_us_enjoying_vantu_title')}
      subTitle={text('txt_desc_rate_us_enjoying_vantu')}
      image={ImageAssets.IMAGE_VANTU_RATE}
      primaryButtonText={text('btn_rate_vantu')}
      secondaryButtonText={text('btn_rate_us_not_now')}
      onPrimaryButtonPress={rate}
      onSecondaryButtonPress={() => decline('maybe_later')}
      onPressClose={() => decline('close')}
    />
  );
}
