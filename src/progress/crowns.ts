/** Crowns of a finished lesson, 0 to 3. */
export function calculateCrowns(mistakes: number, isExam: boolean, isWritingGame: boolean): number {
  if (isWritingGame) return Math.max(1, 3 - mistakes);
  if (mistakes >= 6) return 1;
  if (isExam) return Math.max(0, 3 - mistakes);
  return mistakes < 2 ? 3 : 2;
}

/** Crowns that the learner sees while a lesson runs. The lesson only ever raises them. */
export function liveCrowns(correctAnswers: number, scoredSteps: number): number {
  if (correctAnswers < 1) return 0;
  if (correctAnswers >= scoredSteps - 1) return 3;
  return correctAnswers >= Math.max(scoredSteps - 5, 2) ? 2 : 1;
}
