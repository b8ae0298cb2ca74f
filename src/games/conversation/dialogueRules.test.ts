import {
  applyBubble,
  constructWordsRemoval,
  type DialogueGameLine,
  getDialogueAssetName,
  getTransformDialogueData,
  judgeDialogue,
  type Placement,
  prepareDialogue,
  splitSentence,
} from './dialogueRules';

const dialogue = (...texts: string[]) =>
  texts.map((original, index) => ({id: `a010120${index}`, original}));
const SHORT = 'yes sir';
const LONG = 'I am here';
const times = (count: number, text: string) => Array<string>(count).fill(text);

test.each([
  ['half of the lines are long: all of those', [...times(5, LONG), ...times(5, SHORT)], 5],
  ['most are long: the first four', [...times(3, SHORT), ...times(7, LONG)], 4],
  ['few of many are long: the first four', [...times(10, SHORT), ...times(5, LONG)], 4],
  ['none is long: the first four of two words', ['yes', ...times(5, SHORT)], 4],
  ['single words hide nothing', ['yes', 'no'], 0],
])('%s', (_, texts, expected) => {
  const lines = getTransformDialogueData(dialogue(...texts), false);
  expect(lines.filter(({isActive}) => isActive)).toHaveLength(expected);
});

const prepare = (...texts: string[]) => prepareDialogue(dialogue(...texts), [], false);

test('a line hides a word that stands in it once and has no punctuation', () => {
  for (const draw of [0, 0.4, 0.999]) {
    jest.spyOn(Math, 'random').mockReturnValue(draw);
    const hidden = prepare('so and so', 'Well, thanks you two!', 'yes sir');
    expect(hidden.map(({hiddenWord}) => hiddenWord)).toEqual([
      'and',
      expect.stringMatching(/^(thanks|you)$/),
      'yes',
    ]);
  }
  jest.restoreAllMocks();
});

test('words go to the first empty line, and count by their text', () => {
  const lines = prepare('a tea please.', 'a tea please!', 'one egg please?');
  const hide = (place: number, hiddenWord: string) =>
    ({...lines[place], hiddenWord}) as DialogueGameLine;
  const [first, second, third] = [hide(0, 'Tea'), hide(1, 'tea'), hide(2, 'egg')];
  const all = [first, second, third];
  const judge = (placement: Placement) => judgeDialogue(all, placement, false);
  const place = (...options: DialogueGameLine[]) =>
    options.reduce<Placement>((placed, option) => applyBubble(option, all, placed), new Map());

  // The two equal words may change places, however they are written.
  expect(judge(place(second, first, third))).toBe('success');
  expect(judge(place(third, first, second))).toBe('warning');
  const freed = constructWordsRemoval(first, place(third, first, second));
  expect(applyBubble(third, all, freed).get(first)).toBe(third);
});

test('each line has its recording', () => {
  expect(getDialogueAssetName('en', 'th', '01', '02', 3, false)).toBe('a0102203');
  expect(getDialogueAssetName('en', 'th', '01', '02', 12, true)).toBe('enth0102212');
});

test('punctuation around a word is split off, within it stays', () => {
  expect(splitSentence('¿Qué  tal (bien), sa-wat - no!')).toEqual([
    '¿',
    'Qué',
    'tal',
    '(',
    'bien)',
    ',',
    'sa-wat',
    '-',
    'no',
    '!',
  ]);
});
