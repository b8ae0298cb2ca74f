import {z} from 'zod';
import {
  isNewSchemeAITutorLessonId,
  isValidAITutorLessonId,
  isValidAITutorUnitStorageId,
} from '@/ai-tutor/lessons/lessonIds';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import type {AITutorLessonListEntry} from '@/store/slices/aiTutor';

// The tutor's lessons lie in the cloud storage: for each language an index, which gives their order,
// and a file for each lesson.

export const aiTutorStoragePath = 'vantu/content/aiTutor/content/';
export const aiTutorIndexPath = (language: string) => `${aiTutorStoragePath}${language}/index.json`;
export const aiTutorLessonPath = (language: string, lessonId: string) =>
  `${aiTutorStoragePath}${language}/${lessonId}.json`;

const AITutorIndexLessonSchema = z.object({
  id: z.string().refine(isValidAITutorLessonId, 'invalid lesson id'),
  unit: z.union([z.string(), z.number().transform(String)]).optional(),
});

export const AITutorLessonDetailsSchema = z.looseObject({
  title: z.string(),
  order: z.number().optional(),
});

/** The lessons of an index in their order; what is wrong with the others is reported. */
export function readAITutorIndexLessons(json: unknown, language: string): AITutorLessonListEntry[] {
  if (!Array.isArray(json)) return [];
  const entries: AITutorLessonListEntry[] = [];
  for (const [position, element] of json.entries()) {
    const report = (message: string, about: Record<string, unknown>) =>
      reportAITutorError(new Error(`AI Tutor index: ${message}`), 'fetchLessons', {
        ...about,
        language,
        position,
      });
    const {data} = AITutorIndexLessonSchema.safeParse(element);
    const isTiedToUnit = isNewSchemeAITutorLessonId(data?.id);
    const hasUnit = data?.unit !== undefined;
    if (!data || (isTiedToUnit && hasUnit && !isValidAITutorUnitStorageId(data.unit))) {
      report(`invalid lesson entry at ${position}`, {entry: JSON.stringify(element)});
      continue;
    }
    const {id, unit} = data;
    if (entries.some(entry => entry.id === id)) {
      report(`duplicate lesson id ${id}`, {lessonId: id});
      continue;
    }
    if (isTiedToUnit && !hasUnit) {
      report(`lesson ${id} has no unit`, {lessonId: id});
      continue;
    }
    entries.push(isTiedToUnit ? {id, unitStorageId: unit} : {id});
  }
  return entries;
}

export const issueReasons = ({issues}: z.ZodError): string =>
  issues.map(({message, path}) => `${path.join('.')} ${message}`).join('; ');
