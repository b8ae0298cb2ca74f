import {getLessonNumberCode} from '@/content/game-content/lessonItems';
import {useAppSelector} from '@/store/hooks';
import {profileProgressSelectors} from '@/store/slices/profileProgress';
import {useRecommendedLessonId} from './useRecommendedLesson';

/** Whether a lesson is the next one that the course recommends; certain once `isResolved`. */
export function useIsRecommendedLesson({
  unit,
  lesson,
  gameType,
}: {
  unit?: string;
  lesson?: string;
  gameType?: string;
}): {isRecommended: boolean; isResolved: boolean} {
  const {hasCurriculum, recommendedLessonId} = useRecommendedLessonId(unit);
  const isHydrating = useAppSelector(profileProgressSelectors.selectIsHydratingLanguageProgress);
  return {
    isRecommended: Boolean(
      unit &&
        lesson &&
        recommendedLessonId?.unit === Number(unit) &&
        recommendedLessonId.lesson === Number(getLessonNumberCode(gameType, lesson)),
    ),
    isResolved: !isHydrating && hasCurriculum,
  };
}
