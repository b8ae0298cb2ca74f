import {shuffle} from '@/lib/lists';
import type {FormForgeExercise, FormForgeSection} from '../file/grammarGymFile';

export type FormForgeRound = {
  /** Sentences done, and so the place of the one that is shown. */
  solvedCount: number;
  tiles: string[];
  /** The tile in the gap. */
  picked: string | null;
  verdict: 'right' | 'wrong' | null;
  /** The countdown gave the verdict, not the learner's check. */
  isTimeUp: boolean;
  mistakes: number;
};

type Sentences = Pick<FormForgeSection, 'exercises'>;

// A function that finds nothing to change returns the round that it was given.

export const createFormForgeRound = (section: Sentences): FormForgeRound =>
  startSentence(section, {solvedCount: 0, mistakes: 0});

function startSentence(
  section: Sentences,
  counts: Pick<FormForgeRound, 'solvedCount' | 'mistakes'>,
): FormForgeRound {
  const sentence = section.exercises[counts.solvedCount];
  return {
    ...counts,
    tiles: sentence ? shuffle([sentence.correct, ...sentence.wrong]) : [],
    picked: null,
    verdict: null,
    isTimeUp: false,
  };
}

export const getCurrentSentence = (
  {exercises}: Sentences,
  {solvedCount}: FormForgeRound,
): FormForgeExercise | undefined => exercises[solvedCount];

export const pickTile = (round: FormForgeRound, picked: string | null): FormForgeRound =>
  round.verdict ? round : {...round, picked};

export const clearTile = (round: FormForgeRound): FormForgeRound => pickTile(round, null);

export const checkAnswer = (section: Sentences, round: FormForgeRound): FormForgeRound =>
  round.picked === null ? round : judge(section, round, false);

/** A tile that already lies in the gap counts as the answer. */
export const timeUpAnswer = (section: Sentences, round: FormForgeRound): FormForgeRound =>
  judge(section, round, true);

function judge(section: Sentences, round: FormForgeRound, isTimeUp: boolean): FormForgeRound {
  const sentence = getCurrentSentence(section, round);
  if (!sentence || round.verdict) return round;
  const isRight = round.picked === sentence.correct;
  return {
    ...round,
    verdict: isRight ? 'right' : 'wrong',
    isTimeUp,
    mistakes: round.mistakes + (isRight ? 0 : 1),
  };
}

export const tryAgain = (round: FormForgeRound): FormForgeRound =>
  round.verdict === 'wrong' ? {...round, verdict: null, picked: null, isTimeUp: false} : round;

export const nextSentence = (section: Sentences, round: FormForgeRound): FormForgeRound =>
  round.verdict === 'right'
    ? startSentence(section, {solvedCount: round.solvedCount + 1, mistakes: round.mistakes})
    : round;

export const getFormForgeScore = ({solvedCount, mistakes}: FormForgeRound) => ({
  correct: solvedCount,
  total: solvedCount + mistakes,
});

/** The answer as the whole sentence writes it: with a capital letter at its start. */
export function getAnswerInSentenceCase({
  translation,
  beforeGap,
  afterGap,
  correct,
}: Pick<FormForgeExercise, 'translation' | 'beforeGap' | 'afterGap' | 'correct'>): string {
  const [sentence = ''] = translation.split(' = ');
  if (!sentence.startsWith(beforeGap) || !sentence.endsWith(afterGap)) return correct;
  const written = sentence.slice(beforeGap.length, sentence.length - afterGap.length);
  return written.toLowerCase() === correct.toLowerCase() ? written : correct;
}
