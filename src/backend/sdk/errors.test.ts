import {
  AuthenticationError,
  createErrorFromResponse,
  handleHttpError,
  isVantuDatabaseError,
  ValidationError,
} from './errors';
import type {ErrorBody} from './wire';

test.each<[number, ErrorBody | null, string, string]>([
  [400, {message: ['a', 'b']}, 'VALIDATION_ERROR', 'Validation failed for request: a, b'],
  [400, null, 'VALIDATION_ERROR', 'Validation failed for request: Bad request'],
  [401, {message: ''}, 'UNAUTHORIZED', 'Unauthorized'],
  [403, {message: 'no'}, 'FORBIDDEN', 'no'],
  [404, {message: []}, 'RESOURCE_NOT_FOUND', 'Not found'],
  [408, {message: 'x'}, 'TIMEOUT_ERROR', 'Request timeout'],
  [409, {error: {message: 'known'}}, 'DUPLICATE_ATTEMPT', 'known'],
  [409, {message: 'known'}, 'DUPLICATE_ATTEMPT', 'Duplicate attempt'],
  [429, null, 'RATE_LIMIT_EXCEEDED', 'Rate limit exceeded'],
  [500, null, 'INTERNAL_SERVER_ERROR', 'Internal server error'],
  [503, null, 'SERVICE_UNAVAILABLE', 'Service unavailable'],
  [418, null, 'EXTERNAL_API_ERROR', 'HTTP 418: Teapot'],
])('status %i with %j is %s', (status, body, code, message) => {
  expect(handleHttpError(status, 'Teapot', body)).toMatchObject({code, message});
});

test('a failure reported with status 200 keeps its code; an unreadable one gets its own', () => {
  const known = {success: false, error: {code: 'DUPLICATE_ATTEMPT', message: 'known'}};
  expect(createErrorFromResponse(known)).toMatchObject(known.error);
  for (const reply of [null, {success: false}]) {
    expect(createErrorFromResponse(reply)).toMatchObject({
      code: 'EXTERNAL_API_ERROR',
      message: 'Invalid response',
    });
  }
});

test('an error is recognised by its flag and serialised without what caused it', () => {
  expect(isVantuDatabaseError(new AuthenticationError())).toBe(true);
  expect(isVantuDatabaseError({isVantuDatabaseError: true})).toBe(true);
  expect(isVantuDatabaseError({isVantuDatabaseError: 'true'})).toBe(false);
  expect(isVantuDatabaseError(null)).toBe(false);
  expect(JSON.parse(JSON.stringify(new ValidationError('name', 'short', 'cause')))).toEqual({
    name: 'ValidationError',
    message: 'Validation failed for name: short',
    code: 'VALIDATION_ERROR',
    stack: expect.any(String),
  });
});
