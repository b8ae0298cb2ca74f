import type {FormForgeSection} from '../file/grammarGymFile';
import {
  checkAnswer,
  createFormForgeRound,
  getAnswerInSentenceCase,
  getFormForgeScore,
  nextSentence,
  pickTile,
  timeUpAnswer,
  tryAgain,
} from './formForgeRound';

const section = {
  exercises: [
    {correct: 'es', wrong: ['Es', 'son']},
    {correct: 'está', wrong: ['están']},
  ],
} as FormForgeSection;
const first = createFormForgeRound(section);

test('only the exact form is right, and a sentence is left only once it is solved', () => {
  expect([...first.tiles].sort()).toEqual(['Es', 'es', 'son']);
  expect(checkAnswer(section, first)).toBe(first);

  const wrong = checkAnswer(section, pickTile(first, 'Es'));
  expect(wrong).toMatchObject({verdict: 'wrong', mistakes: 1});
  expect(checkAnswer(section, wrong)).toBe(wrong);
  expect(timeUpAnswer(section, wrong)).toBe(wrong);
  expect(pickTile(wrong, 'es')).toBe(wrong);
  expect(nextSentence(section, wrong)).toBe(wrong);

  const again = tryAgain(wrong);
  expect(again).toMatchObject({verdict: null, picked: null, tiles: first.tiles});
  const second = nextSentence(section, checkAnswer(section, pickTile(again, 'es')));
  expect([...second.tiles].sort()).toEqual(['está', 'están']);
  const done = nextSentence(section, checkAnswer(section, pickTile(second, 'está')));
  expect(done.tiles).toEqual([]);
  expect(getFormForgeScore(done)).toEqual({correct: 2, total: 3});
});

test('when the time is up, the tile in the gap is the answer', () => {
  expect(timeUpAnswer(section, pickTile(first, 'es'))).toMatchObject({
    verdict: 'right',
    isTimeUp: true,
    mistakes: 0,
  });
  expect(timeUpAnswer(section, first)).toMatchObject({
    verdict: 'wrong',
    isTimeUp: true,
    mistakes: 1,
  });
});

test.each([
  ['Es un gato. = It is a cat.', '', ' un gato.', 'Es'],
  ['Es un gato.', '', ' un gato.', 'Es'],
  ['Son gatos. = They are cats.', '', ' gatos.', 'es'],
  ['Es un gato. = It is a cat.', '', ' un perro.', 'es'],
  ['Es = Is', 'Es', 's', 'es'],
])('in "%s" the answer stands as written there', (translation, beforeGap, afterGap, answer) => {
  expect(getAnswerInSentenceCase({translation, beforeGap, afterGap, correct: 'es'})).toBe(answer);
});
