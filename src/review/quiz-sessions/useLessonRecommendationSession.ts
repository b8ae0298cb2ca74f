import {useState} from 'react';
import {useIsRecommendedLesson} from '@/curriculum/useIsRecommendedLesson';

/**
 * Whether this run counts as the recommended lesson. Finishing it moves the recommendation on, so
 * the answer stays as it was at the start.
 */
export function useLessonRecommendationSession({
  unit,
  lesson,
  gameType,
  routeParamRecommended,
}: {
  unit: string;
  lesson: string;
  gameType: string;
  routeParamRecommended?: boolean;
}): boolean {
  const {isRecommended, isResolved} = useIsRecommendedLesson({unit, lesson, gameType});
  const [latched, setLatched] = useState<boolean>();
  const known = routeParamRecommended ?? (isResolved ? isRecommended : undefined);
  if (latched === undefined && known !== undefined) setLatched(known);
  return latched ?? known ?? isRecommended;
}
