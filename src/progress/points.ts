import {RESULT_MODE} from '@/lib/constants';
import {GAME_TYPES} from '@/lib/gameTypes';

const {EXAM_SUCCESS, LESSON_COMPLETED} = RESULT_MODE;

type ActivityKind = {isWritingGame: boolean; isFlashCardFlip: boolean; isReviewExam: boolean};

/** Banana points for a finished activity. */
export function getPointsBasedOnMode(
  mode: string,
  mistakes: number,
  {isWritingGame, isFlashCardFlip, isReviewExam}: ActivityKind,
): number {
  if (isFlashCardFlip) return 100;
  if (isReviewExam) return 150;
  if (mode === GAME_TYPES.CHATBOT) return 100;
  if (mode === EXAM_SUCCESS) return mistakes < 2 ? 200 : mistakes < 4 ? 150 : 0;
  if (mode !== LESSON_COMPLETED) return 0;
  const [full, most] = isWritingGame ? [0, 1] : [1, 5];
  if (mistakes <= full) return 200;
  return mistakes <= most ? 150 : 100;
}

export function getCoinsBasedOnMode(mode: string, mistakes: number): number {
  if (mode === LESSON_COMPLETED) return mistakes < 3 ? 1 : 0;
  return mode === EXAM_SUCCESS && mistakes < 2 ? 1 : 0;
}
