/*
 * Checks how callable errors get their plain codes: "internal" turns into "unavailable" only for a
 * bare lowercase text or a final "[0]", and codes of other services stay as they are.
 */
import {withPlainCode} from './functions';

test.each([
  ['functions/unavailable', 'try later', 'unavailable'],
  ['functions/deadline-exceeded', 'deadline-exceeded', 'deadline-exceeded'],
  ['functions/internal', 'internal', 'unavailable'],
  ['functions/internal', 'No answer [0]', 'unavailable'],
  ['functions/internal', 'INTERNAL', 'internal'],
  ['auth/network-request-failed', 'x', 'auth/network-request-failed'],
])('%s with "%s" is %s', (code, message, expected) => {
  expect(withPlainCode(Object.assign(new Error(message), {code}))).toMatchObject({code: expected});
});
