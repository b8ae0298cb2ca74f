import {GAME_TYPES, VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import {unitNumber} from '@/lib/unitIds';
import {RatingQuestion, useResultRating} from '@/result/flow/RatingQuestion';
import {useAfterLessonContext} from '@/result/flow/useAfterLessonContext';
import {OrluneModal} from '@/result/orlune/OrluneModal';
import {useOrlunePromotion} from '@/result/orlune/useOrlunePromotion';
import {useAppSelector} from '@/store/hooks';
import {selectLatestPressedLesson} from '@/store/slices/localSettings';
import {uiSelectors} from '@/store/slices/ui';
import {ModalBase} from '@/ui/sheets/ModalBase';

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
  const latestLesson = useAppSelector(selectLatestPressedLesson);
  const currentLesson = useAppSelector(uiSelectors.selectCurrentSelectedLesson);
  const {isShowRating} = useAfterLessonContext({
    unit,
    lesson: latestLesson,
    isReviewExam: false,
  });
  const answers = useResultRating(
    {lesson_id: Number(latestLesson), unit_id: unitNumber(unit)},
    () => setIsRatingVisible(false),
  );
  const promotion = useOrlunePromotion({
    unit,
    isRegularLesson: VOCABULARY_LESSON_CODES.includes(Number(currentLesson)),
    isBlocked: isShowRating,
  });

  if (isRatingVisible) {
    return (
      <ModalBase isOpen animationPreset="slide" onClose={() => answers.decline('close')}>
        <RatingQuestion {...answers} />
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
