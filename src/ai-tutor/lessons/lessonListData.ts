import type {AITutorLesson} from '@/store/slices/aiTutor';
import {isNewSchemeAITutorLessonId} from './lessonIds';
import {getLegacyAITutorUnitNumber} from './unitValues';

/** A unit's heading is a list of one key, a lesson is its id. */
export type AITutorLessonListEntryData = [groupKey: string] | string;

/**
 * Keeps the order of the ids. A heading opens each run of lessons of one unit; lessons that are not
 * on the device are left out.
 */
export function buildAITutorLessonListData(
  lessonIds: readonly string[],
  lessons: readonly AITutorLesson[],
  unitNameFor: (lessonId: string) => string | undefined = () => undefined,
): AITutorLessonListEntryData[] {
  const lessonsById = new Map(lessons.map(lesson => [lesson.lessonId, lesson]));
  const data: AITutorLessonListEntryData[] = [];
  let previousKey: string | undefined;
  for (const lessonId of lessonIds) {
    const lesson = lessonsById.get(lessonId);
    if (!lesson) continue;
    const key = isNewSchemeAITutorLessonId(lessonId)
      ? unitNameFor(lessonId) || lesson.content.title || ''
      : `unit${getLegacyAITutorUnitNumber(lessonId)}`;
    if (key !== previousKey) data.push([key]);
    previousKey = key;
    data.push(lessonId);
  }
  return data;
}

/** The pictures go by the unit's number; older lessons say which is theirs. */
export function pickAITutorLessonImage(
  lesson: AITutorLesson | null | undefined,
  images: Readonly<Record<string, number>>,
  unitNumber: number | undefined,
): number | null {
  if (!lesson) return null;
  if (isNewSchemeAITutorLessonId(lesson.lessonId)) {
    return images[unitNumber ?? ''] ?? images[1] ?? null;
  }
  return images[lesson.content.order || ''] ?? null;
}
