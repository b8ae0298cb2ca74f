import {getDistinctLessonWords, getQuizPositions, judgeChoice, pickWords} from './quizRules';

const lessonOf = (...texts: string[]) => [
  Object.fromEntries(texts.map((original, index) => [`a010100${index}`, {original}])),
];
const offer = (texts: string[], askedPosition: number) =>
  pickWords(getDistinctLessonWords(lessonOf(...texts), '01'), getQuizPositions(askedPosition)).map(
    ({original}) => original,
  );

test.each([
  ['the first four words', ['a', 'b', 'c', 'd', 'e', 'f'], 2, ['a', 'b', 'c', 'd']],
  ['the asked word when it comes later', ['a', 'b', 'c', 'd', 'e', 'f'], 5, ['a', 'b', 'c', 'f']],
  ['no empty card in a short lesson', ['a', 'b', 'c'], 0, ['a', 'b', 'c']],
  ['no text twice', ['a', 'b', 'a', 'c', 'd'], 0, ['b', 'a', 'c', 'd']],
])('a quiz offers %s', (_, words, asked, offered) => {
  expect(offer(words, asked)).toEqual(offered);
});

test('a word with two names accepts both and shows the chosen one', () => {
  const question = {prompt: 'от', answer: 'od'};
  expect(judgeChoice(question, 'daleko odavde')).toEqual({
    isCorrect: true,
    shownAnswer: 'daleko odavde',
  });
  expect(judgeChoice(question, 'od')).toEqual({isCorrect: true, shownAnswer: 'od'});
  expect(judgeChoice({prompt: 'far', answer: 'od'}, 'daleko odavde').isCorrect).toBe(false);
});
