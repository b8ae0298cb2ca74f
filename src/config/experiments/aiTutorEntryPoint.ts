import {isPlainRecord} from '@/lib/isPlainRecord';
import {isUserInExposedBucket} from './exposedBucket';

/** How a learner reaches the AI tutor: by its tab, by tiles on the course path, or not at all. */
export interface AITutorEntryPoint {
  isCoursePathActive: boolean;
  isTutorTabActive: boolean;
}

type Text = string | null | undefined;

export function isAITutorTabEligible(
  mainNavTabFeature: Text,
  targetLanguage: Text,
  nativeLanguage: Text,
): boolean {
  return mainNavTabFeature === 'ai_tutor' && targetLanguage === 'th' && nativeLanguage === 'en';
}

export function isAITutorCoursePathEligible(targetLanguage: Text, nativeLanguage: Text): boolean {
  return !!targetLanguage && nativeLanguage === 'en';
}

export function isAITutorLearnerKnown(
  targetLanguage: Text,
  nativeLanguage: Text,
  userId: Text,
): boolean {
  return !!targetLanguage && !!nativeLanguage && !!userId;
}

/** The pair's percentage from the remote value; anything but a number from 0 to 100 counts as 0. */
export function getAITutorCoursePathRolloutPct(
  rolloutPct: unknown,
  nativeLanguage: Text,
  targetLanguage: Text,
): number {
  const pct = isPlainRecord(rolloutPct) ? rolloutPct[`${nativeLanguage}_${targetLanguage}`] : 0;
  return typeof pct === 'number' && pct >= 0 && pct <= 100 ? pct : 0;
}

export function isInAITutorCoursePathRollout(
  rolloutPct: unknown,
  userId: Text,
  nativeLanguage: Text,
  targetLanguage: Text,
): boolean {
  return (
    !!userId &&
    isUserInExposedBucket(
      `${userId}:ai_tutor_course_path`,
      getAITutorCoursePathRolloutPct(rolloutPct, nativeLanguage, targetLanguage),
    )
  );
}

export function getAITutorEntryPoint(learner: {
  isTutorTabEligible: boolean;
  coursePathFlag: unknown;
  rolloutPct: unknown;
  userId: Text;
  nativeLanguage: Text;
  targetLanguage: Text;
}): AITutorEntryPoint {
  const {coursePathFlag, rolloutPct, userId, nativeLanguage, targetLanguage} = learner;
  const isCoursePathActive =
    isAITutorCoursePathEligible(targetLanguage, nativeLanguage) &&
    coursePathFlag === true &&
    isInAITutorCoursePathRollout(rolloutPct, userId, nativeLanguage, targetLanguage);
  return {isCoursePathActive, isTutorTabActive: learner.isTutorTabEligible && !isCoursePathActive};
}

export function getAITutorEntryPointUserProperties(entryPoint: AITutorEntryPoint) {
  return {
    is_shown_ai_tutor: entryPoint.isTutorTabActive,
    is_shown_ai_tutor_course_path: entryPoint.isCoursePathActive,
  };
}

/** Added to the start event of a tutor lesson: a lesson from the path is never the recommended. */
export function getAITutorLessonStartProperties(isCoursePath: boolean): {recommended?: false} {
  return isCoursePath ? {recommended: false} : {};
}
