import {lowerCaseForLanguage} from '@/ui/typography/caseMapping';
import type {ComparisonConfig} from './comparisonConfig';
import {foldLatinDiacritics, normalizeUnicode} from './diacritics';
import {normalizeNumberTokens} from './numbers';

/** The names of the steps that ran, in their order, help to understand a verdict. */
export type CleaningResult = {text: string; steps: string[]};

/** Brings two ways to write the same words to one text, which neither case nor punctuation changes. */
function clean(source: string, {cleaning, comparison}: ComparisonConfig): CleaningResult {
  const steps: string[] = [];
  let text = source;
  const step = (isWanted: boolean, name: string, change: (text: string) => string) => {
    if (!isWanted) return;
    text = change(text);
    steps.push(name);
  };
  const {normalizeNumbers: mode, stripEmoji} = cleaning;
  const spellNumbers = (text: string) => normalizeNumberTokens(text, mode, cleaning.writtenNumbers);
  const foldCase = (text: string) => lowerCaseForLanguage(text, comparison.locale);

  step(
    cleaning.normalizeRecognizedNumbersBeforeClean && mode !== 'keep',
    'preNormalizeNumbers:beforeClean',
    spellNumbers,
  );
  step(cleaning.removeParenthetical, 'removeParenthetical', removeParentheticalContent);
  step(cleaning.removeSpecialChars, 'removeSpecialChars', text =>
    removeDisallowedCharacters(text, stripEmoji),
  );
  step(!cleaning.removeSpecialChars && stripEmoji, 'stripEmoji', stripEmojiOnly);
  step(cleaning.normalizeUnicode, 'unicodeNFKD_NFC', normalizeUnicode);
  step(true, 'normalizeWhitespace', normalizeWhitespace);
  step(!comparison.caseSensitive, 'caseFold', foldCase);
  const {ignorePunctuation} = comparison;
  const plain = stripPunctuation(text, ignorePunctuation, cleaning.keepSentenceEndingPunctuation);
  step(plain !== text, 'stripPunctuation', () => plain);
  step(mode !== 'keep', `normalizeNumbers:${mode}`, spellNumbers);
  step(cleaning.foldLatinDiacritics, 'foldLatinDiacritics', foldLatinDiacritics);
  step(cleaning.removeRepeatedChars, 'removeRepeatedChars', text =>
    removeRepeatedCharacters(text, cleaning.maxRepeatChars),
  );
  step(cleaning.removeStuttering, 'removeStuttering', removeStutteringTokens);
  step(cleaning.stripContractions, 'stripContractions', text => text.replace(/['’]/g, ''));
  step(!comparison.caseSensitive, 'caseFoldFinal', foldCase);
  return {text: normalizeWhitespace(text), steps};
}

const normalizeWhitespace = (text: string): string => text.replace(/\s+/g, ' ').trim();

const OPENING: Readonly<Record<string, string>> = {')': '(', ']': '[', '}': '{'};

/** Notes in brackets are not read aloud. A bracket without its partner is ordinary text. */
export function removeParentheticalContent(text: string): string {
  const open: {bracket: string; start: number}[] = [];
  let kept = '';
  for (const character of text) {
    const last = open.at(-1);
    if (last && last.bracket === OPENING[character]) {
      open.pop();
      kept = kept.slice(0, last.start);
      continue;
    }
    if ('([{'.includes(character)) open.push({bracket: character, start: kept.length});
    kept += character;
  }
  return kept;
}

const EMOJI =
  /[\p{Extended_Pictographic}\p{Emoji_Modifier}\p{Regional_Indicator}]|\ufe0f|\u20e3|\u200d/gu;
const stripEmojiOnly = (text: string): string => text.replace(EMOJI, '');

/** Takes out what nobody sees, such as control characters and marks of direction. */
const removeDisallowedCharacters = (text: string, stripEmoji = false): string =>
  (stripEmoji ? stripEmojiOnly(text) : text).replace(/[^\p{L}\p{M}\p{N}\p{P}\p{S}\s]/gu, '');

export function stripPunctuation(
  text: string,
  ignorePunctuation: boolean,
  keepSentenceEnding: boolean,
): string {
  if (!ignorePunctuation) return text;
  return text.replace(keepSentenceEnding ? /(?![.!?])[\p{P}\p{S}]/gu : /[\p{P}\p{S}]/gu, '');
}

/** "goooood" becomes "good" with at most two. */
export const removeRepeatedCharacters = (text: string, max = 2): string =>
  text.replace(/(.)\1+/gsu, (run, character: string) =>
    character.repeat(Math.min([...run].length, Math.max(1, max))),
  );

/** "I want want to" becomes "I want to". */
export const removeStutteringTokens = (text: string): string =>
  text
    .split(/\s+/)
    .filter((word, place, words) => word && word !== words[place - 1])
    .join(' ');

/** The cleaning as a whole, and its steps one by one. */
export const TextNormalizer = {
  clean,
  normalizeWhitespace,
  normalizeNumbers: normalizeNumberTokens,
  removeParentheticalContent,
  removeRepeatedChars: removeRepeatedCharacters,
  /** The second argument changes nothing. */
  removeSpecialCharacters: (text: string, _isStrict = true, stripEmoji = false) =>
    removeDisallowedCharacters(text, stripEmoji),
  removeStuttering: removeStutteringTokens,
};
