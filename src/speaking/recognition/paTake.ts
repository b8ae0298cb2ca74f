import {
  AudioStreamFormat,
  PronunciationAssessmentConfig,
  PronunciationAssessmentGradingSystem,
  PronunciationAssessmentGranularity,
  PropertyId,
  type SpeechRecognitionResult,
} from 'microsoft-cognitiveservices-speech-sdk';
import {isAppInTestingStage} from '@/backend/releaseStage';
import {paReferenceText} from '../comparison/speakingPresets';
import {
  buildSttSpeakingScoreAndComparison,
  buildUnifiedPaSpeakingScore,
  SPEAKING_PASS_MARK,
} from '../score/speakingScore';
import type {TakeInput} from '../take/take';
import {hasAzurePaWords, parseAzurePaDetailedJson, tryOfficialPaHeadlineScores} from './assessment';
import {AZURE_LIVE_AUDIO, type TakeAdapter} from './azureSessions';
import {writeLastTakePcm} from './lastTakePcm';
import {configureRecognition} from './recognitionSettings';
import {dispatchSpeakingGameResultAnalytics} from './speakingResultBreadcrumb';
import {scoreBestSpokenText} from './spokenText';

const AZURE_PA_MAX_RETRIES = 2;
/** Languages that the service assesses without being told the text. */
const UNSCRIPTED_LOCALES = ['hr-hr'];
const PROSODY_LOCALE = 'en-us';
/** There the assessment misses what was said beyond the text. */
const SECOND_HEARING_LOCALE = 'zh-hk';
/** The second hearing counts when it has heard more words than this beyond the text. */
const SECOND_HEARING_MARGIN = 1;

const localeOf = ({language}: TakeInput) => language.pa?.toLowerCase() ?? '';
const referenceOf = ({phraseText, writtenNumbers}: TakeInput) =>
  paReferenceText(phraseText, writtenNumbers);

/** The service is told the text and assesses how each of its words was said. */
export const paTake: TakeAdapter = {
  maxRetries: AZURE_PA_MAX_RETRIES,
  errorDismissForfeits: true,

  audioFormat() {
    const {sampleRate, bitsPerChannel, channels} = AZURE_LIVE_AUDIO;
    return AudioStreamFormat.getWaveFormatPCM(sampleRate, bitsPerChannel, channels);
  },

  configure(config, {language}) {
    configureRecognition(config, language.pa);
    config.setProperty(PropertyId.SpeechServiceConnection_RecoMode, 'INTERACTIVE');
  },

  attach(recognizer, input) {
    const locale = localeOf(input);
    const assessment = new PronunciationAssessmentConfig(
      UNSCRIPTED_LOCALES.includes(locale) ? '' : referenceOf(input),
      PronunciationAssessmentGradingSystem.HundredMark,
      PronunciationAssessmentGranularity.Word,
      true,
    );
    assessment.enableProsodyAssessment = locale === PROSODY_LOCALE;
    assessment.applyTo(recognizer);
  },

  secondHearingHint: input =>
    localeOf(input) === SECOND_HEARING_LOCALE ? referenceOf(input).replace(/\s+/g, '') : undefined,

  isSpeech: ({json}) => hasAzurePaWords(json),

  score(last, earlier, input, secondHearing) {
    const {rawAverage, score, words} = parseAzurePaDetailedJson(last.json);
    const official = tryOfficialPaHeadlineScores(last);
    const headline = official?.pronunciationScore;
    const isHeadlineUsable = typeof headline === 'number' && !Number.isNaN(headline);
    const displayScore = isHeadlineUsable ? headline : score;

    const again = hearAgain(secondHearing, input);
    const heard =
      again ??
      scoreBestSpokenText(
        last,
        recognizedText =>
          buildUnifiedPaSpeakingScore({...textsOf(input), recognizedText, displayScore}),
        speakingScore => speakingScore.score,
        earlier,
      );
    const outcome = {
      isCorrect: heard.scored.score > SPEAKING_PASS_MARK,
      score: heard.scored,
      spokenText: heard.spokenText,
    };
    const ownSource = isHeadlineUsable ? 'sdk_pa_headline' : 'json_nbest_fallback';
    dispatchSpeakingGameResultAnalytics({
      azureMode: 'pa',
      input,
      outcome,
      resultReason: last.reason,
      comparedDetail: {official, wordCount: words.length, words},
      assessment: {
        scoreSource: again ? 'stt_second_hearing' : ownSource,
        rawAverage,
        json: last.json ?? '',
      },
    });
    return outcome;
  },

  dumpPcm: isAppInTestingStage() ? writeLastTakePcm : undefined,
};

const textsOf = ({phraseText, language, writtenNumbers}: TakeInput) => ({
  mainAsset: phraseText,
  targetLanguageData: language,
  writtenNumbers,
});

/** What the second hearing makes of the take, if it has heard clearly more than the text. */
function hearAgain(results: readonly SpeechRecognitionResult[], input: TakeInput) {
  const last = results.at(-1);
  if (!last) return undefined;
  const {spokenText, scored} = scoreBestSpokenText(
    last,
    recognizedText => buildSttSpeakingScoreAndComparison({...textsOf(input), recognizedText}),
    ({compResult}) => compResult.recognizedWordCount,
    results.slice(0, -1),
  );
  const {recognizedWordCount, referenceWordCount} = scored.compResult;
  return recognizedWordCount > referenceWordCount + SECOND_HEARING_MARGIN
    ? {spokenText, scored: scored.speakingScore}
    : undefined;
}
