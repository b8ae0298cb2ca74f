import type {GameAnswer} from '@/exercise/contract';
import {tallyAnswersByWord} from '../answerTally';

export type TermsToPracticeOutcome = {
  /** Weak words that were right every time, and asked at least twice. */
  cleared: GameAnswer[];
  needsPractice: GameAnswer[];
  /** Words that were not weak. */
  alsoReviewed: GameAnswer[];
  /** The unit's weak words before the session, asked or not. */
  weakTotal: number;
};

export function groupTermsToPracticeOutcome(
  correctAnswers: readonly GameAnswer[],
  incorrectAnswers: readonly GameAnswer[],
  weakWordIds: ReadonlySet<string>,
): TermsToPracticeOutcome {
  const outcome: TermsToPracticeOutcome = {
    cleared: [],
    needsPractice: [],
    alsoReviewed: [],
    weakTotal: weakWordIds.size,
  };
  for (const [wordId, word] of tallyAnswersByWord(correctAnswers, incorrectAnswers)) {
    if (!weakWordIds.has(wordId)) outcome.alsoReviewed.push(word.answer);
    else if (word.missed) outcome.needsPractice.push(word.answer);
    else if (word.asks > 1) outcome.cleared.push(word.answer);
  }
  return outcome;
}

export function getTermsToPracticePoints({
  cleared,
  needsPractice,
}: Pick<TermsToPracticeOutcome, 'cleared' | 'needsPractice'>): number {
  if (!cleared.length) return 100;
  return needsPractice.length ? 150 : 200;
}
