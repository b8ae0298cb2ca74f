import {compareTexts} from './compareTexts';
import type {PartialComparisonConfig} from './comparisonConfig';
import {speakingNewEngineSttComparePartial} from './speakingPresets';

const SPACED = speakingNewEngineSttComparePartial(
  {3: 'tres'},
  {langCode: 'es', isSpacedLang: true},
);
const DENSE = speakingNewEngineSttComparePartial({}, {langCode: 'zh', isSpacedLang: false});

/** Each word with its verdict: "two/too 67". Nothing stands for a word that was left out or added. */
const verdicts = (expected: string, heard: string, config?: PartialComparisonConfig) =>
  compareTexts(expected, heard, config).wordComparisons.map(
    ({referenceWord, recognizedWord, accuracyScore, isCorrect}) =>
      `${isCorrect ? '+' : '-'}${referenceWord}/${recognizedWord ?? ''} ${accuracyScore}`,
  );

test.each<[string, string, PartialComparisonConfig | undefined, string[], number]>([
  ['a b', 'b', SPACED, ['-a/ 0', '+b/b 100'], 50],
  ['x y', 'y x', SPACED, ['-x/y 0', '-y/x 0'], 0],
  ['uno dos', 'uno tres dos', SPACED, ['+uno/uno 100', '-/tres 0', '+dos/dos 100'], 100],
  [
    '¡Tengo 3 gatos!',
    'tengo tres gatos',
    SPACED,
    ['+tengo/tengo 100', '+tres/tres 100', '+gatos/gatos 100'],
    100,
  ],
  ['Está', 'esta', SPACED, ['+está/esta 100'], 100],
  ['colour', 'color', SPACED, ['+colour/color 83'], 83],
  ['colour', 'color', {comparison: {fuzzyMatching: false}}, ['-colour/color 83'], 83],
  ['ice cream', 'icecream', SPACED, ['+ice/ice 100', '+cream/cream 100'], 100],
  ['icecream', 'ice cream', SPACED, ['+ice/ice 100', '+cream/cream 100'], 100],
  // Heard between the characters of the word, the others mean that it was not said.
  ['你好吗', '你是好人吗', DENSE, ['-你/你 0', '-/是 0', '-好/好 0', '-/人 0', '-吗/吗 0'], 0],
  ['你好吗', '你好人吗', DENSE, ['+你/你 100', '+好/好 100', '-/人 0', '+吗/吗 100'], 100],
  ['', 'hola', SPACED, ['-/hola 0'], 0],
  ['...', '', SPACED, [], 100],
])('expected %j, heard %j (%#)', (expected, heard, config, words, accuracy) => {
  expect(verdicts(expected, heard, config)).toEqual(words);
  expect(compareTexts(expected, heard, config).overallAccuracy).toBe(accuracy);
});

test('counts what was right and what was nearly right', () => {
  const result = compareTexts(
    'one two three four five six seven eight',
    'one too three for five six seven ate',
  );
  expect(result).toMatchObject({
    overallAccuracy: 80,
    matchedWordCount: 5,
    partiallyMatchedWordCount: 2,
    referenceWordCount: 8,
    recognizedWordCount: 8,
  });
});
