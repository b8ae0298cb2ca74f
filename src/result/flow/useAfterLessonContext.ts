import {useEffect, useState} from 'react';
import {BugTracker} from '@/backend/errors/bugTracker';
import {isReviewAvailable} from '@/platform/app/inAppReview';
import {useAppSelector} from '@/store/hooks';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {getIsUserRatedApp} from '@/store/slices/localSettings';

type FinishedLesson = {unit?: string; lesson?: string; isReviewExam: boolean};

/** Whether the activity was one of a course's first lessons, and whether a rating is due after it. */
export function useAfterLessonContext({unit, lesson, isReviewExam}: FinishedLesson) {
  const isFirstUnit = useAppSelector(
    state => !!unit && Number(unit) === Number(selectCurrentCurriculumUnitIds(state)[0]),
  );
  const isUserRatedApp = useAppSelector(getIsUserRatedApp);
  const [isRatingAvailable, setIsRatingAvailable] = useState(false);
  useEffect(() => {
    isReviewAvailable().then(setIsRatingAvailable, BugTracker.notify);
  }, []);

  const isUnitOneLessonTwo = isFirstUnit && lesson === '02';
  return {
    isUnitOneLessonOneCompleted: isFirstUnit && lesson === '01',
    isUnitOneLessonTwo,
    isShowRating: isUnitOneLessonTwo && !isUserRatedApp && !isReviewExam && isRatingAvailable,
  };
}
