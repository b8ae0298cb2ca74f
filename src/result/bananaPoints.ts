import {getPointsBasedOnMode} from '@/progress/points';
import {
  getTermsToPracticePoints,
  type TermsToPracticeOutcome,
} from '@/review/terms-to-practice/practiceOutcome';
import type {BpBurst} from '@/store/slices/profile';
import type {ResultModeFlags, ResultScreenMode} from './modes/resultModeFlags';

type EarnedPointsInput = {
  mode: ResultScreenMode;
  mistakes: number;
  flags: Pick<ResultModeFlags, 'isWritingGame' | 'isFlashCardFlip' | 'isReviewExam'>;
  termsOutcome: TermsToPracticeOutcome | null;
  /** A reward that multiplies points for a while. */
  burst: BpBurst | null;
};

/** What the activity earned. The result shows these points and records them. */
export function earnedBananaPoints(
  {mode, mistakes, flags, termsOutcome, burst}: EarnedPointsInput,
  now = Date.now(),
): number {
  const points = termsOutcome
    ? getTermsToPracticePoints(termsOutcome)
    : getPointsBasedOnMode(mode, mistakes, flags);
  return burst && now < burst.expiresAtUtc ? Math.round(points * burst.multiplier) : points;
}
