import {cardReadings} from './cardReadings';

test.each([
  ['It is 10:30 (ten thirty).', 'It is ten thirty.'],
  ['5 (five)', 'five'],
  ['Buenos días (good day)', 'good day'],
  // "3A" is a name, so the note stands for the whole text.
  ['Room 3A (three a)', 'three a'],
])('%j may also be read %j', (text, other) => {
  expect(cardReadings(text)).toEqual([text, other]);
});

test.each([
  'perro (m.)',
  'hola (pl.)',
  '(good day) hola',
  'Hola (good day) amigo',
  'uno (1)',
  'a ) (',
])('%j has one reading', text => {
  expect(cardReadings(text)).toEqual([text]);
});
