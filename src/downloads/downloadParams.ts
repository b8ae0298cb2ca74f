import {formatUniqueCourseUnitID} from '@/lib/contentIds';
import type {DownloadParams} from '@/navigation/routeParams';

/** Links carry every parameter as a text. */
export const isSet = (flag: boolean | string | null | undefined): boolean =>
  String(flag).toLowerCase() === 'true';

const listOf = <T>(value: T[] | undefined): T[] => (Array.isArray(value) ? value : []);

/** The parameters of both download screens with their defaults. */
export function readDownloadParams(params: DownloadParams | undefined) {
  const {
    unit = '',
    lesson = '',
    chatbot = '',
    title = '',
    localizedTitle = '',
    recommended,
    gameType,
    pathUnitId,
  } = params ?? {};
  return {
    unit,
    lesson,
    chatbot,
    title,
    localizedTitle,
    learntLessonIDs: listOf(params?.learntLessonIDs),
    randomLearntExamUnits: listOf(params?.randomLearntExamUnits),
    favoriteWordsUnits: listOf(params?.favoriteWordsUnits),
    favoriteWordsCourses: listOf(params?.favoriteWordsCourses),
    flashcardUnits: listOf(params?.flashcardUnits),
    recommended: recommended === undefined ? undefined : isSet(recommended),
    gameType,
    pathUnitId,
    isUniqueCourse: isSet(params?.isUniqueCourse),
    isLessonRelated: isSet(params?.isLessonRelated),
    isVocabulary: isSet(params?.isVocabulary),
    isDialog: isSet(params?.isDialog),
    isGrammar: isSet(params?.isGrammar),
    isCulture: isSet(params?.isCulture),
    isFlashCard: isSet(params?.isFlashCard),
    isReviewExam: isSet(params?.isReviewExam),
    isSavedWord: isSet(params?.isSavedWord),
    isIncomplete: isSet(params?.isIncomplete),
    isShuffleEnabled: isSet(params?.isShuffleEnabled),
    returnToLearnPath: isSet(params?.returnToLearnPath),
  };
}
export type ReadDownloadParams = ReturnType<typeof readDownloadParams>;

/** Links name units and dialogues, and their texts become parts of paths. */
export const isDownloadId = (id: string): boolean => /^\d+$/.test(id);

export const courseUnitId = (
  unit: string,
  {nativeLanguage, targetLanguage}: {nativeLanguage: string; targetLanguage: string},
): string => formatUniqueCourseUnitID(unit, nativeLanguage, targetLanguage);
