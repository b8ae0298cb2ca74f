import {
  type AnswerSlot,
  getCurrentAnswer,
  getCurrentSortingData,
  getSortingGameAnswerStatus,
  type SortingTile,
} from '@/content/game-content/sortingTiles';
import {removeSpecialCharExceptDash} from '@/lib/text';

type SortingSentence = {
  original: string;
  transcript: string;
  alternatives: readonly string[];
  transcriptionAlternatives: readonly string[];
};

type Writing = {
  /** Numbers in digits with their words. */
  numbers: Readonly<Record<string, unknown>>;
  /** The tiles show how the words sound. */
  isTranscriptMode: boolean;
};

/** The words in their order, and other answers that count. */
export function getExpectedAnswer(
  sentence: SortingSentence,
  {numbers, isTranscriptMode}: Writing,
): {words: string[]; alternatives: string[]} {
  const {original, transcript, alternatives, transcriptionAlternatives} = sentence;
  return {
    words: getCurrentSortingData(isTranscriptMode ? transcript : original, numbers),
    alternatives: (isTranscriptMode ? transcriptionAlternatives : alternatives).map(
      removeSpecialCharExceptDash,
    ),
  };
}

/** Ids repeat among the other words of the bank, but not together with both texts. */
export const getTileKey = ({id, translation, transcription}: SortingTile) =>
  [id, translation, transcription].join('|');

export type TileOutcome = 'default' | 'selected' | 'success' | 'error';
export type AnswerBox = {
  tile?: SortingTile;
  outcome: TileOutcome;
  /** From the left. */
  number: number;
};

export type JudgedAnswer = {
  boxes: AnswerBox[];
  isFilled: boolean;
  isCorrect: boolean;
};

/** One box for each expected word, in the order of the answer. */
export function judgeAnswer(
  placed: readonly AnswerSlot[],
  {words, alternatives}: ReturnType<typeof getExpectedAnswer>,
  {
    isChecked,
    isTranscriptMode,
    isRightToLeft,
  }: {isChecked: boolean; isTranscriptMode: boolean; isRightToLeft: boolean},
): JudgedAnswer {
  const currentAnswer = getCurrentAnswer(placed, isTranscriptMode);
  const status = getSortingGameAnswerStatus(words, currentAnswer, alternatives);
  const isAlternativeCorrect = alternatives.includes(currentAnswer.join(' '));
  const boxes = words.map((word, place): AnswerBox => {
    const tile = placed[place] || undefined;
    const number = isRightToLeft ? words.length - place : place + 1;
    if (!tile) return {outcome: 'default', number};
    if (!isChecked) return {tile, outcome: 'selected', number};
    return {
      tile,
      outcome: isAlternativeCorrect || currentAnswer[place] === word ? 'success' : 'error',
      number,
    };
  });
  return {boxes, isFilled: status.isAllPlaceholdersFilled, isCorrect: status.isAnswerCorrect};
}
