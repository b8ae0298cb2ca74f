type Lesson = {unit: string; lesson: string; gameType?: string};

/** Whether a lesson is the next one that the course recommends. */
// PENDING: nothing is recommended yet.
export function useIsRecommendedLesson(_lesson: Lesson): {
  isRecommended: boolean;
  isResolved: boolean;
} {
  return {isRecommended: false, isResolved: false};
}
