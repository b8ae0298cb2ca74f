import {lowerCaseForLanguage} from '@/ui/typography/caseMapping';
import {type AlignmentOp, buildTokenAlignment, tokensOfScatteredWords} from './alignment';
import {
  type ComparisonConfig,
  mergeComparisonConfig,
  type PartialComparisonConfig,
} from './comparisonConfig';
import {foldLatinDiacritics} from './diacritics';
import {stringSimilarityPercent} from './similarity';
import {TextNormalizer} from './textNormalizer';
import {tokenizeForComparison, tokenizeWhitespaceWords} from './tokens';

/** The verdict on one word; in scripts without spaces, on one character. */
export type WordComparison = {
  /** "" for a word that was not expected. */
  referenceWord: string;
  /** Null for a word that was not said. */
  recognizedWord: string | null;
  isCorrect: boolean;
  /** From 0 to 100. */
  accuracyScore: number;
  errorType: 'correct' | 'mispronounced' | 'omitted' | 'insertion';
};

export type TextComparisonResult = {
  /** From 0 to 100. */
  overallAccuracy: number;
  wordComparisons: WordComparison[];
  referenceWordCount: number;
  recognizedWordCount: number;
  matchedWordCount: number;
  partiallyMatchedWordCount: number;
  cleaningApplied: {
    referenceCleaned: string;
    recognizedCleaned: string;
    cleaningSteps: string[];
  };
};

type Tokenize = (text: string) => string[];
/** Words as they are compared, and as the learner sees them. */
type Tokens = {compared: string[]; surface: string[]};

/** Aligns what was heard with what was expected, word by word. */
export function compareTexts(
  reference: string,
  recognized: string,
  partialConfig?: PartialComparisonConfig,
): TextComparisonResult {
  const config = mergeComparisonConfig(partialConfig);
  const {fuzzyMatching, similarityThreshold} = config.comparison;
  const tokenize = pickTokenizer(config);
  const expected = TextNormalizer.clean(reference, config);
  const heard = TextNormalizer.clean(recognized, config);
  const [said, meant] = reconcileMergedSpacedTokens(
    tokensOf(recognized, heard.text, tokenize, config),
    tokensOf(reference, expected.text, tokenize, config),
    config,
  );

  const alignment = buildTokenAlignment(
    meant.compared,
    said.compared,
    fuzzyMatching,
    similarityThreshold,
  );
  const scattered = tokensOfScatteredWords(
    tokenizeWhitespaceWords(expected.text).map(tokenize),
    said.compared,
    alignment,
    fuzzyMatching ? similarityThreshold : 1,
  );
  const wordComparisons = alignment.map(step => judge(step, meant, said, scattered, config));

  const passing = similarityThreshold * 100;
  const pairs = wordComparisons.filter(
    ({errorType}) => errorType === 'correct' || errorType === 'mispronounced',
  );
  const total = pairs.reduce((sum, {accuracyScore}) => sum + accuracyScore, 0);
  const [referenceWordCount, recognizedWordCount] = [meant.compared.length, said.compared.length];
  return {
    overallAccuracy: referenceWordCount
      ? Math.round(total / referenceWordCount)
      : recognizedWordCount
        ? 0
        : 100,
    wordComparisons,
    referenceWordCount,
    recognizedWordCount,
    matchedWordCount: pairs.filter(({isCorrect}) => isCorrect).length,
    partiallyMatchedWordCount: pairs.filter(
      ({isCorrect, accuracyScore}) => !isCorrect && accuracyScore > 0 && accuracyScore < passing,
    ).length,
    cleaningApplied: {
      referenceCleaned: expected.text,
      recognizedCleaned: heard.text,
      cleaningSteps: [...new Set([...expected.steps, ...heard.steps])],
    },
  };
}

function pickTokenizer({comparison}: ComparisonConfig): Tokenize {
  const {isSpacedLang, wordByWord = isSpacedLang} = comparison;
  return wordByWord ? tokenizeWhitespaceWords : tokenizeForComparison;
}

/** The comparison ignores accents; the learner sees them, where both ways give the same words. */
function tokensOf(
  text: string,
  cleaned: string,
  tokenize: Tokenize,
  {cleaning, comparison}: ComparisonConfig,
): Tokens {
  const compared = tokenize(cleaned);
  if (!cleaning.foldLatinDiacritics) return {compared, surface: compared};
  const unfolded = {cleaning: {...cleaning, foldLatinDiacritics: false}, comparison};
  const surface = tokenize(TextNormalizer.clean(text, unfolded).text);
  return {compared, surface: surface.length === compared.length ? surface : compared};
}

/** "ice cream" heard as "icecream", or the other way round, is no mistake. */
function reconcileMergedSpacedTokens(
  said: Tokens,
  meant: Tokens,
  {comparison}: ComparisonConfig,
): [said: Tokens, meant: Tokens] {
  const isOneWordOf = (one: Tokens, many: Tokens) => {
    const [word = ''] = one.compared;
    const joined = many.compared.join('');
    return (
      one.compared.length === 1 &&
      many.compared.length > 1 &&
      (word === joined || foldLatinDiacritics(word) === foldLatinDiacritics(joined))
    );
  };
  if (!comparison.isSpacedLang) return [said, meant];
  if (isOneWordOf(said, meant)) return [meant, meant];
  if (isOneWordOf(meant, said)) return [said, said];
  return [said, meant];
}

function judge(
  {type, refIndex, recIndex}: AlignmentOp,
  meant: Tokens,
  said: Tokens,
  scattered: ReadonlySet<number>,
  config: ComparisonConfig,
): WordComparison {
  const referenceWord = refIndex === null ? '' : (meant.surface[refIndex] ?? '');
  const recognizedWord = recIndex === null ? null : (said.surface[recIndex] ?? '');
  if (type !== 'match') {
    const errorType = type === 'omitRef' ? 'omitted' : 'insertion';
    return {referenceWord, recognizedWord, isCorrect: false, accuracyScore: 0, errorType};
  }
  const isScattered = scattered.has(refIndex);
  const expected = normalizeTokenForScoring(meant.compared[refIndex] ?? '', config);
  const heard = normalizeTokenForScoring(said.compared[recIndex] ?? '', config);
  const accuracyScore = isScattered ? 0 : stringSimilarityPercent(expected, heard);
  const {fuzzyMatching, similarityThreshold} = config.comparison;
  const isCorrect =
    (!isScattered && expected === heard) ||
    (fuzzyMatching && accuracyScore >= similarityThreshold * 100);
  const errorType = isCorrect ? 'correct' : 'mispronounced';
  return {referenceWord, recognizedWord, isCorrect, accuracyScore, errorType};
}

function normalizeTokenForScoring(token: string, {cleaning, comparison}: ComparisonConfig): string {
  if (comparison.caseSensitive) return token;
  const lowered = lowerCaseForLanguage(token, comparison.locale);
  return cleaning.foldLatinDiacritics ? foldLatinDiacritics(lowered) : lowered;
}
