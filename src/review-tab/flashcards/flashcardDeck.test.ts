import type {LessonContentList} from '@/content/selectors/contentItems';
import {buildFlashcardDeck} from './flashcardDeck';

const word = (original: string) => ({original});
const TARGET: Record<string, LessonContentList> = {
  '01': [{a0101000: word('หนึ่ง')}],
  '03': [{a0301000: word('แมว'), a0301001: word('หมา')}, {a0302000: word('นก')}],
};
const cardsOf = (...parameters: Parameters<typeof buildFlashcardDeck>) =>
  buildFlashcardDeck(...parameters).map(card => [card.original, card.translatedAsset, card.unit]);

test('the words of the learnt lessons come in the order of the units, each unit once', () => {
  const entries = [
    {unit: '03', learntLessonIDs: ['1', '2', '4']},
    {unit: '01', learntLessonIDs: ['1']},
    {unit: '03', learntLessonIDs: ['1']},
  ];
  expect(cardsOf(entries, TARGET, {}).map(([original]) => original)).toEqual([
    'แมว',
    'หมา',
    'นก',
    'หนึ่ง',
  ]);
});

test('a meaning belongs to its word, also when the languages list them differently', () => {
  const entries = [{unit: '03', learntLessonIDs: ['1']}];
  const byId = {'03': [{a0301001: word('dog'), a0301000: word('cat')}]};
  expect(cardsOf(entries, TARGET, byId)).toEqual([
    ['แมว', 'cat', '03'],
    ['หมา', 'dog', '03'],
  ]);
  const onlyOne = {'03': [{a0301001: word('dog')}]};
  expect(cardsOf(entries, TARGET, onlyOne).map(card => card[1])).toEqual(['', 'dog']);
  const byPlace = {'03': [{x1: word('cat'), x2: word('dog')}]};
  expect(cardsOf(entries, TARGET, byPlace).map(card => card[1])).toEqual(['cat', 'dog']);
});
