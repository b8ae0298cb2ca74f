/*
 * Sends what a learner has reached in a language and reads it back. Almost all writes protect
 * "progress", an awaited part, so that readings wait for them. None is marked as whole, so that a
 * later one doesn't claim to make an earlier one needless. Clearing weak words takes its own way
 * through the queue, because its caller wants to know whether the backend was reached.
 */
import {
  type LanguageProgress,
  type LessonSignals,
  type ProgressBatch,
  type ProgressData,
  type Received,
  SERVICE_NAMES,
  type TutorLesson,
  type UnitMapping,
  type WeakVocabQuery,
} from '../wire';
import {BaseService} from './base';

type UnitOrLesson = string | number;

export class ProgressService extends BaseService {
  protected readonly serviceName = SERVICE_NAMES.PROGRESS;

  updateCoins(targetLanguage: string, totalCoins: number, version?: string) {
    // A total, but still not marked as whole: "progress" also stands for crowns, points and more,
    // and a whole write would claim to leave nothing of those.
    return this.write('updateCoins', {targetLanguage, totalCoins}, ['progress'], version);
  }

  updateExtraContentEligibility(
    targetLanguage: string,
    isExtraContentAvailable: boolean,
    version?: string,
  ) {
    const eligibility = {targetLanguage, isExtraContentAvailable};
    return this.write('updateExtraContentEligibility', eligibility, ['progress'], version);
  }

  updateUserBananaPoints(
    targetLanguage: string,
    currentPoints: number,
    addedPoints: number,
    version?: string,
  ) {
    // The count so far and the gain go out separately and are not summed here: 120 and 15 are sent
    // as such, not as 135.
    const points = {targetLanguage, currentPoints, addedPoints};
    return this.write('updateUserBananaPoints', points, ['progress'], version);
  }

  updateUserChatbot(targetLanguage: string, chatbotId: number, version?: string) {
    return this.write('updateUserChatbot', {targetLanguage, chatbotId}, ['progress'], version);
  }

  updateUserAITutor(
    targetLanguage: string,
    aiTutorId: string,
    extra: Partial<TutorLesson>,
    version?: string,
  ) {
    // The extra fields are spread last, so one that shares a name with an id before it would win.
    return this.write(
      'updateUserAITutor',
      {targetLanguage, aiTutorId, ...extra},
      ['progress'],
      version,
    );
  }

  updateUserCoins(
    targetLanguage: string,
    currentCoins: number,
    addedCoins: number,
    version?: string,
  ) {
    // Gives the coins before and the coins gained, where updateCoins gives only the total.
    return this.write(
      'updateUserCoins',
      {targetLanguage, currentCoins, addedCoins},
      ['progress'],
      version,
    );
  }

  /** The backend finds out how many crowns these mistakes leave. */
  updateUserCrowns(
    targetLanguage: string,
    unitId: UnitOrLesson,
    lesson: UnitOrLesson,
    wrongAnswers: number,
    isExam: boolean,
    isWritingGame: boolean,
    isUniqueCourse: boolean,
    nativeLanguage: string,
    version?: string,
  ) {
    return this.write(
      'updateUserCrowns',
      {
        targetLanguage,
        unitId,
        lesson,
        wrongAnswers,
        isExam,
        isWritingGame,
        isUniqueCourse,
        nativeLanguage,
      },
      ['progress'],
      version,
    );
  }

  updateUserLessonCrowns(
    targetLanguage: string,
    unitId: UnitOrLesson,
    lessonId: UnitOrLesson,
    crowns: number,
    isUniqueCourse?: boolean,
    nativeLanguage?: string,
    version?: string,
  ) {
    // The caller has settled the crowns already; updateUserCrowns sends the number of wrong
    // answers instead.
    return this.write(
      'updateUserLessonCrowns',
      {targetLanguage, unitId, lessonId, crowns, isUniqueCourse, nativeLanguage},
      ['progress'],
      version,
    );
  }

  updateWeekNumber(targetLanguage: string, weekNumber: number, version?: string) {
    // The empty list means that readings neither wait for this write nor spare anything for it. It
    // also keeps leavesNothingOf from ever finding it covered by a newer write.
    return this.write('updateWeekNumber', {targetLanguage, weekNumber}, [], version);
  }

  updateWeeklyGraph(
    targetLanguage: string,
    dayNumber: number,
    currentDayPoints: number,
    addedPoints: number,
    version?: string,
  ) {
    const day = {targetLanguage, dayNumber, currentDayPoints, addedPoints};
    // The points of the day so far and the added ones travel side by side, as in
    // updateUserBananaPoints.
    return this.write('updateWeeklyGraph', day, ['progress'], version);
  }

  getUserLanguageProgress(targetLanguage: string, version?: string) {
    const method = 'getUserLanguageProgress';
    // Only "v2" is asked by GET, with the language in the query. Any other version, or none, sends
    // the language as params. Both ways give the data alone.
    return version === 'v2'
      ? this.get<Received<LanguageProgress>>(method, {targetLanguage}, version)
      : this.read<Received<LanguageProgress>>(method, {targetLanguage}, version);
  }

  getWeakVocab<Item = unknown>(
    targetLanguage: string,
    {nativeLanguage, limit, sortBy, since}: WeakVocabQuery,
  ) {
    // The language is part of the path and the rest goes into the query, where buildQuery leaves
    // out options without a value.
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
    // The clear protects "weakVocab" rather than "progress", so a reading that waits for
    // "progress" alone isn't held up by it.
    const meaning = {protects: ['weakVocab']} as const;
    // The path serves as the method name for the queue, too, and must be the same as in the direct
    // sending below.
    const result = await this.executeWithOfflineSupport(path, {wordIds}, meaning, async () => {
      await this.request(path, {wordIds});
      // The marker tells a sending that succeeded from a queued one, which gives an empty object.
      // It must be truthy, as executeOperation takes a falsy answer for a queued write.
      return {reachedServer: true};
    });
    // A queued clear has no such field, so undefined === true gives false. An error that the queue
    // passes on still rejects.
    return result.reachedServer === true;
  }

  batchUpdateProgressData(
    targetLanguage: string,
    progressData: ProgressData,
    lessonSignals?: LessonSignals | null,
    version?: string,
  ) {
    const batch: ProgressBatch = {targetLanguage, progressData};
    // With null or undefined the key is left out altogether, not sent as null.
    if (lessonSignals) batch.lessonSignals = lessonSignals;
    // Lessons tick off tasks, too.
    const protects = ['progress', 'onboardingChecklist'] as const;
    // Both places are awaited parts, so readings of either one wait for the batch.
    return this.write('batchUpdateProgressData', batch, protects, version);
  }

  /** For a course whose units were ordered anew: each unit gets the crowns of another one, too. */
  bulkCopyUnits(targetLanguage: string, mappings: UnitMapping[], version?: string) {
    // The crowns to copy may come from writes that still wait, so this must not pass for a write
    // that makes them needless.
    return this.write('bulkCopyUnits', {targetLanguage, mappings}, ['progress'], version);
  }
}

/**
 * Shared by the reading and the clear, so that both mean the same list: "de" gives
 * "users/me/learning-signals/de/weak-vocab".
 */
function weakVocabPath(targetLanguage: string): string {
  return `users/me/learning-signals/${targetLanguage}/weak-vocab`;
}
