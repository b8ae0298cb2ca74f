import {useEffect, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {isReviewAvailable} from '@/platform/app/inAppReview';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {getIsUserRatedApp} from '@/store/slices/localSettings';

/** After the second lesson of a course the learner is asked for a rating, until they gave one. */
export function useIsRatingDue({
  unit,
  lesson,
  isReviewExam,
}: {
  unit?: string;
  lesson?: string;
  isReviewExam: boolean;
}): boolean {
  const isFirstUnit = useAppSelector(
    state => !!unit && Number(unit) === Number(selectCurrentCurriculumUnitIds(state)[0]),
  );
  const isUserRatedApp = useAppSelector(getIsUserRatedApp);
  const [isRatingAvailable, setIsRatingAvailable] = useState(false);
  useEffect(() => {
    isReviewAvailable().then(setIsRatingAvailable, BugTracker.notify);
  }, []);

  const isSecondLesson = isFirstUnit && lesson === '02';
  return isSecondLesson && !isUserRatedApp && !isReviewExam && isRatingAvailable;
}
