import type {SpeechRecognitionResult} from 'microsoft-cognitiveservices-speech-sdk';
import {SPEAKING_PASS_MARK} from '../score/speakingScore';
import {type Alternative, readAlternatives} from './detailedResult';

type Recognized = Pick<SpeechRecognitionResult, 'text' | 'json'>;

/** What was heard: its plain words, and the same with capitals, numbers and punctuation. */
export type SpokenForms = {lexical: string; display: string};

const LEAST_CONFIDENCE = 0.05;

export function hasSpokenWords(result: Recognized): boolean {
  const {lexical, display} = spokenFormsOf(result);
  return !!(lexical || display);
}

/** Words that the assessment found badly said count as not heard, so that the comparison misses them. */
function spokenFormsOf({text, json}: Recognized): SpokenForms {
  const alternatives = readAlternatives(json) ?? [];
  const display = text?.trim() ?? '';
  const words = (alternatives[0]?.Words ?? [])
    .map(({Word, PronunciationAssessment}) => ({word: Word, ...PronunciationAssessment}))
    .filter(({ErrorType}) => ErrorType !== 'Omission')
    .map(({word, AccuracyScore = 100}) => ({word, isHeard: AccuracyScore > SPEAKING_PASS_MARK}));

  if (words.some(({isHeard}) => !isHeard)) {
    const lexical = words.flatMap(({word, isHeard}) => (isHeard ? word : [])).join(' ');
    const pieces = display.split(/\s+/);
    if (pieces.length !== words.length) return {lexical, display: lexical};
    return {lexical, display: pieces.filter((_, place) => words[place]?.isHeard).join(' ')};
  }
  if (display) return {lexical: alternatives[0]?.Lexical.trim() ?? '', display};
  const best = alternatives
    .filter(alternative => formsOf(alternative).some(Boolean) && isLikely(alternative))
    .reduce<Alternative | undefined>(
      (best, other) => (best && best.Confidence >= other.Confidence ? best : other),
      undefined,
    );
  return {lexical: best?.Lexical.trim() ?? '', display: best?.Display.trim() ?? ''};
}

const formsOf = ({Lexical, Display}: Alternative) => [Lexical.trim(), Display.trim()];
const isLikely = ({Confidence}: Alternative) => Confidence >= LEAST_CONFIDENCE;

/**
 * Tries what may have been said, and gives the text that scores best. "all" also tries the service's
 * other guesses. A phrase that a pause has split is tried whole, too.
 */
export function scoreBestSpokenText<Score>(
  result: Recognized,
  scoreText: (spokenText: string) => Score,
  rankOf: (score: Score) => number,
  earlier: readonly Recognized[] = [],
  mode: 'first' | 'all' = 'first',
): {spokenText: string; scored: Score} {
  const {lexical, display} = spokenFormsOf(result);
  const texts = [lexical, display];
  if (mode === 'all')
    texts.push(...(readAlternatives(result.json) ?? []).filter(isLikely).flatMap(formsOf));
  if (earlier.length > 0) {
    const forms = [...earlier, result].map(spokenFormsOf);
    const join = (pieces: string[]) => pieces.filter(Boolean).join(' ');
    texts.push(
      join(forms.map(({lexical, display}) => lexical || display)),
      join(forms.map(({lexical, display}) => display || lexical)),
    );
  }
  const candidates = new Set(texts.filter(Boolean));
  if (candidates.size === 0) candidates.add('');
  const [best] = Array.from(candidates, spokenText => {
    const scored = scoreText(spokenText);
    return {spokenText, scored, rank: rankOf(scored) || 0};
  }).sort((a, b) => b.rank - a.rank);
  return best as NonNullable<typeof best>;
}
