import type {ContentItem} from '@/content/selectors/contentItems';
import {generateRandomNumber, minTwoDigits} from '@/lib/numbers';
import {specialCharactersRegex} from '@/lib/text';

type DialogueLine = ContentItem & {id: string};
type OrderedLine = DialogueLine & {
  index: number;
  /** It hides a word in the test. */
  isActive: boolean;
};
export type DialogueGameLine = OrderedLine & {
  hiddenWord?: string;
  hiddenTranscriptWord?: string;
  translation?: string;
  isFemale: boolean;
};

/** Which line's word the learner put into which line. */
export type Placement = ReadonlyMap<DialogueGameLine, DialogueGameLine>;

const FEWEST_ACTIVE_LINES = 4;

const textOf = (line: ContentItem, isTranscript: boolean) =>
  (isTranscript ? line.transcript : line.original) ?? undefined;
/** Two blanks in a row make an empty part. */
const partsOf = (text: string | undefined) => text?.split(' ') ?? [];
const wordsOf = (text: string | undefined) => partsOf(text).filter(Boolean);

/** How much of a list or a record the other one makes up. */
export const getPercentage = (all: object, part: object): number =>
  (Object.keys(part).length / Object.keys(all).length) * 100;

/** About one half. */
export const isValidPercentage = (percentage: number): boolean =>
  percentage >= 40 && percentage < 60;

/** About half of the lines hide a word: those of three words and more, or the first four of them. */
export function getTransformDialogueData(
  lines: readonly DialogueLine[],
  isTranscript: boolean,
): OrderedLine[] {
  const lengths = lines.map(line => partsOf(textOf(line, isTranscript)).length);
  const isLong = (length: number) => length > 2;
  const longLines = lengths.filter(isLong);
  const isWholeHalf = isValidPercentage(getPercentage(lengths, longLines));
  const canHide = longLines.length > 0 ? isLong : (length: number) => length > 1;
  let active = 0;
  return lines.map((line, index) => {
    const isActive = canHide(lengths[index] ?? 0) && (isWholeHalf || active < FEWEST_ACTIVE_LINES);
    if (isActive) active++;
    return {...line, index, isActive};
  });
}

/**
 * The place of the word that each line hides: one that stands only once in its line and carries no
 * punctuation, else the first.
 */
export function generateRandomHiddenWordIndex(
  lines: readonly ContentItem[],
  isTranscript: boolean,
): number[] {
  return lines.map(line => {
    const text = textOf(line, isTranscript);
    if (partsOf(text).length <= 2) return 0;
    const words = wordsOf(text);
    const places = words.flatMap((word, place) => {
      const isSingle = words.indexOf(word) === words.lastIndexOf(word);
      return isSingle && !specialCharactersRegex.test(word) ? place : [];
    });
    return drawFrom(places) ?? 0;
  });
}

const drawFrom = <Item>(items: readonly Item[]): Item | undefined =>
  items[generateRandomNumber(0, items.length - 1)];

/** Adds the hidden words, the translation and the speaker's picture. */
export function formatDialogueGameSentences(
  lines: readonly OrderedLine[],
  nativeLines: readonly ContentItem[],
  places: readonly number[],
): DialogueGameLine[] {
  const hideWord = createWordPicker();
  const hideTranscriptWord = createWordPicker();
  return lines.map((line, index) => ({
    ...line,
    hiddenWord: hideWord(wordsOf(line.original), places[index] ?? 0),
    hiddenTranscriptWord: hideTranscriptWord(wordsOf(line.transcript ?? ''), places[index] ?? 0),
    translation: nativeLines[index]?.original,
    isFemale: nativeLines[index]?.speaker !== 1,
  }));
}

/** A word that an earlier line hides gives way, if it can, to another one of its line. */
function createWordPicker() {
  const used = new Set<string>();
  return (words: readonly string[], place: number): string | undefined => {
    const planned = words[place];
    const word = planned && used.has(planned) ? drawFrom(words) : planned;
    if (word) used.add(word);
    return word;
  };
}

export const getHiddenText = (line: DialogueGameLine, isTranscript: boolean): string =>
  (isTranscript ? line.hiddenTranscriptWord : line.hiddenWord) ?? '';

/** A line without a word to hide would leave the learner an empty slot. */
export function prepareDialogue(
  targetLines: readonly DialogueLine[],
  nativeLines: readonly ContentItem[],
  isTranscript: boolean,
): DialogueGameLine[] {
  const lines = getTransformDialogueData(targetLines, isTranscript);
  const places = generateRandomHiddenWordIndex(lines, isTranscript);
  return formatDialogueGameSentences(lines, nativeLines, places).map(line => ({
    ...line,
    isActive: line.isActive && !!getHiddenText(line, isTranscript),
  }));
}

/** The name of a line's recording. */
export function getDialogueAssetName(
  native: string,
  target: string,
  unit: string,
  lesson: string,
  index: number,
  isUniqueCourse: boolean,
): string {
  const prefix = isUniqueCourse ? native + target : 'a';
  return `${prefix}${unit}${lesson}2${minTwoDigits(index)}`;
}

/** The line that takes the next word. */
export const getNextLine = (lines: readonly DialogueGameLine[], placement: Placement) =>
  lines.find(line => line.isActive && !placement.has(line));

/** Puts the word that `option` hides into the first line that waits for one. */
export function applyBubble(
  option: DialogueGameLine,
  lines: readonly DialogueGameLine[],
  placement: Placement,
): Placement {
  const line = getNextLine(lines, placement);
  const isUsed = [...placement.values()].includes(option);
  return line && !isUsed ? new Map([...placement, [line, option]]) : placement;
}

export const constructWordsRemoval = (line: DialogueGameLine, placement: Placement): Placement =>
  new Map([...placement].filter(([filled]) => filled !== line));

export type DialogueVerdict = 'success' | 'warning' | 'error';

/** "Is" at the start of a line is the same word as "is" in another. */
export const isSameWord = (hidden: string, placed: string | undefined): boolean =>
  hidden.toLowerCase() === placed?.toLowerCase();

/** Texts are compared, not lines: two lines may hide the same word. */
export function judgeDialogue(
  lines: readonly DialogueGameLine[],
  placement: Placement,
  isTranscript: boolean,
): DialogueVerdict {
  const active = lines.filter(({isActive}) => isActive);
  const right = active.filter(line => {
    const option = placement.get(line);
    return (
      option && isSameWord(getHiddenText(line, isTranscript), getHiddenText(option, isTranscript))
    );
  });
  if (right.length === active.length) return 'success';
  return right.length > 0 ? 'warning' : 'error';
}

type Filled = {word: string};

/** Every line has the word that is expected there. */
export const isDialogueGameAnswerCorrect = (
  expected: readonly Filled[],
  given: readonly Filled[],
): boolean =>
  expected.length === given.length &&
  expected.every(({word}, index) => word === given[index]?.word);

/** The words of a sentence, punctuation apart: "¿Qué?" gives "¿", "Qué" and "?". */
export const splitSentence = (sentence: string | undefined): string[] =>
  wordsOf(sentence).flatMap(word => {
    if (word.length === 1) return word;
    const isOpened = specialCharactersRegex.test(word.slice(0, 1));
    const isClosed = specialCharactersRegex.test(word.slice(-1));
    const inner = word.slice(isOpened ? 1 : 0, isClosed ? -1 : undefined);
    return [...(isOpened ? word.slice(0, 1) : ''), inner, ...(isClosed ? word.slice(-1) : '')];
  });
