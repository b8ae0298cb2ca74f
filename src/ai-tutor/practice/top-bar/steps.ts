export const countDone = (stepsDone: readonly boolean[]) => stepsDone.filter(Boolean).length;

export function getDonePercentage(stepsDone: readonly boolean[]): number {
  return stepsDone.length === 0 ? 0 : (countDone(stepsDone) / stepsDone.length) * 100;
}

/** The first step that is still to do, from 1; the last one when all are done. */
export function getRunningStep(stepsDone: readonly boolean[]): number {
  const index = stepsDone.indexOf(false);
  return index < 0 ? stepsDone.length : index + 1;
}

/** A practice that is over shows how far the learner came. */
export function getShownStep(stepsDone: readonly boolean[], isCompleted: boolean): number {
  return isCompleted ? countDone(stepsDone) : getRunningStep(stepsDone);
}
