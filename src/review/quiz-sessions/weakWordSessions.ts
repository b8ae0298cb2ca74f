import {leaveBreadcrumb} from '@/backend/errors/breadcrumbs';
import {drawQuizSlots, type QuizSlot} from '@/content/game-content/quizSlots';
import {shuffle} from '@/lib/lists';
import type {WeakVocabItem} from '@/store/slices/termsToPractice';
import {FORMAT_SEQUENCE, listeningPairs, type Pair, pairRemainingPositions} from './formatPairs';

export const EXAM_LENGTH = 14;
const MAX_EXAM_WEAK_WORDS = 4;
const MAX_WEAK_WORDS = 7;
/** A practice is topped up to this many words. */
const MIN_SESSION_WORDS = 5;

type Random = () => number;

const hasSentence = ({sentenceId}: QuizSlot) => !!sentenceId;

/** An exam that asks up to four weak words twice, among other words of the unit. */
export function buildAdaptiveExamSession({
  weakItems,
  weakPool,
  examPool,
  rng = Math.random,
}: {
  weakItems: readonly WeakVocabItem[];
  weakPool: readonly QuizSlot[];
  examPool: readonly QuizSlot[];
  rng?: Random;
}): QuizSlot[] {
  const candidates = findSlots(weakItems, weakPool, 'adaptive-exam-weak-word-missing-content');
  const chosen = candidates.slice(0, MAX_EXAM_WEAK_WORDS);
  const waiting = candidates.slice(MAX_EXAM_WEAK_WORDS);
  deferWordsWithoutSentence(chosen, {
    breadcrumb: 'adaptive-exam-sentenceless-deferred',
    sessionLength: () => EXAM_LENGTH,
    next: () => takeFirst(waiting, hasSentence),
  });

  const session: (QuizSlot | undefined)[] = Array(EXAM_LENGTH).fill(undefined);
  placeWords(session, chosen, rng, pairs => shuffle(pairs, rng));

  const weakIds = new Set(candidates.map(({wordId}) => wordId));
  const others = drawQuizSlots(
    examPool.filter(({wordId}) => !weakIds.has(wordId)),
    session.filter(slot => !slot).length,
    rng,
  );
  return session.flatMap(slot => slot ?? others.shift() ?? []);
}

/** Weak words of one unit, each asked twice, with words of finished lessons when they are few. */
export function buildTermsToPracticeSession({
  weakItems,
  weakPool,
  refresherPool,
  completedLessonIds,
  rng = Math.random,
}: {
  weakItems: readonly WeakVocabItem[];
  weakPool: readonly QuizSlot[];
  refresherPool: readonly QuizSlot[];
  /** Unit and lesson in four digits. */
  completedLessonIds: readonly string[];
  rng?: Random;
}): QuizSlot[] {
  const candidates = findSlots(weakItems, weakPool, 'terms-to-practice-weak-word-missing-content');
  const weakIds = new Set(candidates.map(({wordId}) => wordId));
  const refreshers = shuffle(
    refresherPool.filter(
      ({wordId, unit, lesson}) =>
        !weakIds.has(wordId) && completedLessonIds.includes(unit + lesson),
    ),
    rng,
  );
  const chosen = candidates.slice(0, MAX_WEAK_WORDS);
  const waiting = candidates.slice(MAX_WEAK_WORDS);
  while (chosen.length < MIN_SESSION_WORDS && refreshers.length) {
    chosen.push(refreshers.shift() as QuizSlot);
  }
  deferWordsWithoutSentence(chosen, {
    breadcrumb: 'terms-to-practice-sentenceless-deferred',
    sessionLength: () => 2 * chosen.length,
    next: () => takeFirst(waiting, hasSentence) ?? refreshers.shift(),
  });

  const session: (QuizSlot | undefined)[] = Array(2 * chosen.length).fill(undefined);
  placeWords(session, chosen, rng);
  return session.filter(slot => !!slot);
}

/** The pool's entries of the weak words, in the words' order. */
function findSlots(
  weakItems: readonly WeakVocabItem[],
  pool: readonly QuizSlot[],
  missingBreadcrumb: string,
): QuizSlot[] {
  const slotOf = new Map<string, QuizSlot>();
  for (const slot of pool) if (!slotOf.has(slot.wordId)) slotOf.set(slot.wordId, slot);
  const found = weakItems.flatMap(({wordId}) => slotOf.get(wordId) ?? []);
  const count = weakItems.length - found.length;
  if (count > 0) leaveBreadcrumb(missingBreadcrumb, {count}, 'state');
  return found;
}

function takeFirst<T>(list: T[], isWanted: (entry: T) => boolean): T | undefined {
  const index = list.findIndex(isWanted);
  return index < 0 ? undefined : list.splice(index, 1)[0];
}

/** Words without a sentence can only be heard, so a session takes as many as it has places to listen. */
function deferWordsWithoutSentence(
  chosen: QuizSlot[],
  {
    breadcrumb,
    sessionLength,
    next,
  }: {breadcrumb: string; sessionLength: () => number; next: () => QuizSlot | undefined},
): void {
  while (
    chosen.filter(slot => !hasSentence(slot)).length > listeningPairs(sessionLength()).length
  ) {
    const last = chosen.findLastIndex(slot => !hasSentence(slot));
    const [deferred] = chosen.splice(last, 1);
    leaveBreadcrumb(breadcrumb, {wordId: deferred?.wordId}, 'state');
    const replacement = next();
    if (replacement) chosen.push(replacement);
  }
}

function placeWords(
  session: (QuizSlot | undefined)[],
  words: readonly QuizSlot[],
  rng: Random,
  orderPairs = (pairs: Pair[]) => pairs,
): void {
  const place = (slots: QuizSlot[], pairs: readonly Pair[]) =>
    slots.forEach((slot, index) => {
      for (const position of pairs[index] ?? []) session[position] = slot;
    });
  const heardOnly = shuffle(
    words.filter(slot => !hasSentence(slot)),
    rng,
  );
  const others = shuffle(words.filter(hasSentence), rng);
  place(heardOnly, listeningPairs(session.length));
  const empty = session.flatMap((slot, position) => (slot ? [] : position));
  place(others, orderPairs(pairRemainingPositions(empty, FORMAT_SEQUENCE)));
}
