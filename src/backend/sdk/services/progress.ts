import {
  type LanguageProgress,
  type LessonSignals,
  type ProgressBatch,
  type ProgressData,
  type Received,
  SERVICE_NAMES,
  type WeakVocabQuery,
} from '../wire';
import {BaseService} from './base';

type UnitOrLesson = string | number;

export class ProgressService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.PROGRESS;

  updateUserLessonCrowns(
    targetLanguage: string,
    unitId: UnitOrLesson,
    lessonId: UnitOrLesson,
    crowns: number,
    isUniqueCourse?: boolean,
    nativeLanguage?: string,
  ) {
    return this.write('updateUserLessonCrowns', {
      targetLanguage,
      unitId,
      lessonId,
      crowns,
      isUniqueCourse,
      nativeLanguage,
    });
  }

  updateWeekNumber(targetLanguage: string, weekNumber: number) {
    return this.write('updateWeekNumber', {targetLanguage, weekNumber});
  }

  getUserLanguageProgress(targetLanguage: string, version?: 'v1' | 'v2') {
    const method = 'getUserLanguageProgress';
    return version === 'v2'
      ? this.get<Received<LanguageProgress>>(method, {targetLanguage}, version)
      : this.read<Received<LanguageProgress>>(method, {targetLanguage});
  }

  getWeakVocab<Item = unknown>(
    targetLanguage: string,
    {nativeLanguage, limit, sortBy, since}: WeakVocabQuery,
  ) {
    return this.get<{items: Item[]}>(weakVocabPath(targetLanguage), {
      nativeLanguage,
      limit,
      sortBy,
      since,
    });
  }

  /** True when the backend was reached, false when the clear waits in the queue. */
  async clearWeakVocab(targetLanguage: string, wordIds: string[]): Promise<boolean> {
    const path = `${weakVocabPath(targetLanguage)}/clear`;
    return (await this.executeWithOfflineSupport(path, {wordIds})) !== null;
  }

  batchUpdateProgressData(
    targetLanguage: string,
    progressData: ProgressData,
    lessonSignals?: LessonSignals | null,
  ) {
    const batch: ProgressBatch = {targetLanguage, progressData};
    if (lessonSignals) batch.lessonSignals = lessonSignals;
    return this.write('batchUpdateProgressData', batch);
  }
}

function weakVocabPath(targetLanguage: string): string {
  return `users/me/learning-signals/${targetLanguage}/weak-vocab`;
}
