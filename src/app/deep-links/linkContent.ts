import {selectRestrictedChatbotUnits} from '@/content/dialogue-trainer/selectors';
import {getAllLearntUnits} from '@/content/selectors/learntContent';
import {selectBarredUnits} from '@/curriculum/pathLevels';
import {selectUnitLabels} from '@/curriculum/tiles/selectUnitData';
import {isSet, readDownloadParams} from '@/downloads/downloadParams';
import {GAME_TYPES, VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import {normalizeUnitId, padToTwoDigits, padUnitId} from '@/lib/unitIds';
import {
  CourseProgressionRoute,
  DialogTabBarScreen,
  ReviewTabBarScreen,
} from '@/navigation/routeNames';
import type {DownloadParams} from '@/navigation/routeParams';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {selectChatbotUnitLabels} from '@/store/selectors/labels';
import {selectUniqueCourseEligibility} from '@/store/selectors/languages';
import {isLessonTypeAvailableForDeepLink} from './linkRoutes';

type Params = Readonly<Record<string, unknown>>;

/** Whether a link leads to a unit or a dialogue that the learner's organisation has barred. */
export function isBarred(
  state: RootState,
  screen: string,
  {chatbot, isUniqueCourse, unit, unitId = unit}: Params,
) {
  if (isSet(String(isUniqueCourse))) return false;
  return screen === DialogTabBarScreen.DIALOG_SCREEN
    ? isDialogueBarred(state, Number(chatbot))
    : selectBarredUnits(state).has(Number(unitId));
}

/** A unit's notes are filed under it. */
const FIRST_LESSON = '01';

/** What the reviews of a single unit are called on the download screen. */
const UNIT_REVIEWS: Readonly<Record<string, keyof DownloadParams>> = {
  [ReviewTabBarScreen.CULTURE_NOTE_REVIEW_SCENE]: 'isCulture',
  [ReviewTabBarScreen.DIALOGUE_REVIEW_SCENE]: 'isDialog',
  [ReviewTabBarScreen.FLASHCARD_REVIEW_SCENE]: 'isFlashCard',
  [CourseProgressionRoute.FLASHCARD_SCENE]: 'isFlashCard',
  [ReviewTabBarScreen.GRAMMAR_REVIEW_SCENE]: 'isGrammar',
  [ReviewTabBarScreen.VOCABULARY_REVIEW_SCENE]: 'isVocabulary',
};

/**
 * The parameters with which the download screen opens a unit's review, as the app itself does: it
 * fetches what isn't on the device, and shows the learnt lessons. Nothing for any other screen.
 */
export function readUnitReview(
  state: RootState,
  screen: string,
  {isSavedWord, isUniqueCourse, lesson = FIRST_LESSON, unit}: Params,
): DownloadParams | undefined {
  const review = UNIT_REVIEWS[screen];
  if (!review || isSet(String(isSavedWord)) || isSet(String(isUniqueCourse))) return undefined;
  const unitId = normalizeUnitId(String(unit));
  const title = selectUnitLabels(state)[unitId];
  return {
    [review]: true,
    learntLessonIDs: getAllLearntUnits(state)?.[unitId] ?? [],
    lesson: padToTwoDigits(String(lesson)),
    localizedTitle: title,
    title,
    unit: padUnitId(unitId),
  };
}

/** The parameters with which the path opens a unit's grammar gym; no unit's id for a place beyond it. */
export function readGrammarGym(state: RootState, {unit, pathUnitId = unit}: Params) {
  const place = Number(pathUnitId);
  const unitId = selectCurrentCurriculumUnitIds(state)[place - 1];
  return {pathUnitId: String(place), source: 'path', unitId};
}

/** Words, cards and dialogues come from learnt lessons; a note can be read by itself. */
export const isReviewOffered = (state: RootState, review: DownloadParams): boolean =>
  isDownloadOffered(state, review) &&
  (!!review.isCulture || !!review.isGrammar || !!review.learntLessonIDs?.length);

/** Whether the course has what a link wants to download, and a screen can follow the download. */
export function isDownloadOffered(state: RootState, params: DownloadParams): boolean {
  const {chatbot, gameType, isUniqueCourse, lesson, unit, ...review} = readDownloadParams(params);
  if (chatbot) return isDialogueOffered(state, chatbot);

  const units = isUniqueCourse
    ? [selectUniqueCourseEligibility(state) && '01']
    : selectCurrentCurriculumUnitIds(state).map(padUnitId);
  if (!units.includes(unit)) return false;
  if (gameType && gameType !== GAME_TYPES.LESSON) {
    return isLessonTypeAvailableForDeepLink(state, gameType);
  }
  const {isCulture, isFlashCard, isGrammar, isLessonRelated, isVocabulary, title} = review;
  return (
    VOCABULARY_LESSON_CODES.includes(Number(lesson)) ||
    (!lesson && isLessonRelated) || // the first one
    !!(isCulture || isFlashCard || isGrammar || isVocabulary || title)
  );
}

/** Dialogues count from "01", the list of those that are withheld from "chat00". */
const isDialogueOffered = (state: RootState, chatbot: string) =>
  selectChatbotUnitLabels(state)[Number(chatbot) - 1] !== undefined &&
  !isDialogueBarred(state, Number(chatbot) - 1);

const isDialogueBarred = (state: RootState, place: number) =>
  selectRestrictedChatbotUnits(state).includes(`chat${padToTwoDigits(place)}`);
