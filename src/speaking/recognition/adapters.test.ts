import {BugTracker} from '@/backend/errors/bugTracker';
import type {TakeInput} from '../take/take';
import {paTake} from './paTake';
import {sttTake} from './sttTake';

jest.mock('@/backend/errors/bugTracker', () => ({BugTracker: {leaveBreadcrumb: jest.fn()}}));
jest.mock('@/platform/storage/files', () => ({documentDirectory: '/files', writeFile: jest.fn()}));

const inputFor = (phraseText: string): TakeInput =>
  ({
    game: {currentGameData: {unit: '01', lesson: '02'}},
    language: {langCode: 'es', isSpacedLang: true},
    phraseText,
    writtenNumbers: {},
  }) as unknown as TakeInput;

type Answer = {text?: string; NBest?: object[]};
const result = ({text = '', ...detail}: Answer) => {
  const json = JSON.stringify(detail);
  return {text, reason: 3, json, properties: {getProperty: () => json}} as never;
};
const assessed = (words: Record<string, number>, PronScore?: number) =>
  result({
    text: Object.keys(words).join(' '),
    NBest: [
      {
        Lexical: Object.keys(words).join(' '),
        ...(PronScore !== undefined && {PronunciationAssessment: {PronScore}}),
        Words: Object.entries(words).map(([Word, AccuracyScore]) => ({
          Word,
          PronunciationAssessment: {AccuracyScore, ErrorType: 'None'},
        })),
      },
    ],
  });
const breadcrumb = () => jest.mocked(BugTracker.leaveBreadcrumb).mock.lastCall?.[1];

test.each([
  [{uno: 95, dos: 95, tres: 95}, 97, 100, 'uno dos tres', 'sdk_pa_headline'],
  // Badly said is not said.
  [{uno: 95, dos: 40, tres: 95}, 90, 67, 'uno tres', 'sdk_pa_headline'],
  [{uno: 95, dos: 40, tres: 95}, 30, 30, 'uno tres', 'sdk_pa_headline'],
  [{uno: 95, dos: 40, tres: 95}, undefined, 67, 'uno tres', 'json_nbest_fallback'],
  [{uno: 10, dos: 10, tres: 10}, 10, 0, '', 'sdk_pa_headline'],
])('assessed %j with %s: %d', (words, headline, score, spokenText, source) => {
  const outcome = paTake.score(assessed(words, headline), [], inputFor('uno dos tres'), []);
  expect(outcome).toMatchObject({isCorrect: score > 50, score: {score}, spokenText});
  expect(breadcrumb()).toMatchObject({score, score_source: source, unit_id: '01'});
});

test('a phrase that a pause has split is still one', () => {
  const outcome = paTake.score(
    assessed({tres: 95}, 90),
    [assessed({uno: 95, dos: 95}, 90)],
    inputFor('uno dos tres'),
    [],
  );
  expect(outcome.score.score).toBe(100);
});

test('a second hearing decides when it has heard clearly more', () => {
  const hear = (text: string) =>
    paTake.score(assessed({uno: 95}, 95), [], inputFor('uno'), [result({text})]);
  expect(hear('uno dos').spokenText).toBe('uno');
  expect(hear('dos tres cuatro')).toMatchObject({isCorrect: false, spokenText: 'dos tres cuatro'});
});

test('of several guesses at what was said the fitting one counts, unless it is unlikely', () => {
  const guesses = (Confidence: number) =>
    result({
      text: 'gasto',
      NBest: [
        {Confidence: 0.9, Lexical: 'gasto', Display: 'Gasto.'},
        {Confidence, Lexical: 'el gato', Display: 'El gato.'},
      ],
    });
  expect(sttTake.score(guesses(0.3), [], inputFor('El gato'), []).score.score).toBe(100);
  expect(sttTake.score(guesses(0.01), [], inputFor('El gato'), []).isCorrect).toBe(false);
});

test('an answer without words is no speech', () => {
  expect(paTake.isSpeech(result({text: 'uno'}))).toBe(false);
  expect(paTake.isSpeech({json: 'oops'} as never)).toBe(false);
  expect(sttTake.isSpeech(result({text: ' '}))).toBe(false);
  expect(sttTake.isSpeech(result({text: 'uno'}))).toBe(true);
});
