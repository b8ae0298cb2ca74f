import {selectRestrictedChatbotUnits} from '@/content/dialogue-trainer/selectors';
import {selectBarredUnits} from '@/curriculum/pathLevels';
import {isSet, readDownloadParams} from '@/downloads/downloadParams';
import {GAME_TYPES, VOCABULARY_LESSON_CODES} from '@/lib/gameTypes';
import {formatUnitNumberMinusOne, toDeviceUnitId} from '@/lib/unitIds';
import type {DownloadParams} from '@/navigation/routeParams';
import type {RootState} from '@/store/rootReducer';
import {selectCurrentCurriculumUnitIds} from '@/store/selectors/curriculum';
import {selectChatbotUnitLabels} from '@/store/selectors/labels';
import {selectUniqueCourseEligibility} from '@/store/selectors/languages';
import {isLessonTypeAvailableForDeepLink} from './linkRoutes';

type Params = Readonly<Record<string, unknown>>;

/** Whether a link leads to a unit that the learner's organisation has barred. */
export function isUnitBarred(state: RootState, {isUniqueCourse, unit, unitId = unit}: Params) {
  return !isSet(String(isUniqueCourse)) && selectBarredUnits(state).has(Number(unitId));
}

/** Whether the course has what a link wants to download, and a screen can follow the download. */
export function isDownloadOffered(state: RootState, params: DownloadParams): boolean {
  const {chatbot, gameType, isUniqueCourse, lesson, unit, ...review} = readDownloadParams(params);
  if (chatbot) return isDialogueOffered(state, chatbot);

  const units = isUniqueCourse
    ? [selectUniqueCourseEligibility(state) && '01']
    : selectCurrentCurriculumUnitIds(state).map(toDeviceUnitId);
  if (!units.includes(unit)) return false;
  if (gameType && gameType !== GAME_TYPES.LESSON) {
    return isLessonTypeAvailableForDeepLink(state, gameType);
  }
  const {isCulture, isFlashCard, isGrammar, isVocabulary, title} = review;
  return (
    VOCABULARY_LESSON_CODES.includes(Number(lesson)) ||
    !!(isCulture || isFlashCard || isGrammar || isVocabulary || title)
  );
}

/** Dialogues count from "01", the list of those that are withheld from "chat00". */
const isDialogueOffered = (state: RootState, chatbot: string) =>
  selectChatbotUnitLabels(state)[Number(chatbot) - 1] !== undefined &&
  !selectRestrictedChatbotUnits(state).includes(`chat${formatUnitNumberMinusOne(chatbot)}`);
