import {caseFoldingLocaleFromLanguageTag} from '@/ui/typography/caseMapping';
import type {NumberMode, WrittenNumbers} from './numbers';

/** How two texts are cleaned and compared. */
export type ComparisonConfig = {
  cleaning: {
    removeParenthetical: boolean;
    removeSpecialChars: boolean;
    normalizeUnicode: boolean;
    normalizeNumbers: NumberMode;
    /** Also reads numbers while their punctuation still stands, as in "10:30". */
    normalizeRecognizedNumbersBeforeClean: boolean;
    writtenNumbers: WrittenNumbers;
    foldLatinDiacritics: boolean;
    removeRepeatedChars: boolean;
    maxRepeatChars: number;
    removeStuttering: boolean;
    stripContractions: boolean;
    stripEmoji: boolean;
    keepSentenceEndingPunctuation: boolean;
  };
  comparison: {
    caseSensitive: boolean;
    ignorePunctuation: boolean;
    /** From 0 to 1: how alike two words have to be to count as the same. */
    similarityThreshold: number;
    fuzzyMatching: boolean;
    /** Whose rules for capitals and letters hold; by default those of `languageTag`. */
    locale?: string;
    /** The course's language code. */
    languageTag?: string;
    /** The language separates words with spaces. */
    isSpacedLang?: boolean;
    /** Decides over `isSpacedLang` whether words or single characters are compared. */
    wordByWord?: boolean;
  };
};

export type PartialComparisonConfig = {
  cleaning?: Partial<ComparisonConfig['cleaning']>;
  comparison?: Partial<ComparisonConfig['comparison']>;
};

export const DEFAULT_COMPARISON_CONFIG: Readonly<ComparisonConfig> = {
  cleaning: {
    removeParenthetical: true,
    removeSpecialChars: true,
    normalizeUnicode: true,
    normalizeNumbers: 'keep',
    normalizeRecognizedNumbersBeforeClean: false,
    writtenNumbers: {},
    foldLatinDiacritics: false,
    removeRepeatedChars: false,
    maxRepeatChars: 2,
    removeStuttering: false,
    stripContractions: false,
    stripEmoji: false,
    keepSentenceEndingPunctuation: false,
  },
  comparison: {
    caseSensitive: false,
    ignorePunctuation: true,
    similarityThreshold: 0.8,
    fuzzyMatching: true,
  },
};

export const mergeComparisonConfig = ({
  cleaning,
  comparison,
}: PartialComparisonConfig = {}): ComparisonConfig => ({
  cleaning: {...DEFAULT_COMPARISON_CONFIG.cleaning, ...cleaning},
  comparison: withResolvedComparisonLocale({
    ...DEFAULT_COMPARISON_CONFIG.comparison,
    ...comparison,
  }),
});

function withResolvedComparisonLocale(
  comparison: ComparisonConfig['comparison'],
): ComparisonConfig['comparison'] {
  const locale = comparison.locale || caseFoldingLocaleFromLanguageTag(comparison.languageTag);
  return locale ? {...comparison, locale} : comparison;
}
