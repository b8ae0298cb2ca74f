import type {GameAnswer} from '@/exercise/contract';

export type AnswerTally = {
  /** The first answer of the word, right ones before wrong ones. */
  answer: GameAnswer;
  /** How often the word was asked. */
  asks: number;
  /** Answered wrong at least once. */
  missed: boolean;
};

type Answers = readonly GameAnswer[] | null;

/** What became of each word of a session, by word id. A sentence alone doesn't count. */
export function tallyAnswersByWord(
  correctAnswers?: Answers,
  incorrectAnswers?: Answers,
): Map<string, AnswerTally> {
  const tally = new Map<string, AnswerTally>();
  const count = (answers: Answers | undefined, isWrong: boolean) => {
    for (const answer of answers ?? []) {
      const {wordId} = answer.word;
      if (!wordId) continue;
      const known = tally.get(wordId) ?? {answer, asks: 0, missed: false};
      tally.set(wordId, {
        ...known,
        asks: known.asks + 1,
        missed: known.missed || isWrong,
      });
    }
  };
  count(correctAnswers, false);
  count(incorrectAnswers, true);
  return tally;
}

export function getExamReviewSections(correctAnswers?: Answers, incorrectAnswers?: Answers) {
  const words = [...tallyAnswersByWord(correctAnswers, incorrectAnswers).values()];
  const answersOf = (missed: boolean) =>
    words.filter(word => word.missed === missed).map(({answer}) => answer);
  return {correct: answersOf(false), mistakes: answersOf(true)};
}

/** A word stands once, where it was first asked. */
export const withoutRepeats = (answers: readonly GameAnswer[]) =>
  answers.filter(
    ({word}, place) => answers.findIndex(other => other.word.name === word.name) === place,
  );
