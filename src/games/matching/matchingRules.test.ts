import {
  endFlash,
  getMatchingCardVariant,
  type MatchingCard,
  NEW_TABLE,
  tapCard,
} from './matchingRules';

const card = (name: string, type: MatchingCard['type']): MatchingCard => ({
  id: name + type,
  name,
  type,
});
const [cat, catPicture] = [card('cat', 'label'), card('cat', 'image')];
const [dog, dogPicture] = [card('dog', 'label'), card('dog', 'image')];
const tap = (...cards: MatchingCard[]) => cards.reduce(tapCard, NEW_TABLE);

test('a word and its picture match and take no more taps', () => {
  const judged = tap(cat, catPicture);
  expect(getMatchingCardVariant(judged, cat)).toBe('success');
  const settled = endFlash(judged);
  expect(settled.matched).toEqual([cat, catPicture]);
  expect(getMatchingCardVariant(settled, catPicture)).toBe('disabled');
  expect(tapCard(settled, cat)).toBe(settled);
});

test.each([
  ['two words', cat, dog],
  ['a word and the picture of another', cat, dogPicture],
])('%s fail and can be tried again', (_, first, second) => {
  const judged = tap(first, second);
  expect(getMatchingCardVariant(judged, second)).toBe('error');
  expect(endFlash(judged)).toEqual(NEW_TABLE);
});

test('a second tap on the same card lets go of it', () => {
  expect(tap(cat, cat)).toEqual(NEW_TABLE);
});

test('while a pair shows its verdict, one other card can be chosen, which then counts', () => {
  const judged = tap(cat, catPicture);
  expect(tapCard(judged, cat)).toBe(judged);
  const chosen = tapCard(judged, dog);
  expect(tapCard(chosen, dogPicture)).toBe(chosen);
  expect(endFlash(chosen)).toEqual({
    selected: dog,
    flashing: null,
    matched: [cat, catPicture],
  });
});
