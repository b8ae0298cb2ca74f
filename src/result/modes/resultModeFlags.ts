import {RESULT_MODE} from '@/lib/constants';
import {GAME_TYPES, type GameType} from '@/lib/gameTypes';
import type {ResultScreenInput} from '../resultInput';

export type ResultScreenMode = ResultScreenInput['mode'];

/** Everything else is a lesson of the path, single games included. */
const NO_LESSON_SECTION: ReadonlySet<GameType> = new Set([
  GAME_TYPES.WRITING,
  GAME_TYPES.SPEAKING,
  GAME_TYPES.EXAM,
  GAME_TYPES.TUTORIAL,
  GAME_TYPES.CHATBOT,
  GAME_TYPES.TRIAL,
  GAME_TYPES.MODAL,
  GAME_TYPES.GRAMMAR,
  GAME_TYPES.CULTURE_NOTE,
  GAME_TYPES.TERMS_TO_PRACTICE,
]);

export type ResultModeFlags = ReturnType<typeof getResultModeFlags>;

/** What kind of activity has ended, and how. */
export function getResultModeFlags(gameType: GameType, mode: ResultScreenMode) {
  const isLessonSection = !NO_LESSON_SECTION.has(gameType);
  const isReviewExam = gameType === GAME_TYPES.REVIEW_EXAM;
  const isFlashCardFlip = gameType === GAME_TYPES.FLASHCARD_FLIP;
  const isTermsToPractice = gameType === GAME_TYPES.TERMS_TO_PRACTICE;
  const isReviewTabGame = isReviewExam || isFlashCardFlip || isTermsToPractice;
  const isUnitExam = gameType === GAME_TYPES.EXAM;

  const isModeChatbot = mode === GAME_TYPES.CHATBOT;
  const isModeTrial = mode === GAME_TYPES.TRIAL;
  const isModeExamSuccess = mode === RESULT_MODE.EXAM_SUCCESS;
  const isModeExamFail = mode === RESULT_MODE.EXAM_FAIL;
  const isLessonCompleted = mode === RESULT_MODE.LESSON_COMPLETED;
  const isGrammarCompleted = mode === RESULT_MODE.GRAMMAR_LESSON_COMPLETED;
  const isCultureNoteCompleted = mode === RESULT_MODE.CULTURE_NOTE_COMPLETED;

  return {
    isLessonSection,
    isReviewExam,
    isFlashCardFlip,
    isTermsToPractice,
    /** Started from the review tab. */
    isReviewTabGame,
    isUnitExam,
    isUnitExamResult: isUnitExam && (isModeExamSuccess || isModeExamFail),
    isWritingGame: gameType === GAME_TYPES.WRITING,
    isModeChatbot,
    isModeTrial,
    isNotTrial: !isModeTrial,
    isModeExamSuccess,
    isModeExamFail,
    isLessonCompleted,
    isGrammarCompleted,
    isCultureNoteCompleted,
    isNonRewardContentCompleted: isGrammarCompleted || isCultureNoteCompleted,
    isShowPoint: isModeExamSuccess || isLessonCompleted || isModeChatbot || isReviewTabGame,
    isLessonReviewWithAnimation: isLessonSection && !isReviewExam,
  };
}
