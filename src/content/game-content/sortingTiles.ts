import {shuffleArray} from '@/lib/lists';
import {
  asText,
  isNumericString,
  removeOnlySpecialCharacters,
  removeSpecialCharExceptDash,
} from '@/lib/text';

/** A word of the sorting game. The distractors' ids start at 0 again, so compare whole tiles. */
export type SortingTile = {
  id: number;
  translation: string | null;
  transcription?: string | null;
};
/** What the learner has placed; "" is a place that was emptied. */
export type AnswerSlot = SortingTile | '';
/** Numbers in digits with their words. */
type WrittenNumbers = Record<string, unknown> | null | undefined;

const MOST_DISTRACTORS = 5;

/** Two blanks in a row leave an empty word, so that a text and its transcript stay aligned. */
export const removeSpecialCharExceptDashAndSplit = (text: string | null | undefined): string[] =>
  removeSpecialCharExceptDash(text).split(' ');

export const removeDotAndSplitSentence = (text: string | null | undefined): string[] =>
  removeOnlySpecialCharacters(text).split(' ');

function written(word: string, numbers: WrittenNumbers): string {
  const number = isNumericString(word) ? asText(numbers?.[word]) : '';
  return (number || word).toLowerCase();
}

/** The words that the learner has to put in order. */
export const getCurrentSortingData = (
  sentence: string | null | undefined,
  numbers: WrittenNumbers,
): string[] =>
  removeSpecialCharExceptDashAndSplit(sentence)
    .map(word => written(word, numbers))
    .filter(Boolean);

export function constructCorrectAnswers(
  original: string | null | undefined,
  transcript: string | null | undefined,
  numbers: WrittenNumbers,
  isTranscriptDisplayed: boolean,
): SortingTile[] {
  const transcripts = removeSpecialCharExceptDashAndSplit(transcript);
  const words = isTranscriptDisplayed ? transcripts : removeSpecialCharExceptDashAndSplit(original);
  return words.map((word, id) => ({
    id,
    translation: written(word, numbers),
    transcription: transcripts[id] === undefined ? null : written(transcripts[id], numbers),
  }));
}

/** The word bank: the sentence's own words and up to five others, in random order. */
export function constructTranslatedAssetTranscript(
  original: string | null | undefined,
  transcript: string | null | undefined,
  distractorWords: string[] | null | undefined,
  distractorTranscripts: string[] | null | undefined,
  stopWords: string[] | null | undefined,
  numbers: WrittenNumbers,
  isTranscriptDisplayed: boolean,
): SortingTile[] {
  const sentence = constructCorrectAnswers(original, transcript, numbers, isTranscriptDisplayed);
  const distractors = (distractorWords ?? [])
    .filter(word => !stopWords?.includes(word))
    .slice(0, MOST_DISTRACTORS)
    .map((word, id) => ({
      id,
      transcription: distractorTranscripts?.length ? distractorTranscripts[id] : null,
      translation: written(word, numbers),
    }));
  return shuffleArray(
    mergeArrayObjectWithoutDuplicates(distractors, sentence, isTranscriptDisplayed),
  );
}

/** Appends the tiles that show something new. The base stays whole, even when it repeats a word. */
export function mergeArrayObjectWithoutDuplicates(
  additions: readonly SortingTile[],
  base: readonly SortingTile[],
  byTranscription = false,
): SortingTile[] {
  const shown = byTranscription ? 'transcription' : 'translation';
  const merged = [...base];
  for (const tile of additions) {
    if (!merged.some(other => other[shown] === tile[shown])) merged.push(tile);
  }
  return merged;
}

/** Puts the tapped tile into the first emptied place, else behind the others. */
export function getOnAnswerPress(
  tile: SortingTile,
  isBlocked: boolean,
  slots: readonly AnswerSlot[],
  setSlots: (slots: AnswerSlot[]) => void,
  limit: number,
): void {
  const empty = slots.indexOf('');
  if (isBlocked || (empty < 0 && slots.length >= limit)) return;
  const filled = [...slots];
  filled[empty < 0 ? slots.length : empty] = tile;
  setSlots(filled);
}

export const getCurrentAnswer = (
  slots: readonly (AnswerSlot | null | undefined)[],
  useTranscription: boolean,
): string[] =>
  slots.flatMap(tile => {
    const text = tile && (useTranscription ? tile.transcription : tile.translation);
    return text ? text.toLowerCase() : [];
  });

export type SortingAnswerStatus = {isAnswerCorrect: boolean; isAllPlaceholdersFilled: boolean};

export function getSortingGameAnswerStatus(
  expected: readonly string[],
  answer: readonly string[],
  alternatives: readonly string[],
): SortingAnswerStatus {
  const isFilled = expected.length > 0 && answer.length === expected.length;
  const isExpected = isFilled && answer.every((word, index) => word === expected[index]);
  const isAlternative =
    expected.length > 0 && answer.length > 0 && alternatives.includes(answer.join(' '));
  return {isAnswerCorrect: isExpected || isAlternative, isAllPlaceholdersFilled: isFilled};
}
