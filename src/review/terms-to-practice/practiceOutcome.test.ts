import type {GameAnswer} from '@/exercise/contract';
import {getTermsToPracticePoints, groupTermsToPracticeOutcome} from './practiceOutcome';

const answers = (...ids: string[]): GameAnswer[] =>
  ids.map(wordId => ({word: {name: '', transcript: '', translate: '', wordId}, sentence: null}));
const idsOf = (list: GameAnswer[]) => list.map(({word}) => word.wordId);

test('a weak word is cleared by two right answers and no wrong one', () => {
  const outcome = groupTermsToPracticeOutcome(
    answers('twice', 'twice', 'once', 'mixed', 'mixed', ''),
    answers('mixed', 'refresher'),
    new Set(['twice', 'once', 'mixed', 'unasked']),
  );
  expect(idsOf(outcome.cleared)).toEqual(['twice']);
  expect(idsOf(outcome.needsPractice)).toEqual(['mixed']);
  expect(idsOf(outcome.alsoReviewed)).toEqual(['refresher']);
  expect(outcome.weakTotal).toBe(4);
});

test.each([
  [0, 0, 100],
  [0, 2, 100],
  [1, 1, 150],
  [3, 0, 200],
])('%i cleared and %i left to practise earn %i points', (cleared, left, points) => {
  const words = (count: number) => answers(...Array<string>(count).fill('a'));
  expect(getTermsToPracticePoints({cleared: words(cleared), needsPractice: words(left)})).toBe(
    points,
  );
});
