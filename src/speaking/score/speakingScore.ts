import {cardReadings} from '../comparison/cardReadings';
import {compareTexts, type TextComparisonResult} from '../comparison/compareTexts';
import {mergeComparisonConfig} from '../comparison/comparisonConfig';
import type {WrittenNumbers} from '../comparison/numbers';
import {
  type SpokenLanguage,
  speakingNewEngineSttComparePartial,
} from '../comparison/speakingPresets';
import {TextNormalizer} from '../comparison/textNormalizer';
import {tokenizeWhitespaceWords} from '../comparison/tokens';

/** A take is right when its score is greater. */
export const SPEAKING_PASS_MARK = 50;
/** A word said this well counts as said perfectly. */
const PERFECT_FROM = 91;
const SIGNS_AROUND = /^[\p{P}\p{S}]+|[\p{P}\p{S}]+$/gu;

/** One expected word and how well it was said. */
export type SpokenPart = {
  /** The word as the content writes it, with the space that follows. */
  character: string;
  isWrong: boolean;
  key: string;
  /** From 0 to 100. */
  score: number;
};

/** How well the learner spoke, from 0 to 100, as a whole and for each word. */
export type SpeakingScore = {
  score: number;
  correctParts: SpokenPart[];
  recognizedComparedClean: string;
};

export type SpeakingOutcome = {isCorrect: boolean; score: SpeakingScore; spokenText: string};

export type ComparisonInput = {
  /** The text that the learner was asked to say. */
  mainAsset: string;
  recognizedText: string;
  targetLanguageData: SpokenLanguage;
  writtenNumbers: WrittenNumbers;
};

type ComparedScore = {speakingScore: SpeakingScore; compResult: TextComparisonResult};

export function speakingScoreFromComparisonResult(
  {wordComparisons, overallAccuracy, cleaningApplied}: TextComparisonResult,
  {isSpacedLang}: SpokenLanguage,
): SpeakingScore {
  // What was said beyond the text costs nothing.
  const words = wordComparisons.filter(({errorType}) => errorType !== 'insertion');
  const correctParts = words.map(({referenceWord, isCorrect, accuracyScore}, place) => ({
    character:
      referenceWord && isSpacedLang && place < words.length - 1
        ? `${referenceWord} `
        : referenceWord,
    isWrong: !isCorrect,
    key: `${referenceWord}-${place}`,
    score: isCorrect ? accuracyScore : 0,
  }));
  const total = correctParts.reduce((sum, {score}) => sum + score, 0);
  const mean = words.length ? Math.round(total / words.length) : overallAccuracy;
  return {
    score: shouldOverrideSpeakingScoreToPerfect(correctParts) ? 100 : mean,
    correctParts,
    recognizedComparedClean: cleaningApplied.recognizedCleaned,
  };
}

/** Nobody can do better than to say every word well. */
export const shouldOverrideSpeakingScoreToPerfect = (
  parts: readonly Pick<SpokenPart, 'score'>[] | null | undefined,
): boolean => !!parts?.length && parts.every(({score}) => Math.ceil(score) >= PERFECT_FROM);

/** The score of what the service wrote down, with the comparison behind it. */
export const buildSttSpeakingScoreAndComparison = (input: ComparisonInput): ComparedScore =>
  bestReading(input, score => score);

export const buildSttSpeakingScoreFromAzureText = (input: ComparisonInput): SpeakingScore =>
  buildSttSpeakingScoreAndComparison(input).speakingScore;

/** The service's own score can only lower that of the comparison, and never a perfect one. */
export const buildUnifiedPaSpeakingScore = ({
  displayScore,
  ...input
}: ComparisonInput & {displayScore: number}): SpeakingScore =>
  bestReading(input, speakingScore => ({
    ...speakingScore,
    score: shouldOverrideSpeakingScoreToPerfect(speakingScore.correctParts)
      ? 100
      : Math.min(displayScore, speakingScore.score),
  })).speakingScore;

/** The learner may have said any reading of the text; the first of the best ones counts. */
function bestReading(
  {mainAsset, recognizedText, targetLanguageData, writtenNumbers}: ComparisonInput,
  finish: (score: SpeakingScore) => SpeakingScore,
): ComparedScore {
  const config = speakingNewEngineSttComparePartial(writtenNumbers, targetLanguageData);
  return cardReadings(mainAsset)
    .map(reading => {
      const compResult = compareTexts(reading, recognizedText, config);
      const compared = speakingScoreFromComparisonResult(compResult, targetLanguageData);
      const correctParts = applyContentDisplayToParts(
        compared.correctParts,
        reading,
        writtenNumbers,
        targetLanguageData,
      );
      return {speakingScore: finish({...compared, correctParts}), compResult};
    })
    .reduce((best, other) => (other.speakingScore.score > best.speakingScore.score ? other : best));
}

/** The comparison knows small letters without accents only; the learner reads the content's words. */
export function applyContentDisplayToParts(
  parts: SpokenPart[],
  reading: string,
  writtenNumbers: WrittenNumbers,
  {langCode, isSpacedLang}: SpokenLanguage,
): SpokenPart[] {
  if (!isSpacedLang) return parts;
  // "Don't" and "ten-minute" keep the signs within them.
  const bare = tokenizeWhitespaceWords(TextNormalizer.removeParentheticalContent(reading))
    .map(word => word.replace(SIGNS_AROUND, '') || word)
    .join(' ');
  const {text} = TextNormalizer.clean(
    bare,
    mergeComparisonConfig({
      cleaning: {
        normalizeNumbers: 'toWords',
        normalizeRecognizedNumbersBeforeClean: true,
        writtenNumbers,
        foldLatinDiacritics: false,
      },
      comparison: {
        languageTag: langCode,
        isSpacedLang,
        caseSensitive: true,
        ignorePunctuation: false,
      },
    }),
  );
  const words = tokenizeWhitespaceWords(text).filter(word => /[\p{L}\p{N}]/u.test(word));
  if (words.length !== parts.length) return parts;
  return parts.map((part, place) => ({
    ...part,
    character: (words[place] ?? '') + (part.character.endsWith(' ') ? ' ' : ''),
  }));
}
