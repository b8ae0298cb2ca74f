/*
 * Tells analytics which tutor lesson the learner is at, in which unit and on which day. Choosing a
 * lesson sends these three alone, while starting and completing one add a status to them.
 */
import {updateUserProperties} from '@/config/analytics/logEvent';
import {getTodayDateKey} from '@/lib/dateKeys';
import {getAITutorTagUnit} from './unitValues';

type UnitNumber = number | null | undefined;

/**
 * For an id outside the new scheme `unitNumber` is ignored: 'u03' gives unit 3. In the new scheme
 * a missing or negative number gives 0.
 */
const describe = (lessonId: string, unitNumber: UnitNumber) => ({
  current_ai_tutor_lesson: lessonId,
  current_ai_tutor_unit: getAITutorTagUnit(lessonId, unitNumber),
  last_ai_tutor_activity: getTodayDateKey(),
});

/** The learner has chosen the lesson. */
export function trackAITutorLessonEngaged(lessonId: string, unitNumber: UnitNumber): void {
  updateUserProperties(describe(lessonId, unitNumber));
}

export function trackAITutorLessonStarted(lessonId: string, unitNumber: UnitNumber): void {
  updateUserProperties({
    ai_tutor_started: true,
    current_ai_tutor_lesson_status: 'started',
    ...describe(lessonId, unitNumber),
  });
}

export function trackAITutorLessonCompleted(lessonId: string, unitNumber: UnitNumber): void {
  updateUserProperties({
    current_ai_tutor_lesson_status: 'completed',
    ...describe(lessonId, unitNumber),
  });
}
