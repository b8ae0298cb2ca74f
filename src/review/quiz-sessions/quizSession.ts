import {drawQuizSlots, type QuizSlot} from '@/content/game-content/quizSlots';
import {GAME_TYPES, NUMBER_OF_SPEAKING_GAMES} from '@/lib/gameTypes';
import {generateRandomNumber} from '@/lib/numbers';
import type {RootState} from '@/store/rootReducer';
import type {WeakVocabItem} from '@/store/slices/termsToPractice';
import {type ExamEngine, getExamEngine} from './examEngine';
import {selectQuickQuizPool, selectSpeakingPool, selectUnitExamPool} from './quizPools';
import {
  buildAdaptiveExamSession,
  buildTermsToPracticeSession,
  EXAM_LENGTH,
} from './weakWordSessions';

const REVIEW_EXAM_LENGTH = 10;

type Pool = (state: RootState, unit?: string) => QuizSlot[];
type Kind = {pool: Pool; secondPool?: Pool};

/** What the exercises of each kind of session are drawn from. */
export const quizSessionKinds: Readonly<Record<string, Kind | undefined>> = {
  [GAME_TYPES.EXAM]: {pool: selectUnitExamPool, secondPool: selectSpeakingPool},
  [GAME_TYPES.REVIEW_EXAM]: {pool: selectQuickQuizPool},
  [GAME_TYPES.SPEAKING]: {pool: selectSpeakingPool},
  [GAME_TYPES.TERMS_TO_PRACTICE]: {pool: selectSpeakingPool, secondPool: selectUnitExamPool},
};

export type BuiltSession = {slots: QuizSlot[]; examEngine: ExamEngine | null};

export function buildQuizSession(
  gameType: string,
  {
    pool,
    secondPool,
    weakItems,
    completedLessonIds,
  }: {
    pool: readonly QuizSlot[];
    secondPool: readonly QuizSlot[];
    weakItems: readonly WeakVocabItem[];
    completedLessonIds: readonly string[];
  },
): BuiltSession {
  switch (gameType) {
    case GAME_TYPES.TERMS_TO_PRACTICE: {
      const slots = buildTermsToPracticeSession({
        weakItems,
        weakPool: pool,
        refresherPool: secondPool,
        completedLessonIds,
      });
      return {slots, examEngine: null};
    }
    case GAME_TYPES.EXAM: {
      const examEngine = getExamEngine(weakItems.length);
      const slots =
        examEngine === 'adaptive'
          ? buildAdaptiveExamSession({weakItems, weakPool: secondPool, examPool: pool})
          : drawQuizSlots(pool, EXAM_LENGTH);
      return {slots, examEngine};
    }
    case GAME_TYPES.SPEAKING:
      return {slots: drawQuizSlots(pool, NUMBER_OF_SPEAKING_GAMES), examEngine: null};
    default:
      return {slots: drawQuizSlots(pool, REVIEW_EXAM_LENGTH), examEngine: null};
  }
}

/** Ten units for a review exam without questions of its own, as mixed as their number allows. */
export function drawFallbackUnits(units: readonly number[]): number[] {
  const most = Math.ceil(REVIEW_EXAM_LENGTH / units.length);
  const drawn: number[] = [];
  while (units.length && drawn.length < REVIEW_EXAM_LENGTH) {
    const unit = units[generateRandomNumber(0, units.length - 1)] as number;
    if (drawn.filter(other => other === unit).length < most) drawn.push(unit);
  }
  return drawn;
}
