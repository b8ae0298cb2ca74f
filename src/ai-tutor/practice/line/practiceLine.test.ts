/*
 * Runs each text through both the parser and the formatter, so one row of the table shows what is
 * taken out as a phrase and what the learner reads. The rows cover finished lines, several lines
 * in one text, empty parts and lines cut off in the middle.
 */
import {formatPracticeLine, parsePracticeLine} from './practiceLine';

/**
 * Parts in the order th, ro, en, as the test body takes them apart.
 */
const hello = ['สวัสดี', 'sawatdee', 'hello'];

// Each row holds the text, the expected parts and the readable form. Undefined parts mean that no
// complete line is found, though the formatter may still change the text.
test.each([
  ['สวัสดี (sawatdee){hello}', hello, 'สวัสดี (sawatdee), hello'],
  ['สวัสดี (sawatdee) {hello}', hello, 'สวัสดี (sawatdee), hello'],
  ['Now say: สวัสดี (sawatdee){hello}', hello, 'Now say: สวัสดี (sawatdee), hello'],
  ['ครับ ok สวัสดี (s){h}', ['ครับ ok สวัสดี', 's', 'h'], 'ครับ ok สวัสดี (s), h'],
  ['สวัสดี () {hello}', undefined, 'สวัสดี (), hello'],
  ['สวัสดี (sa){}', undefined, 'สวัสดี (sa), '],
  ['hello (sa){x}', undefined, 'hello (sa), x'],
  [
    'ครับ (khrap){yes} and สวัสดี (sawatdee){hello}',
    hello,
    'ครับ (khrap), yes and สวัสดี (sawatdee), hello',
  ],
  ['ครับ (khrap){yes}\nสวัสดี (sawatdee){hello}', hello, 'ครับ (khrap), yes\nสวัสดี (sawatdee), hello'],
  // Lines that are still being said.
  ['สวัสดี (sawat', undefined, 'สวัสดี (sawat'],
  ['สวัสดี (sawatdee){hel', undefined, 'สวัสดี (sawatdee)'],
  ['สวัสดี{hello}', undefined, 'สวัสดี, hello'],
  ['สวัสดี {hel', undefined, 'สวัสดี'],
  ['(ro){en\nmore', undefined, '(ro)'],
  ['สวัสดี (x) y{z}', undefined, 'สวัสดี (x) y, z'],
])('%s', (text, parts, readable) => {
  const [th, ro, en] = parts ?? [];
  expect(parsePracticeLine(text)).toEqual(parts && {th, ro, en});
  expect(formatPracticeLine(text)).toBe(readable);
});
