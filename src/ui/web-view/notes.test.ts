import {openUrl} from '@/platform/system/links';
import {withNoteStyles} from './noteStyles';
import {openNoteLink} from './openNoteLink';

jest.mock('@/platform/system/links', () => ({openUrl: jest.fn(async () => {})}));

test('a note loses the styles of its site and gets those of the app', () => {
  const page = withNoteStyles('<link rel="stylesheet" href="x.css" />\n<p>Hello</p>');
  expect(page).toMatch(/^<style>[^<]+<\/style><p>Hello<\/p>$/);
  expect(withNoteStyles('')).toBe('');
  expect(withNoteStyles(undefined)).toBeUndefined();
});

test('only links to the web and to mail addresses are followed', () => {
  ['https://a.example', 'mailto:a@b.example'].forEach(openNoteLink);
  ['javascript:alert(1)', 'file:///etc/passwd', 'intent://x', 'vantu://profile', ''].forEach(
    openNoteLink,
  );
  expect(jest.mocked(openUrl).mock.calls).toEqual([['https://a.example'], ['mailto:a@b.example']]);
});
