import {
  getDefaultStringIfNotExisting,
  getFileExtension,
  isEmailValid,
  isNumericString,
  removeOnlySpecialCharacters,
  removeSpecialCharacters,
  removeSpecialCharExceptDash,
  removeWordsInBrackets,
  replaceCharAt,
  replaceSpecialCharactersWithSpace,
  separateStringIntoWords,
  splitByDashOrSpace,
  splitLink,
  titleCase,
  verifyLocaleString,
} from './text';

test.each([
  [removeWordsInBrackets, 'you (polite) are', 'you are'],
  [removeWordsInBrackets, 'you (polite)', 'you '],
  [removeWordsInBrackets, '你（polite）好', '你好'],
  [removeWordsInBrackets, '你 （polite） 好', '你 好'],
  [removeWordsInBrackets, '你 （polite）好', '你好'],
  [removeSpecialCharExceptDash, 'Sà-wàt/dii। OK?', 'sà-wàtdii ok'],
  [removeOnlySpecialCharacters, 'A-b/c!', 'abc'],
  [removeSpecialCharacters, '¿Cómo estás?', 'como estas'],
  [replaceSpecialCharactersWithSpace, 'A-b/c!', 'a b c '],
  [verifyLocaleString, 'pt-BR', 'pt'],
  [titleCase, 'good MORNING  all', 'Good Morning  All'],
  [getFileExtension, 'unit.01.zip', 'zip'],
  [getFileExtension, 'unit', 'unit'],
])('%p of "%s"', (change, text, expected) => {
  expect(change(text)).toBe(expected);
});

test.each([
  [splitLink, 'vantu://open?state=home', ['state', 'home']],
  [splitLink, 'vantu://open', undefined],
  [separateStringIntoWords, ' a  b-c ', ['a', 'b-c']],
  [splitByDashOrSpace, 'a b-c', ['a', 'b', 'c']],
])('%p of "%s"', (split, text, expected) => {
  expect(split(text)).toEqual(expected);
});

test('a replacement overwrites as much as it is long', () => {
  expect(replaceCharAt('abcdef', 1, 'XY')).toBe('aXYdef');
});

test.each(['', '12a', 'a', ' ', 12])('%p is no number', value => {
  expect(isNumericString(value)).toBe(false);
});
test.each(['0', '12', ' 3.5 ', '1e3'])('%p is a number', value => {
  expect(isNumericString(value)).toBe(true);
});

test.each([
  ['Ann.Lee@mail.example.org', true],
  ['"ann lee"@example.org', true],
  ['ann@[127.0.0.1]', true],
  ['ann..lee@example.org', false],
  ['ann@example', false],
  ['ann@example.c', false],
  ['ann lee@example.org', false],
  [null, false],
])('address %s: %s', (address, isValid) => {
  expect(isEmailValid(address)).toBe(isValid);
});

test.each([
  ['', 'x'],
  [[], 'x'],
  [{}, 'x'],
  [null, 'x'],
  [5, 'x'],
  ['a', 'a'],
])('%j falls back to %j', (value, expected) => {
  expect(getDefaultStringIfNotExisting(value, 'x')).toEqual(expected);
});
