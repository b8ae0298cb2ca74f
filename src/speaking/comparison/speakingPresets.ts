import type {LanguageCourse} from '@/store/slices/global';
import {
  type ComparisonConfig,
  mergeComparisonConfig,
  type PartialComparisonConfig,
} from './comparisonConfig';
import type {WrittenNumbers} from './numbers';
import {TextNormalizer} from './textNormalizer';

/** The speech service assesses the pronunciation ("pa"), or writes down what it hears ("stt"). */
export type AzureMode = 'pa' | 'stt';
export type SpokenLanguage = Pick<LanguageCourse, 'langCode' | 'isSpacedLang'>;

const spelledOut = (writtenNumbers: WrittenNumbers) =>
  ({
    normalizeNumbers: 'toWords',
    normalizeRecognizedNumbersBeforeClean: true,
    writtenNumbers,
  }) satisfies Partial<ComparisonConfig['cleaning']>;

const cleanWith = (text: string | null | undefined, config: PartialComparisonConfig): string =>
  text ? TextNormalizer.clean(text, mergeComparisonConfig(config)).text : '';

/** How all comparisons of speaking exercises run, in both modes. */
export const speakingNewEngineSttComparePartial = (
  writtenNumbers: WrittenNumbers,
  {langCode, isSpacedLang}: SpokenLanguage,
): PartialComparisonConfig => ({
  cleaning: {...spelledOut(writtenNumbers), foldLatinDiacritics: true},
  comparison: {languageTag: langCode, isSpacedLang},
});

/** How the recognised text of an assessment is cleaned to be shown and reported. */
export const speakingPaNewEngineRecognizedCleanPartial = (
  writtenNumbers: WrittenNumbers,
  {langCode}: SpokenLanguage,
): PartialComparisonConfig => ({
  cleaning: {...spelledOut(writtenNumbers), foldLatinDiacritics: true},
  comparison: {caseSensitive: false, languageTag: langCode},
});

export const cleanRecognizedTextForSpeakingSttNewEngine = (
  text: string | null | undefined,
  writtenNumbers: WrittenNumbers,
  language: SpokenLanguage,
): string => cleanWith(text, speakingNewEngineSttComparePartial(writtenNumbers, language));

export const cleanRecognizedTextForSpeakingPaNewEngine = (
  text: string | null | undefined,
  writtenNumbers: WrittenNumbers,
  language: SpokenLanguage,
): string => cleanWith(text, speakingPaNewEngineRecognizedCleanPartial(writtenNumbers, language));

export const getDebugCleanedRecognizedText = ({
  azureMode,
  recognizedText,
  targetLanguageData,
  writtenNumbers,
}: {
  azureMode: AzureMode;
  recognizedText: string | null | undefined;
  targetLanguageData: SpokenLanguage;
  writtenNumbers: WrittenNumbers;
}): string => {
  const clean =
    azureMode === 'pa'
      ? cleanRecognizedTextForSpeakingPaNewEngine
      : cleanRecognizedTextForSpeakingSttNewEngine;
  return clean(recognizedText, writtenNumbers, targetLanguageData);
};

/** What the service is told to expect: the text as it is written, with its numbers as words. */
export const paReferenceText = (text: string, writtenNumbers: WrittenNumbers): string =>
  cleanWith(text, {
    cleaning: {...spelledOut(writtenNumbers), normalizeUnicode: false},
    comparison: {caseSensitive: true},
  }).normalize('NFC');

/** The expected text as a comparison sees it. */
export const cleanedTargetTextForSttReference = cleanRecognizedTextForSpeakingSttNewEngine;
