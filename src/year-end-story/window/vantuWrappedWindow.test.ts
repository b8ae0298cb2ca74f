import {isWithinVantuWrappedWindow, resolveVantuWrappedWindow} from './vantuWrappedWindow';

const context = {appId: 'app', appVersion: '1.0.0', platform: 'ios', nativeLanguage: 'th'} as const;
const open = {enabled: true, startDate: '2026-12-01', endDate: '2026-12-31'};
const ruleSet = (value: unknown, rules: unknown[] = []) => ({
  schema_version: 1,
  default_value: value,
  rules,
});

test.each([
  ['a window', ruleSet(open), true],
  ['its text', JSON.stringify(ruleSet(open)), true],
  ['a rule for this learner', ruleSet({}, [{value: open, native_languages: ['th']}]), true],
  ['a window of one day', ruleSet({...open, startDate: '2026-12-31'}), true],
  ['switched off', ruleSet({...open, enabled: false}), false],
  ['a text for a switch', ruleSet({...open, enabled: 'true'}), false],
  ['an end before the start', ruleSet({...open, startDate: '2027-01-01'}), false],
  ['a day that no calendar has', ruleSet({...open, startDate: '2026-02-30'}), false],
  ['no rule set', 'nonsense', false],
])('%s', (_, value, isOpen) => {
  const window = resolveVantuWrappedWindow(value, context);
  expect(isWithinVantuWrappedWindow(window, '2026-12-31')).toBe(isOpen);
  expect(isWithinVantuWrappedWindow(window, '2027-01-01')).toBe(false);
});
