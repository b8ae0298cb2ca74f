import {mergeComparisonConfig, type PartialComparisonConfig} from './comparisonConfig';
import {foldLatinDiacritics, withoutReadingMarks} from './diacritics';
import {normalizeNumberTokens} from './numbers';
import {TextNormalizer} from './textNormalizer';

const SPANISH = {10: 'diez', 30: 'treinta', 5: 'cinco', '½': 'Medio'};
const clean = (text: string, config?: PartialComparisonConfig) =>
  TextNormalizer.clean(text, mergeComparisonConfig(config));
const spoken = {
  cleaning: {
    foldLatinDiacritics: true,
    normalizeNumbers: 'toWords',
    normalizeRecognizedNumbersBeforeClean: true,
    writtenNumbers: SPANISH,
  },
} as const;

test.each<[string, PartialComparisonConfig | undefined, string]>([
  ['Hello, (world) WORLD!', undefined, 'hello world'],
  ['¡Son las 10:30!', spoken, 'son las diez treinta'],
  ['5, por favor. Está bien', spoken, 'cinco por favor esta bien'],
  [
    'Son las 10:30',
    {cleaning: {...spoken.cleaning, normalizeRecognizedNumbersBeforeClean: false}},
    'son las 1 0 3 0',
  ],
  ['DIYARBAKIR', {comparison: {languageTag: 'tr'}}, 'dıyarbakır'],
  ['Wait... really?!', {cleaning: {keepSentenceEndingPunctuation: true}}, 'wait... really?!'],
  [
    'I I don’t goooo',
    {cleaning: {removeStuttering: true, removeRepeatedChars: true}},
    'i dont goo',
  ],
  [
    'Hi 👋🏽 there',
    {cleaning: {stripEmoji: true}, comparison: {ignorePunctuation: false}},
    'hi there',
  ],
  ['น้ำ', undefined, 'น้ำ'],
  ['น้ำ', spoken, 'น้ำ'],
  ['\u0e99\u0ecd\u0ec9\u0eb2', spoken, 'ນ້ຳ'],
  ['', spoken, ''],
])('%j is compared as its words alone (%#)', (text, config, expected) => {
  expect(clean(text, config).text).toBe(expected);
});

test('the steps that changed the text are told in their order', () => {
  expect(clean('Hola.').steps).toEqual([
    'removeParenthetical',
    'removeSpecialChars',
    'unicodeNFKD_NFC',
    'normalizeWhitespace',
    'caseFold',
    'stripPunctuation',
    'caseFoldFinal',
  ]);
  expect(clean('', spoken).steps).not.toContain('stripPunctuation');
});

test.each([
  ['a (b [c] d) e', 'a  e'],
  ['(a [b) c]', '(a '],
  ['x) y', 'x) y'],
  ['a (b', 'a (b'],
])('notes in brackets go, a bracket without partner stays: %j', (text, expected) => {
  expect(TextNormalizer.removeParentheticalContent(text)).toBe(expected);
});

test.each([
  ['10:30!', 'diez treinta!'],
  ['10.00', 'diez'],
  ['10:05', 'diez cinco'],
  ['25:00', '25:00'],
  ['10:30pm', '10:30pm'],
  ['105', '1 0 cinco'],
  ['½', 'medio'],
])('the number %s is spelled %j', (text, expected) => {
  expect(normalizeNumberTokens(text, 'toWords', SPANISH)).toBe(expected);
});

test('words become numbers whatever their accents', () => {
  expect(normalizeNumberTokens('Veintitrés gatos', 'toDigits', {23: 'veintitres'})).toBe(
    '23 gatos',
  );
});

test('folding drops accents and reading marks, but no mark that makes another letter in Japanese', () => {
  expect(foldLatinDiacritics('Ça été ﬁn が שָׁלוֹם')).toBe('Ca ete fin が שלום');
  expect(withoutReadingMarks('café שָׁלוֹם')).toBe('café שלום');
});
