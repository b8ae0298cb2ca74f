import type {GameAnswer} from '@/exercise/contract';
import {getExamReviewSections, tallyAnswersByWord, withoutRepeats} from './answerTally';

const answers = (...ids: string[]): GameAnswer[] =>
  ids.map((wordId, place) => ({
    word: {name: `${wordId}${place}`, transcript: '', translate: '', wordId},
    sentence: null,
  }));

test('a word counts once, and as a mistake if it was ever wrong', () => {
  const [right, wrong] = [answers('a', 'b', ''), answers('c', 'a', 'c')];
  const tally = tallyAnswersByWord(right, wrong);
  expect([...tally].map(([id, {asks, missed}]) => [id, asks, missed])).toEqual([
    ['a', 2, true],
    ['b', 1, false],
    ['c', 2, true],
  ]);
  const {correct, mistakes} = getExamReviewSections(right, wrong);
  expect(correct).toEqual([right[1]]);
  expect(mistakes).toEqual([right[0], wrong[0]]);
});

test('a word that was asked again keeps its first place in the review', () => {
  const asked = answers('a', 'b');
  expect(withoutRepeats([...asked, ...answers('a')])).toEqual(asked);
});
