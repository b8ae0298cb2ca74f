import {
  PronunciationAssessmentResult,
  type SpeechRecognitionResult,
} from 'microsoft-cognitiveservices-speech-sdk';
import {type AssessedWord, readAlternatives} from './detailedResult';

/** The service's marks for the whole phrase, each from 0 to 100. */
export type PaHeadlineScores = {
  pronunciationScore?: number;
  accuracyScore?: number;
  completenessScore?: number;
  fluencyScore?: number;
  prosodyScore?: number;
};

export type PaDetailedScore = {
  /** The mean accuracy of the words. */
  rawAverage: number;
  score: number;
  words: AssessedWord[];
};

const PERFECT_FROM = 91;

/** Null when the service has assessed nothing. */
export function tryOfficialPaHeadlineScores(
  result: SpeechRecognitionResult,
): PaHeadlineScores | null {
  try {
    const {pronunciationScore, accuracyScore, completenessScore, fluencyScore, prosodyScore} =
      PronunciationAssessmentResult.fromResult(result);
    return {pronunciationScore, accuracyScore, completenessScore, fluencyScore, prosodyScore};
  } catch {
    return null;
  }
}

export function parseAzurePaDetailedJson(json: string | null | undefined): PaDetailedScore {
  const alternatives = readAlternatives(json);
  if (!alternatives) throw new Error('Azure PA: invalid JSON on recognition result');
  const words = alternatives[0]?.Words ?? [];
  if (words.length === 0) throw new Error('Azure PA: missing NBest[0].Words');
  const total = words.reduce(
    (sum, {PronunciationAssessment}) => sum + (PronunciationAssessment?.AccuracyScore ?? 0),
    0,
  );
  const rawAverage = Math.round((100 * total) / words.length) / 100;
  return {rawAverage, score: rawAverage >= PERFECT_FROM ? 100 : rawAverage, words};
}

export function hasAzurePaWords(json: string | null | undefined): boolean {
  try {
    return parseAzurePaDetailedJson(json).words.length > 0;
  } catch {
    return false;
  }
}
