import {DEFAULT_LABELS} from '@/store/defaults/defaultLabels';
import {type LabelFile, labelsFromFile} from '@/store/defaults/shapeLabels';
import {fillPlaceholder, formatLabel} from './formatLabel';
import {getLabel} from './getLabel';
import type {LabelKey} from './labels';
import {getPluralPair, pluralLabel} from './pluralLabel';
import {readLabel} from './readLabel';

describe('formatLabel', () => {
  test.each([
    ['%s and %s', ['a', 'b'], 'a and b'],
    ['%2$s, then %1$s', ['a', 'b'], 'b, then a'],
    ['numbered ones count, too: %1$s%s', ['a', 'b'], 'numbered ones count, too: ab'],
    ['%s%1$s%s', ['a', 'b'], 'aa%s'],
    ['%s of %s', ['a'], 'a of %s'],
    ['%1$s %2$s', ['x', undefined], 'x %2$s'],
    ['%0$s', ['a'], '%0$s'],
    ['%d%', [42], '42%'],
    ['%%s', ['a'], '%a'],
    ['%S % s %1s', ['a'], '%S % s %1s'],
    ['%d %s %s', [2.5, null, false], '2.5 null false'],
    ['Hello, %s!', ['$& $1'], 'Hello, $& $1!'],
    ['', ['a'], ''],
    [undefined, ['a'], ''],
  ])('%j with %j', (template, args, expected) => {
    expect(formatLabel(template, ...args)).toBe(expected);
  });
});

test('fillPlaceholder fills the first occurrence with the value as it is', () => {
  expect(fillPlaceholder('%d/%d', '%d', 3)).toBe('3/%d');
  expect(fillPlaceholder("%1$s's plan", '%1$s', "$& $'")).toBe("$& $''s plan");
});

describe('pluralLabel', () => {
  const days = {singular: '%d day', plural: '%d days'};
  test.each([
    [days, [1], '1 day'],
    [days, [0], '0 days'],
    [days, ['1'], '1 days'],
    [{...days, singular: ''}, [1], '1 days'],
    [{singular: 'word in %s', plural: 'words in %s'}, [1, 'Thai'], 'word in Thai'],
  ])('%j for %j', (pair, [count, ...args], expected) => {
    expect(pluralLabel(pair, count as number | string, ...args)).toBe(expected);
  });

  test.each([
    ['English', DEFAULT_LABELS, 'day'],
    ['a language with both', {txt_days: 'días', txt_days_singular: 'día'}, 'día'],
    ['a language without a singular', {txt_days: 'Tage'}, 'Tage'],
    ['no dictionary', {}, 'day'],
  ])('one day in %s', (_, labels, expected) => {
    expect(pluralLabel(getPluralPair(labels, 'txt_days'), 1)).toBe(expected);
  });
});

test('readLabel formats its own text when the dictionary has none', () => {
  const spec = {key: 'btn_close', fallback: 'Hello, %s'};
  expect(readLabel({btn_close: ''}, spec, 'Ann')).toBe('Hello, Ann');
  expect(readLabel({btn_close: 'Hi, %s'}, spec, 'Ann')).toBe('Hi, Ann');
});

describe('getLabel', () => {
  test.each([
    [{btn_cancel: 'Abbrechen'}, 'btn_cancel', 'Abbrechen'],
    [{btn_cancel: ''}, 'btn_cancel', 'Cancel'],
    [undefined, 'btn_cancel', 'Cancel'],
    [{}, 'target_txt_zh-TW', 'Chinese (Traditional)'],
    [{}, 'units_txt_unit53', ''],
    [{}, 'constructor', ''],
    [{}, undefined, ''],
  ])('%j, %j', (labels, key, expected) => {
    expect(getLabel(labels, key as LabelKey)).toBe(expected);
  });
});

describe('a downloaded label file', () => {
  const fileOf = (texts: Record<string, unknown>): LabelFile => ({
    allIds: Object.keys(texts),
    byId: Object.fromEntries(Object.entries(texts).map(([key, content]) => [key, {content}])),
  });

  test('blank and broken texts leave the English ones', () => {
    const blank = {btn_cancel: '   ', btn_close: 42, btn_save: '/n', btn_share: '\u00a0\ufeff'};
    expect(labelsFromFile(fileOf(blank), {})).toEqual(DEFAULT_LABELS);
  });

  test('both forms of the line-break marker become line breaks', () => {
    const labels = labelsFromFile(fileOf({btn_save: 'one/n/ntwo', btn_share: 'one\\n\\ntwo'}), {});
    expect([labels.btn_save, labels.btn_share]).toEqual(['one\n\ntwo', 'one\n\ntwo']);
  });

  test('only listed keys count, and nothing of the language before remains', () => {
    const file = {
      allIds: ['btn_cancel', 'missing'],
      byId: {btn_cancel: {content: 'ยกเลิก'}, b: {content: 'b'}},
    };
    const labels = labelsFromFile(file, {btn_close: 'Schließen', units_txt_unit99: 'alt'});
    expect(labels).toEqual({...DEFAULT_LABELS, btn_cancel: 'ยกเลิก'});
  });

  test.each([undefined, null, {}, {byId: {}}])('%j keeps the texts that the app has', file => {
    const current = {btn_cancel: 'Abbrechen'};
    expect(labelsFromFile(file, current)).toBe(current);
  });
});

test('every English text can be shown and survives the way through a label file', () => {
  for (const [key, text] of Object.entries(DEFAULT_LABELS)) {
    expect([key, text.trim() !== '', text.includes('/n'), text.includes('\\')]).toEqual([
      key,
      true,
      false,
      false,
    ]);
  }
});
