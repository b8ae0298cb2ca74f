import type {DialogueAnswer, GameAnswer} from '@/exercise/contract';

/** A dialogue without a title was never played. */
export const lessonReviewMetrics = (
  dialogueAnswer: DialogueAnswer | undefined,
  incorrectAnswers: readonly GameAnswer[] = [],
) => {
  const isDialogueWrong = !!dialogueAnswer?.title && !dialogueAnswer.isCorrect;
  const totalIncorrectAnswers = incorrectAnswers.length + (isDialogueWrong ? 1 : 0);
  return {totalIncorrectAnswers, isShowCorrectMistakesBtn: totalIncorrectAnswers > 0};
};
