import {isSpokenWordPath, spokenWordPath} from './wordFiles';

test.each([
  ['แมว', 'word_by_word/th/แมว.mp3'],
  ['../../store', 'word_by_word/th/..%2F..%2Fstore.mp3'],
  ['..\\x', 'word_by_word/th/..%5Cx.mp3'],
  ['..', 'word_by_word/th/%2E%2E.mp3'],
])('the sound of "%s" stays in the folder of its language', (text, path) => {
  expect(spokenWordPath('th', text)).toBe(path);
  expect(isSpokenWordPath(path, 'th')).toBe(true);
});

test('a stored path that leads elsewhere is not played', () => {
  expect(isSpokenWordPath('word_by_word/th/../../x.mp3', 'th')).toBe(false);
  expect(isSpokenWordPath('word_by_word/es/gato.mp3', 'th')).toBe(false);
});
