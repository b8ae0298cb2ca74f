import {getListeningQuestion} from '../listening/listeningQuestion';
import {getTranslationQuestion} from '../translation/translationQuestion';

const lesson = (...texts: string[]) =>
  texts.map((original, index) => ({id: `s${index + 1}`, original}));
const ids = (items: readonly {id: string}[]) => items.map(({id}) => id);
const SIX = lesson('a', 'b', 'c', 'd', 'e', 'f');

test.each([
  ['the first four', SIX, ['s1', 's2', 's3', 's4']],
  ['fewer in a short lesson', SIX.slice(0, 2), ['s1', 's2']],
  ['no text twice, and no empty one', lesson('a', 'b', 'a', '', 'c'), ['s2', 's3', 's5']],
])('a lesson lets the learner hear %s', (_, items, expected) => {
  for (const chance of [0, 0.3, 0.6, 0.999]) {
    const question = {isExam: false, fallback: 0, chance};
    const {options, correctIndex} = getListeningQuestion(items, question);
    expect(ids(options)).toEqual(expected);
    expect(options[correctIndex]).toBeDefined();
  }
});

test.each([
  ['s6', SIX, ['s6', 's1', 's2', 's3']],
  ['s2', SIX.slice(0, 2), ['s2', 's1']],
  ['s1', lesson('a', 'b', 'a'), ['s1', 's2']],
  ['gone', SIX, ['s3', 's4', 's5', 's6']],
])('an exam asks for %s', (askedId, items, expected) => {
  const {options, correctIndex} = getListeningQuestion(items, {isExam: true, askedId, fallback: 2});
  expect(ids(options)).toEqual(expected);
  expect(correctIndex).toBe(0);
});

test('a lesson without content has no question', () => {
  expect(getListeningQuestion([], {isExam: false, fallback: 0}).options).toEqual([]);
  expect(getListeningQuestion([], {isExam: true, fallback: 0}).options).toEqual([]);
});

test('the translation of one of the first four sentences', () => {
  const {options, asked} = getTranslationQuestion(SIX, {isExam: false, position: 2});
  expect(asked?.id).toBe('s3');
  expect(ids(options).sort()).toEqual(['s1', 's2', 's3', 's4']);
  expect(getTranslationQuestion(SIX, {isExam: false, position: 4}).asked).toBeUndefined();
});

test('an exam asks for its own sentence, also when another has the same text', () => {
  const items = lesson('a', 'b', 'c', 'd', 'a');
  const {options, asked} = getTranslationQuestion(items, {
    isExam: true,
    askedId: 's1',
    position: 0,
  });
  expect(asked?.id).toBe('s1');
  expect(ids(options).sort()).toEqual(['s1', 's2', 's3', 's4']);
});
