import {DEFAULT_LABELS} from '@/ui/texts/defaultLabels';
import {labelsFromFile} from '@/ui/texts/shapeLabels';
import {readLabelFile} from './labelFile';

const TOKEN = /%(?:\d+\$)?[ds]|%language%|%username%/gi;
const tokens = (text = ''): string[] => text.match(TOKEN) ?? [];
const isNumbered = (token: string) => token.length > 2;

const english = labelsFromFile(readLabelFile('en'), {});
const thai = labelsFromFile(readLabelFile('th'), {});

test('the Thai texts have the keys of the English ones', () => {
  expect(readLabelFile('th')?.allIds.toSorted()).toEqual(readLabelFile('en')?.allIds.toSorted());
});

test('a Thai text holds what the app fills in, and in the order in which it is filled', () => {
  for (const [key, text] of Object.entries(english)) {
    const expected = tokens(text);
    const found = tokens(thai[key]);
    expect([key, ...found.toSorted()]).toEqual([key, ...expected.toSorted()]);
    expect(found.filter(token => !isNumbered(token))).toEqual(
      expected.filter(token => !isNumbered(token)),
    );
  }
});

test('texts arrive in the app as they were written, line breaks included', () => {
  expect(english).toMatchObject(DEFAULT_LABELS);
});

test.each(['xx', '../labels/th', ''])('there are no texts for "%s"', locale => {
  expect(readLabelFile(locale)).toBeUndefined();
});
