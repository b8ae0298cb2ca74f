import {getFilteredUnitWords, type ListedContentItem} from '@/content/game-content/lessonItems';
import type {LessonContentList} from '@/content/selectors/contentItems';
import {removeDuplicateObjectsInArray} from '@/lib/lists';

/** The words that a lesson's quiz and matching boards are laid out from: no text comes twice. */
export const getDistinctLessonWords = (words: LessonContentList, lesson: string) =>
  removeDuplicateObjectsInArray(getFilteredUnitWords(words, lesson));

/** The words at the given places; places that a short lesson doesn't fill are left out. */
export const pickWords = (words: readonly ListedContentItem[], positions: readonly number[]) =>
  positions.flatMap(position => words[position] ?? []);

/** The lesson's first words, and the asked one when it comes later. */
export const getQuizPositions = (askedPosition: number) => [0, 1, 2, Math.max(askedPosition, 3)];

type QuizQuestion = {
  /** The word in the learner's language. */
  prompt: string;
  answer: string;
};

/** One Serbian word has two names that both stand among a lesson's words. */
const isWordWithTwoNames = ({prompt, answer}: QuizQuestion) => prompt === 'от' && answer === 'od';
const SECOND_NAME = 'daleko odavde';

export function judgeChoice(question: QuizQuestion, choice: string) {
  if (isWordWithTwoNames(question) && choice === SECOND_NAME) {
    return {isCorrect: true, shownAnswer: SECOND_NAME};
  }
  return {isCorrect: choice === question.answer, shownAnswer: question.answer};
}

export type PictureCardVariant = 'default' | 'selected' | 'success' | 'error' | 'disabled';

/** `verdict` is null until the answer is checked. */
export function getQuizCardVariant(
  name: string,
  {choice, answer, verdict}: {choice: string; answer: string; verdict: boolean | null},
): PictureCardVariant {
  if (verdict === null) return name === choice ? 'selected' : 'default';
  if (name === choice) return verdict ? 'success' : 'error';
  return name === answer ? 'success' : 'disabled';
}
