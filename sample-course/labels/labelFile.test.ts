import {DEFAULT_LABELS, SINGULAR_LABELS} from '../../src/store/defaults/defaultLabels';
import {labelsFromFile} from '../../src/store/defaults/shapeLabels';
import type {LabelKey} from '../../src/ui/texts/labels';
import ownEnglish from './en.json';
import {readLabelFile} from './labelFile';

const TOKEN = /%(?:\d+\$)?[ds]|%language%|%username%/gi;
const tokens = (text = ''): string[] => text.match(TOKEN) ?? [];
const isNumbered = (token: string) => token.length > 2;

const english = labelsFromFile(readLabelFile('en'), {});

test.each(['es', 'th'])('the texts in "%s" have the keys of the English ones', locale => {
  expect(readLabelFile(locale)?.allIds.toSorted()).toEqual(readLabelFile('en')?.allIds.toSorted());
});

test.each(['es', 'th'])('a text in "%s" holds what the app fills in, in the same order', locale => {
  const translated = labelsFromFile(readLabelFile(locale), {});
  for (const [key, text] of Object.entries(english)) {
    const expected = tokens(text);
    const found = tokens(translated[key as LabelKey]);
    expect([key, ...found.toSorted()]).toEqual([key, ...expected.toSorted()]);
    expect(found.filter(token => !isNumbered(token))).toEqual(
      expected.filter(token => !isNumbered(token)),
    );
  }
});

test('texts arrive in the app as they were written, line breaks included', () => {
  expect(english).toEqual({...DEFAULT_LABELS, ...SINGULAR_LABELS, ...ownEnglish});
});

test.each(['xx', '../labels/th', ''])('there are no texts for "%s"', locale => {
  expect(readLabelFile(locale)).toBeUndefined();
});
