import type {SortingTile} from '@/content/game-content/sortingTiles';
import {getExpectedAnswer, judgeAnswer} from './sortingRules';

const sentence = {
  original: 'I have 3 red, red apples!',
  transcript: 'ai hæv (3) apples',
  alternatives: ['Red apples I have, three.'],
  transcriptionAlternatives: ['Apples ai hæv'],
};
const ordinary = {isChecked: true, isTranscriptMode: false, isRightToLeft: false};
const tiles = (...words: string[]): SortingTile[] =>
  words.map((translation, id) => ({id, translation, transcription: `${translation}!`}));

test('the expected words are clean, with numbers written out', () => {
  const numbers = {3: 'Three'};
  expect(getExpectedAnswer(sentence, {numbers, isTranscriptMode: false})).toEqual({
    words: ['i', 'have', 'three', 'red', 'red', 'apples'],
    alternatives: ['red apples i have three'],
  });
  expect(getExpectedAnswer(sentence, {numbers: {}, isTranscriptMode: true})).toEqual({
    words: ['ai', 'hæv', '3', 'apples'],
    alternatives: ['apples ai hæv'],
  });
});

test.each([
  ['in order', ['a', 'b', 'c'], true, ['success', 'success', 'success']],
  ['with two words swapped', ['a', 'c', 'b'], false, ['success', 'error', 'error']],
  ['as an accepted alternative', ['c', 'a', 'b'], true, ['success', 'success', 'success']],
])('an answer %s', (_, words, isCorrect, outcomes) => {
  const expected = {words: ['a', 'b', 'c'], alternatives: ['c a b']};
  const answer = judgeAnswer(tiles(...words), expected, ordinary);
  expect(answer).toMatchObject({isFilled: true, isCorrect});
  expect(answer.boxes.map(({outcome}) => outcome)).toEqual(outcomes);
});

test('from right to left the first word stands at the right', () => {
  const expected = {words: ['a', 'b', 'c'], alternatives: []};
  const {boxes, isFilled} = judgeAnswer(tiles('a'), expected, {
    ...ordinary,
    isChecked: false,
    isRightToLeft: true,
  });
  expect(isFilled).toBe(false);
  expect(boxes.map(({number, outcome}) => `${number} ${outcome}`)).toEqual([
    '3 selected',
    '2 default',
    '1 default',
  ]);
});
