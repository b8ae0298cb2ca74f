import {logEvent} from '@/config/analytics/logEvent';
import {AnalyticsEventName, ScreenNames} from '@/config/analytics/vocabulary';
import {namedImages} from '@/images/namedImages';
import {GAME_TYPES, VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import {unitNumber} from '@/lib/unitIds';
import {openAppInStore} from '@/result/flow/openAppInStore';
import {RatingView} from '@/result/flow/RatingView';
import {useIsRatingDue} from '@/result/flow/useIsRatingDue';
import {OrluneModal} from '@/result/orlune/OrluneModal';
import {useOrlunePromotion} from '@/result/orlune/useOrlunePromotion';
import {useAppDispatch, useAppSelector} from '@/store/hooks';
import {selectLatestPressedLesson, updateIsUserRatedApp} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';
import {ModalBase} from '@/ui/sheets/ModalBase';
import {useText} from '@/ui/texts/useLabels';

const source = ScreenNames.RATE_US;

/** Asks for a rating, or else offers a live lesson; whoever wants one of them raises its flag. */
export function UnitScreenModal({
  unit,
  isRatingVisible,
  setIsRatingVisible,
}: {
  unit: string;
  isRatingVisible: boolean;
  setIsRatingVisible: (isVisible: boolean) => void;
}) {
  const dispatch = useAppDispatch();
  const text = useText();
  const latestLesson = useAppSelector(selectLatestPressedLesson);
  const currentLesson = useAppSelector(uiSelectors.selectCurrentSelectedLesson);
  const isRatingDue = useIsRatingDue({unit, lesson: latestLesson, isReviewExam: false});
  const promotion = useOrlunePromotion({
    unit,
    isRegularLesson: VOCABULARY_LESSON_CODES.includes(Number(currentLesson)),
    isBlocked: isRatingDue,
  });

  function decline(button: 'close' | 'maybe_later') {
    setIsRatingVisible(false);
    dispatch(logEvent(AnalyticsEventName.CLOSE_RATING, {button, source}));
  }

  function rate() {
    setIsRatingVisible(false);
    dispatch(updateIsUserRatedApp(true));
    openAppInStore();
    dispatch(
      logEvent(AnalyticsEventName.RATE_APP, {
        lesson_id: Number(latestLesson),
        screen_name: source,
        source,
        unit_id: unitNumber(unit),
      }),
    );
  }

  if (isRatingVisible) {
    return (
      <ModalBase isOpen animationPreset="slide" onClose={() => decline('close')}>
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
      </ModalBase>
    );
  }
  return promotion.isShown ? (
    <ModalBase isOpen animationPreset="slide" onClose={promotion.onClose}>
      <OrluneModal
        gameType={GAME_TYPES.LESSON}
        onPressRedeem={promotion.onRedeem}
        onPressClose={promotion.onClose}
      />
    </ModalBase>
  ) : null;
}
