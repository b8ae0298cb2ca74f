import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName, ScreenNames} from '@/config/analytics/vocabulary';
import {useUnitAnalytics} from '@/curriculum/lessonStart';
import {namedImages} from '@/images/namedImages';
import {useAppDispatch} from '@/store/hooks';
import {updateIsUserRatedApp} from '@/store/slices/localSettings';
import {useText} from '@/ui/texts/useLabels';
import {openAppInStore} from './openAppInStore';
import {RatingView} from './RatingView';

const source = ScreenNames.RATE_US;

type ResultRatingProps = {
  lesson?: string;
  unit?: string;
  onDone: () => void;
};

/** Asks whether the learner likes the app. Who says yes comes to its page in the store. */
export function ResultRating({lesson, unit = '', onDone}: ResultRatingProps) {
  const dispatch = useAppDispatch();
  const text = useText();
  const {unit_id, unit_storage_id} = useUnitAnalytics(unit);
  const decline = (button: 'close' | 'maybe_later') => {
    onDone();
    dispatch(logEvent(AnalyticsEventName.CLOSE_RATING, {button, source}));
  };
  const rate = () => {
    onDone();
    dispatch(updateIsUserRatedApp(true));
    openAppInStore();
    dispatch(
      logEvent(AnalyticsEventName.RATE_APP, {
        lesson_id: Number(lesson),
        screen_name: source,
        source,
        unit_id,
        unit_storage_id,
      }),
    );
  };
  return (
    <RatingView
      source={source}
      title={text('txt_rate_us_enjoying_vantu_title')}
      subTitle={text('txt_desc_rate_us_enjoying_vantu')}
      image={namedImages.IMAGE_VANTU_RATE}
      primaryButtonText={text('btn_rate_vantu')}
      secondaryButtonText={text('btn_rate_us_not_now')}
      onPrimaryButtonPress={rate}
      onSecondaryButtonPress={() => decline('maybe_later')}
      onPressClose={() => decline('close')}
    />
  );
}
