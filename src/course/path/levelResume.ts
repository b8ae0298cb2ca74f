import type {LessonId} from '@/curriculum/lessonPosition';

/**
 * How the path follows the recommendation from level to level. Finishing a level shows its end once,
 * and the next visit opens the next level. A level that the learner chose stays.
 */
type LevelResume = {
  /** The next look at the recommendation only takes note of it. */
  isPriming: boolean;
  previousLevelIndex: number;
  previousLessonId: LessonId | null;
  justFinishedLevelIndex: number | null;
  hasShownFinishedLevel: boolean;
  /** The level that the path last went to by itself. */
  lastAutomaticLevelIndex: number | null;
};

export type Progress = {
  /** The learner's progress is still being loaded, so a change of it is no progress. */
  isBusy: boolean;
  recommendedLevelIndex: number;
  recommendedLessonId: LessonId | null;
  storedLevelIndex: number;
};

export const startLevelResume = (
  progress: Pick<Progress, 'recommendedLevelIndex' | 'recommendedLessonId'>,
): LevelResume => ({
  isPriming: true,
  previousLevelIndex: progress.recommendedLevelIndex,
  previousLessonId: progress.recommendedLessonId,
  justFinishedLevelIndex: null,
  hasShownFinishedLevel: false,
  lastAutomaticLevelIndex: null,
});

/** Notices that the learner has finished the level that the path shows. */
export function watchProgress(
  resume: LevelResume,
  {isBusy, recommendedLevelIndex, recommendedLessonId, storedLevelIndex}: Progress,
): LevelResume {
  const seen = {
    ...resume,
    isPriming: isBusy,
    previousLevelIndex: recommendedLevelIndex,
    previousLessonId: recommendedLessonId,
    justFinishedLevelIndex:
      resume.justFinishedLevelIndex === storedLevelIndex ? storedLevelIndex : null,
  };
  if (isBusy || resume.isPriming || resume.previousLevelIndex !== storedLevelIndex) return seen;

  const hasMovedOn = recommendedLevelIndex !== storedLevelIndex;
  const hasFinishedCourse = resume.previousLessonId !== null && recommendedLessonId === null;
  return hasMovedOn || hasFinishedCourse
    ? {...seen, justFinishedLevelIndex: storedLevelIndex, hasShownFinishedLevel: false}
    : seen;
}

/** On the Learn tab: whether the path goes to the recommended level now. */
export function resumeOnFocus(
  resume: LevelResume,
  {
    recommendedLevelIndex,
    storedLevelIndex,
  }: Pick<Progress, 'recommendedLevelIndex' | 'storedLevelIndex'>,
): {resume: LevelResume; isSwitching: boolean} {
  const arrived = {...resume, lastAutomaticLevelIndex: recommendedLevelIndex};
  if (recommendedLevelIndex === storedLevelIndex) return {resume: arrived, isSwitching: false};
  // It has been there before, so the learner has chosen to leave it.
  if (recommendedLevelIndex === resume.lastAutomaticLevelIndex) return {resume, isSwitching: false};
  if (resume.justFinishedLevelIndex === storedLevelIndex && !resume.hasShownFinishedLevel) {
    return {resume: {...resume, hasShownFinishedLevel: true}, isSwitching: false};
  }
  return {resume: arrived, isSwitching: true};
}
