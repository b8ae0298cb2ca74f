/*
 * Fetches one lesson's file and turns it into a store-ready lesson. Every path ends in a returned
 * object, so the caller reads the outcome from which fields are set. A fresh lesson comes with its
 * URL and hash, a kept one comes alone, and an error message comes only when the download throws
 * and there is no copy to fall back on.
 */
import {
  leaveAITutorDownloadFailed,
  leaveAITutorDownloadNotFound,
} from '@/ai-tutor/reporting/breadcrumbs';
import {reportAITutorError} from '@/ai-tutor/reporting/reportAITutorError';
import {getDatabaseService} from '@/backend/firebase/facade';
import type {AITutorLesson} from '@/store/slices/aiTutor';
import {AITutorLessonDetailsSchema, aiTutorLessonPath, issueReasons} from './catalogueFiles';
import {downloadAITutorContentFile} from './downloadContentFile';

type LoadedLesson = {
  lesson?: AITutorLesson;
  /** With the next one, of a lesson that has come anew. */
  downloadURL?: string;
  hashKey?: string;
  errorMessage?: string;
};

/** A lesson as it is now, or the stored one while that can't be had. Never fails. */
export async function loadLesson(
  lessonId: string,
  language: string,
  stored?: AITutorLesson,
  storedHash?: string,
): Promise<LoadedLesson> {
  const path = aiTutorLessonPath(language, lessonId);
  const about = {language, lessonId, path};
  try {
    // The hash goes along only when its lesson is at hand, since an "unchanged" answer without a
    // stored lesson would leave nothing to return.
    const file = await downloadAITutorContentFile(path, stored && storedHash);
    if (file.status === 'unchanged') return {lesson: stored};
    if (file.status === 'missing') {
      const user = getDatabaseService.auth.get().currentUser;
      leaveAITutorDownloadNotFound({
        ...about,
        isUserAuthenticated: !!user,
        userId: user?.uid ?? 'no-user',
      });
      const error = new Error(`AI Tutor lesson ${lessonId} details not found`);
      reportAITutorError(error, 'downloadLesson', about);
      // Unlike the other failures, this one returns no lesson even if one is stored, and no error
      // message either.
      return {};
    }
    const {data: content, error} = AITutorLessonDetailsSchema.safeParse(file.json);
    if (!content) {
      const reason = `Malformed AI Tutor lesson ${lessonId}: ${issueReasons(error)}`;
      reportAITutorError(new Error(reason), 'downloadLesson', about);
      // A file that breaks the schema never replaces a stored lesson; without one, the lesson is
      // undefined.
      return {lesson: stored};
    }
    const lesson = {content, lessonId, metadata: {language, lessonId}};
    return {downloadURL: file.url, hashKey: file.hashKey, lesson};
  } catch (error) {
    const errorMessage = error instanceof Error ? error.message : 'unknown';
    leaveAITutorDownloadFailed({...about, errorMessage, keptStoredCopy: !!stored});
    return stored ? {lesson: stored} : {errorMessage: `Failed to load lesson ${lessonId}`};
  }
}
