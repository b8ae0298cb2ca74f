import {PhraseListGrammar} from 'microsoft-cognitiveservices-speech-sdk';
import {cardReadings} from '../comparison/cardReadings';
import {withoutReadingMarks} from '../comparison/diacritics';
import {buildSttSpeakingScoreAndComparison, SPEAKING_PASS_MARK} from '../score/speakingScore';
import type {TakeAdapter} from './azureSessions';
import {configureRecognition} from './recognitionSettings';
import {dispatchSpeakingGameResultAnalytics} from './speakingResultBreadcrumb';
import {hasSpokenWords, scoreBestSpokenText} from './spokenText';

/** The service only writes down what it hears. */
export const sttTake: TakeAdapter = {
  maxRetries: 0,
  errorDismissForfeits: false,

  configure: (config, {language}) => configureRecognition(config, language.stt),

  attach(recognizer, {phraseText}) {
    const phrases = PhraseListGrammar.fromRecognizer(recognizer);
    phrases.addPhrases(cardReadings(phraseText).map(withoutReadingMarks));
  },

  isSpeech: hasSpokenWords,

  score(last, earlier, input) {
    const {phraseText, language, writtenNumbers} = input;
    const {spokenText, scored} = scoreBestSpokenText(
      last,
      recognizedText =>
        buildSttSpeakingScoreAndComparison({
          mainAsset: phraseText,
          recognizedText,
          targetLanguageData: language,
          writtenNumbers,
        }),
      ({speakingScore}) => speakingScore.score,
      earlier,
      'all',
    );
    const {speakingScore, compResult} = scored;
    const isCorrect = speakingScore.score > SPEAKING_PASS_MARK;
    const outcome = {isCorrect, score: speakingScore, spokenText};
    const {overallAccuracy, recognizedWordCount, referenceWordCount, wordComparisons} = compResult;
    dispatchSpeakingGameResultAnalytics({
      azureMode: 'stt',
      input,
      outcome,
      resultReason: last.reason,
      comparedDetail: {overallAccuracy, recognizedWordCount, referenceWordCount, wordComparisons},
      compared: compResult.cleaningApplied,
    });
    return outcome;
  },
};
