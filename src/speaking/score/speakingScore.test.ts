import {
  buildSttSpeakingScoreFromAzureText,
  buildUnifiedPaSpeakingScore,
  SPEAKING_PASS_MARK,
  shouldOverrideSpeakingScoreToPerfect,
} from './speakingScore';

const SPANISH = {langCode: 'es', isSpacedLang: true};
const heard = (mainAsset: string, recognizedText: string, targetLanguageData = SPANISH) => ({
  mainAsset,
  recognizedText,
  targetLanguageData,
  writtenNumbers: {3: 'tres'},
});
const wordScores = ({correctParts}: ReturnType<typeof buildSttSpeakingScoreFromAzureText>) =>
  correctParts.map(({character, score}) => [character, score]);

test.each([
  [
    'Uno dos tres',
    'uno tres',
    67,
    [
      ['Uno ', 100],
      ['dos ', 0],
      ['tres', 100],
    ],
  ],
  [
    'uno dos',
    'uno dos tres cuatro',
    100,
    [
      ['uno ', 100],
      ['dos', 100],
    ],
  ],
  [
    '¡Está aquí!',
    'esta aqui',
    100,
    [
      ['Está ', 100],
      ['aquí', 100],
    ],
  ],
  [
    'Son 4 (cuatro)',
    'son cuatro',
    100,
    [
      ['Son ', 100],
      ['cuatro', 100],
    ],
  ],
  ['perro (m.)', 'perro', 100, [['perro', 100]]],
  [
    "Don't say 'ten-minute' - 3!",
    'dont say tenminute tres',
    100,
    [
      ["Don't ", 100],
      ['say ', 100],
      ['ten-minute ', 100],
      ['tres', 100],
    ],
  ],
  ['...', 'hola', 0, []],
  ['...', '', 100, []],
])('expected %j, heard %j', (expected, spoken, score, words) => {
  const result = buildSttSpeakingScoreFromAzureText(heard(expected, spoken));
  expect(result.score).toBe(score);
  expect(wordScores(result)).toEqual(words);
});

const thai = {langCode: 'th', isSpacedLang: false};

test('a script without spaces is marked character by character', () => {
  const result = buildSttSpeakingScoreFromAzureText(heard('กินข้าว', 'กินขาว', thai));
  expect(result.score).toBeGreaterThan(50);
  expect(wordScores(result).filter(([, score]) => score === 0)).toEqual([['ข้', 0]]);
});

test('a word of another tone is another word', () => {
  const {score} = buildSttSpeakingScoreFromAzureText(heard('ม้า', 'มา', thai));
  expect(score).toBeLessThanOrEqual(SPEAKING_PASS_MARK);
});

test.each([
  [72, 'uno dos tres cuatro cinco', 'uno dos tres cuatro cinca', 72],
  [95, 'uno dos tres cuatro cinco', 'uno dos tres cuatro', 80],
  [40, 'uno dos', 'uno dos', 100],
])('the service gives %d for %j, heard %j', (displayScore, expected, spoken, score) => {
  expect(buildUnifiedPaSpeakingScore({...heard(expected, spoken), displayScore}).score).toBe(score);
});

test.each([
  [[95, 91, 100], true],
  [[90.2, 100], true],
  [[90, 100], false],
  [[Number.NaN], false],
  [[], false],
])('words of %j are perfect: %s', (scores, isPerfect) => {
  expect(shouldOverrideSpeakingScoreToPerfect(scores.map(score => ({score})))).toBe(isPerfect);
});
