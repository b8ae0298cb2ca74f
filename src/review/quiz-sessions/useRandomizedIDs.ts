import {useEffect, useState} from 'react';
import type {QuizSlot} from '@/content/game-content/quizSlots';
import {GAME_TYPES} from '@/lib/gameTypes';
import {randomNumberWithPity} from '@/lib/numbers';
import {getCompletedUnitLessonIds} from '@/progress/completedLessons';
import {useAppSelector} from '@/store/hooks';
import {selectIsWeakVocabLoading, selectWeakVocabToAsk} from '../terms-to-practice/weakVocab';
import type {ExamEngine} from './examEngine';
import {selectEligibleExamUnitIds} from './quizPools';
import {
  type BuiltSession,
  buildQuizSession,
  drawFallbackUnits,
  quizSessionKinds,
} from './quizSession';
import {EXAM_LENGTH} from './weakWordSessions';

/** What one exercise of a session asks. */
export type QuizSession = {
  currentQuizSlot?: QuizSlot;
  examEngine: ExamEngine | null;
  /** There is nothing to ask. */
  isEmptySession: boolean;
  /** The questions are not drawn yet. */
  isWaiting: boolean;
  currentRandomizedUnitID?: number;
  currentRandomizedLessonID?: number;
  quizSlots?: QuizSlot[];
};

const NO_SLOTS: QuizSlot[] = [];
/** On a bad network an exam goes without the list of weak words. */
const LIST_WAIT_MS = 3000;

/** Draws the questions of an exam, a speaking lesson or a practice, once for the whole session. */
export function useRandomizedIDs(exerciseIndex: number, gameType = '', unit?: string): QuizSession {
  const kind = quizSessionKinds[gameType];
  const isExam = gameType === GAME_TYPES.EXAM;
  const isAnyExam = isExam || gameType === GAME_TYPES.REVIEW_EXAM;
  const isPractice = gameType === GAME_TYPES.TERMS_TO_PRACTICE;
  const pool = useAppSelector(state => kind?.pool(state, unit) ?? NO_SLOTS);
  const secondPool = useAppSelector(state => kind?.secondPool?.(state, unit) ?? NO_SLOTS);
  const completedLessonIds = useAppSelector(getCompletedUnitLessonIds);
  const weakItems = useAppSelector(state =>
    selectWeakVocabToAsk(state, isExam || isPractice ? unit : undefined),
  );
  const isListLoading = useAppSelector(selectIsWeakVocabLoading);
  const [isListLate, setListLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setListLate(true), LIST_WAIT_MS);
    return () => clearTimeout(timer);
  }, []);
  const isWaiting = isExam && isListLoading && !isListLate;
  const examUnits = useAppSelector(selectEligibleExamUnitIds);

  const [session, setSession] = useState<BuiltSession>();
  if (!session && pool.length && !isWaiting) {
    setSession(buildQuizSession(gameType, {pool, secondPool, weakItems, completedLessonIds}));
  }
  const [fallbackUnits, setFallbackUnits] = useState<number[]>([]);
  if (!fallbackUnits.length && examUnits.length) setFallbackUnits(drawFallbackUnits(examUnits));
  const [fallbackLessons] = useState(() => randomNumberWithPity(1, 4, EXAM_LENGTH));

  const slot = session?.slots[exerciseIndex];
  return {
    currentQuizSlot: slot,
    examEngine: session?.examEngine ?? null,
    isEmptySession: session
      ? isPractice && session.slots.length === 0
      : isAnyExam && pool.length === 0,
    isWaiting: !session && pool.length > 0 && isWaiting,
    currentRandomizedUnitID: slot
      ? Number(slot.unit)
      : (fallbackUnits[exerciseIndex] ?? fallbackUnits[0]),
    currentRandomizedLessonID: slot ? Number(slot.lesson) : fallbackLessons[exerciseIndex],
    quizSlots: session?.slots.length ? session.slots : undefined,
  };
}
