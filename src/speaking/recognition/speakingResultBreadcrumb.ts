import {BugTracker} from '@/backend/errors/bugTracker';
import type {TextComparisonResult} from '../comparison/compareTexts';
import {
  type AzureMode,
  cleanedTargetTextForSttReference,
  getDebugCleanedRecognizedText,
  paReferenceText,
} from '../comparison/speakingPresets';
import type {SpeakingOutcome} from '../score/speakingScore';
import type {TakeInput} from '../take/take';

const LONGEST_TEXT = 3500;

type JudgedTake = {
  azureMode: AzureMode;
  input: TakeInput;
  outcome: SpeakingOutcome;
  /** Why the service gave its answer, as its own number. */
  resultReason: number;
  /** What the score was made from. */
  comparedDetail: unknown;
  /** The texts that were compared, where they are at hand. */
  compared?: TextComparisonResult['cleaningApplied'];
  assessment?: {scoreSource: string; rawAverage: number; json: string};
};

/** Notes how a take was judged, for whoever reads a later error report. */
export function dispatchSpeakingGameResultAnalytics({
  azureMode,
  input: {game, language, phraseText, writtenNumbers},
  outcome: {isCorrect, score, spokenText},
  resultReason,
  comparedDetail,
  compared,
  assessment,
}: JudgedTake): void {
  const cut = truncateForSpeakingAnalytics;
  const cleanedRecognized = getDebugCleanedRecognizedText({
    azureMode,
    recognizedText: spokenText,
    targetLanguageData: language,
    writtenNumbers,
  });
  const cleanedTarget =
    azureMode === 'pa'
      ? paReferenceText(phraseText, writtenNumbers)
      : cleanedTargetTextForSttReference(phraseText, writtenNumbers, language);

  BugTracker.leaveBreadcrumb('speaking_game_result', {
    provider: `azure_${azureMode}`,
    unit_id: game.currentGameData.unit,
    lesson_id: game.currentGameData.lesson,
    phrase: game.phrase,
    game_index: game.gameIndex,
    current_game_index: game.currentGameIndex,
    target_lang_code: language.langCode,
    is_spaced_lang: language.isSpacedLang,
    use_new_comparison_engine: true,
    target_text: cut(phraseText),
    recognized_text: cut(spokenText),
    cleaned_target_text: cut(cleanedTarget),
    cleaned_recognized_text: cut(cleanedRecognized),
    compared_reference_cleaned: cut(compared?.referenceCleaned ?? cleanedTarget),
    compared_recognized_cleaned: cut(compared?.recognizedCleaned ?? cleanedRecognized),
    compared_detail_json: stringifyForSpeakingAnalytics(comparedDetail),
    highlights_json: stringifyForSpeakingAnalytics(score.correctParts),
    score: score.score,
    is_correct: isCorrect,
    result_reason: String(resultReason),
    ...(assessment && {
      score_source: assessment.scoreSource,
      raw_average: assessment.rawAverage,
      pa_json_snippet: cut(assessment.json),
    }),
  });
}

export const truncateForSpeakingAnalytics = (text: string, longest = LONGEST_TEXT): string =>
  text.length <= longest ? text : `${text.slice(0, longest)}…[truncated]`;

/** "" for what has no JSON. */
export function stringifyForSpeakingAnalytics(value: unknown): string {
  try {
    return truncateForSpeakingAnalytics(JSON.stringify(value) ?? '');
  } catch {
    return '';
  }
}
