import type {Heard} from './ears/ears';

/** Where a phrase stands in the sound, in units of 100 ns. */
export interface Span {
  Offset: number;
  Duration: number;
}

const RIGHT = 95;
const WRONG = 10;
/** The ears can't write down what they don't expect. */
export const SOMETHING_ELSE = '…';

/**
 * The service's detailed answer. With a reference text it answers in the words of that text, and
 * says how well each was spoken. The ears judge whole phrases, so all words share one mark.
 */
export function phraseResult(span: Span, heard: Heard, reference?: string) {
  const isExpected = heard.text !== undefined;
  const text = reference || (heard.text ?? SOMETHING_ELSE);
  const words = text.toLowerCase().match(/[\p{L}\p{M}\p{N}'’-]+/gu) ?? [];
  const score = isExpected ? RIGHT : WRONG;
  const ErrorType = isExpected ? 'None' : 'Mispronunciation';
  const Duration = Math.round(span.Duration / Math.max(1, words.length));
  const assessed = (scores: object) => (reference ? {PronunciationAssessment: scores} : {});
  return {
    RecognitionStatus: 'Success',
    ...span,
    Channel: 0,
    DisplayText: text,
    NBest: [
      {
        Confidence: isExpected ? 0.95 : 0.5,
        Lexical: words.join(' '),
        ITN: text,
        MaskedITN: text,
        Display: text,
        ...assessed({
          AccuracyScore: score,
          FluencyScore: score,
          CompletenessScore: 100,
          PronScore: score,
        }),
        Words: words.map((Word, place) => ({
          Word,
          Offset: span.Offset + place * Duration,
          Duration,
          ...assessed({AccuracyScore: score, ErrorType}),
        })),
      },
    ],
  };
}
