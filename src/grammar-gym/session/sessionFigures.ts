import type {GrammarGymGameResult, GrammarGymSession} from './grammarGymSession';

/** How far the workout has come, from 0 to 1, where each game counts by its steps. */
export function getProgress(
  stepCounts: number[],
  {gameIndex, solved}: Pick<GrammarGymSession, 'gameIndex' | 'solved'>,
): number {
  const all = sum(stepCounts);
  return all === 0 ? 0 : (sum(stepCounts.slice(0, gameIndex)) + solved) / all;
}

/** From 0 to 1. A game that was not passed counts as nothing right. */
export function getAccuracy(results: readonly GrammarGymGameResult[]): number {
  if (results.length === 0) return 0;
  const shares = results.map(({correct, isPassed, total}) =>
    isPassed && total > 0 ? correct / total : 0,
  );
  return sum(shares) / results.length;
}

/** Whole seconds since the run began. */
export function getElapsedSeconds(
  {startedAt}: Pick<GrammarGymSession, 'startedAt'>,
  now: number,
): number {
  return startedAt === null ? 0 : Math.max(0, Math.floor((now - startedAt) / 1000));
}

/** 65 gives "1:05". */
export function formatClock(seconds: number): string {
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);
