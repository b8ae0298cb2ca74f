import {classifyAndroidPushResult, isAndroidPushNowBlocked} from './androidPushOutcome';

test.each([
  // before, after, known as blocked, milliseconds
  ['granted', false, false, false, 2000, 'allowed', true, false],
  ['refused for the first time', false, true, false, 2000, 'not_allowed', true, false],
  ['refused again, and for good', true, false, false, 2000, 'not_allowed', true, true],
  ['closed without an answer', false, false, false, 2000, 'dismissed', true, false],
  ['closed after a refusal', true, true, false, 300, 'dismissed', true, false],
  ['not asked at all', false, false, false, 300, 'not_allowed', false, true],
  ['known as blocked', false, false, true, 2000, 'not_allowed', false, false],
])('%s', (what, canAskBefore, canAskAfter, isKnownBlocked, ms, result, promptShown, isBlocked) => {
  const reading = {
    status: what === 'granted' ? ('granted' as const) : ('denied' as const),
    canAskBefore,
    canAskAfter,
    isKnownBlocked,
    requestDurationMs: ms,
  };
  expect(classifyAndroidPushResult(reading)).toEqual({result, promptShown});
  expect(isAndroidPushNowBlocked(reading)).toBe(isBlocked);
});
