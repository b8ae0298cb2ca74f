import type {QuizSlot} from '@/content/game-content/quizSlots';
import {FORMAT_SEQUENCE, listeningPairs, pairRemainingPositions} from './formatPairs';
import {getEligibleExamUnitIds} from './quizPools';
import {drawFallbackUnits} from './quizSession';
import {buildAdaptiveExamSession, buildTermsToPracticeSession} from './weakWordSessions';

/** "a" has a sentence, "a-" has none. */
const slot = (name: string): QuizSlot => ({
  unit: '01',
  lesson: '01',
  wordId: name,
  sentenceId: name.endsWith('-') ? undefined : `sentence of ${name}`,
  itemIndex: 0,
});
const weak = (names: string) => names.split(' ').map(wordId => ({wordId}));
const pool = (names: string) => names.split(' ').map(slot);
const placesOf = (session: QuizSlot[], word: string) =>
  session.flatMap(({wordId}, place) => (wordId === word ? place : []));
const everyPlace = [...FORMAT_SEQUENCE.keys()];

test('a word comes back later in the session and in another format', () => {
  const pairsWithout = (used: number[]) =>
    pairRemainingPositions(
      everyPlace.filter(place => !used.includes(place)),
      FORMAT_SEQUENCE,
    ).join(' ');
  expect(pairsWithout([])).toBe('0,12 1,8 2,10 3,9 4,7 5,11 6,13');
  expect(pairsWithout([0, 3])).toBe('1,8 2,9 4,10 5,11 6,12 7,13');
  expect(pairsWithout([0, 3, 8, 10])).toBe('1,7 2,9 4,12 5,11 6,13');
  expect([3, 4, 10, 11, 14].map(length => listeningPairs(length).length)).toEqual([0, 1, 1, 2, 2]);
});

test('an exam asks four weak words twice, and those without a sentence only to the ear', () => {
  const session = buildAdaptiveExamSession({
    weakItems: weak('a- b- c- d e f gone'),
    weakPool: pool('a- b- c- d e f x y z'),
    examPool: pool('d e f x y z'),
  });
  expect(session).toHaveLength(14);
  expect([placesOf(session, 'a-'), placesOf(session, 'b-')].sort()).toEqual([
    [0, 3],
    [8, 10],
  ]);
  expect(placesOf(session, 'd')).toHaveLength(2);
  expect(placesOf(session, 'e')).toHaveLength(2);
  expect([...placesOf(session, 'c-'), ...placesOf(session, 'f')]).toEqual([]);
});

describe('a practice of weak words', () => {
  const practise = (words: string, refreshers = '') =>
    buildTermsToPracticeSession({
      weakItems: weak(words),
      weakPool: pool(words),
      refresherPool: refreshers ? pool(refreshers) : [],
      completedLessonIds: ['0101'],
    });

  test.each([
    ['the seven with most mistakes', 'a b c d e f g h i j', '', 14],
    ['is topped up with learnt words', 'a b', 'p q r s t', 10],
    ['has nothing for a single word that can only be heard', 'a-', '', 0],
    ['has nothing when only listening is possible throughout', 'a- b- c- d- e-', '', 0],
  ])('%s', (_, words, refreshers, length) => {
    const session = practise(words, refreshers);
    expect(session).toHaveLength(length);
    for (const {wordId} of session) expect(placesOf(session, wordId)).toHaveLength(2);
  });

  test('leaves out the words that it has no place to listen to', () => {
    const session = practise('a- b- c- d e');
    expect(session).toHaveLength(6);
    expect(placesOf(session, 'a-')).toEqual([0, 3]);
    expect([placesOf(session, 'd'), placesOf(session, 'e')].sort()).toEqual([
      [1, 5],
      [2, 4],
    ]);
  });
});

test('a review exam mixes the passed units of the course that are on the device', () => {
  const learnt = ['03', '01', '07', '09'];
  expect(getEligibleExamUnitIds(learnt, ['01', '03', '07'], ['1', '3'])).toEqual([3, 1]);
  expect(getEligibleExamUnitIds(learnt, ['01', '07'], [])).toEqual([1, 7]);
  expect(drawFallbackUnits([])).toEqual([]);
  expect(drawFallbackUnits([5])).toEqual(Array(10).fill(5));
  const ofThree = drawFallbackUnits([1, 2, 3]);
  for (const unit of [1, 2, 3]) {
    expect(ofThree.filter(drawn => drawn === unit).length).toBeLessThanOrEqual(4);
  }
  expect(new Set(drawFallbackUnits([...Array(12).keys()])).size).toBe(10);
});
