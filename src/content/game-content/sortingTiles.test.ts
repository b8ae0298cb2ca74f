import {
  type AnswerSlot,
  constructCorrectAnswers,
  constructTranslatedAssetTranscript,
  getCurrentSortingData,
  getOnAnswerPress,
  getSortingGameAnswerStatus,
} from './sortingTiles';

const NUMBERS = {5: 'Five', 6: null};
const tile = (translation: string) => ({id: 0, translation, transcription: null});

test('numbers are shown and checked as words', () => {
  expect(getCurrentSortingData('5 cats, 6 dogs.', NUMBERS)).toEqual(['five', 'cats', '6', 'dogs']);
});

test('the word bank holds the whole sentence and a few other words', () => {
  const others = ['the', 'cat', 'dog', 'cow', 'hen', 'fox', 'ant'];
  const bank = constructTranslatedAssetTranscript(
    'Cat sees cat',
    'meo hen meo',
    others,
    ['1', '2', '3', '4', '5'],
    ['the'],
    {},
    false,
  );
  expect(bank.map(({translation}) => translation).sort()).toEqual(
    ['cat', 'cat', 'cow', 'dog', 'fox', 'hen', 'sees'].sort(),
  );
  expect(bank.find(({translation}) => translation === 'dog')?.transcription).toBe('2');
});

test('with transcripts both texts of a tile come from the transcript', () => {
  expect(constructCorrectAnswers('แมว', 'maeo', {}, true)).toEqual([
    {id: 0, translation: 'maeo', transcription: 'maeo'},
  ]);
});

test.each<[AnswerSlot[], number, string[] | undefined]>([
  [[tile('x'), '', tile('y')], 3, ['x', 'new', 'y']],
  [[tile('x')], 3, ['x', 'new']],
  [[tile('x'), tile('y')], 2, undefined],
])('a tapped tile takes the first free place (%#)', (slots, limit, expected) => {
  let placed: AnswerSlot[] | undefined;
  getOnAnswerPress(tile('new'), false, slots, next => (placed = next), limit);
  expect(placed?.map(slot => (slot === '' ? slot : slot.translation))).toEqual(expected);
});

test.each([
  [['x', 'y'], ['x', 'y'], [], true, true],
  [['x', 'y'], ['y', 'x'], [], false, true],
  [['x', 'y'], ['y', 'x'], ['y x'], true, true],
  [['x', 'y'], ['x'], [], false, false],
  [[], [], [''], false, false],
])('%j answered with %j', (expected, answer, alternatives, isAnswerCorrect, isFilled) => {
  expect(getSortingGameAnswerStatus(expected, answer, alternatives)).toEqual({
    isAnswerCorrect,
    isAllPlaceholdersFilled: isFilled,
  });
});
