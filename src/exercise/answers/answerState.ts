import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import type {GameRunnerState} from '../contract';

export const clearAnswerState = (states: GameRunnerState): GameRunnerState => ({
  ...states,
  isAnswerChecked: false,
  isMainButtonEnabled: false,
  selectedAnswer: '',
});

/** Refuses a check when nothing is chosen, and lets the learner choose again. */
export function rejectEmptySelection(
  selectedAnswer: string,
  step: {gameId: string; gameIndex: number; lesson: string; unit: string},
  clear: () => void,
): boolean {
  if (selectedAnswer) return false;
  const {gameId, gameIndex, lesson, unit} = step;
  leaveBreadcrumb('game-check-without-selection', {gameId, gameIndex, lesson, unit}, 'state');
  clear();
  return true;
}
