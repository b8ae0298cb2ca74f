import {isVersionAtLeast, resolveLsAppMigrationConfig} from './migrationConfig';

test.each([
  ['6.10.0', '6.2', true],
  ['6.1.9', '6.2', false],
  ['3.1', '3.1.0', true],
  ['3.1', '3.1.1', false],
  ['3.x.1', '3.0.1', true],
  ['', '0', true],
])('%s is at least %s: %s', (version, minimum, isAtLeast) => {
  expect(isVersionAtLeast(version, minimum)).toBe(isAtLeast);
});

const ON = {enabled: true, retirement_date: '1 June'};
const OFF = {enabled: false, retirement_date: null};
const rule = (changes: object = {}) => ({
  app_ids: ['th'],
  platforms: ['android'],
  value: ON,
  ...changes,
});

test.each<[string, unknown, object]>([
  ['a rule for this edition', {rules: [rule()]}, ON],
  ['another edition', {rules: [rule({app_ids: ['de']})]}, OFF],
  ['another platform', {rules: [rule({platforms: ['ios']})]}, OFF],
  ['a later version only', {rules: [rule({min_version: '9.4'})], defaultValue: OFF}, OFF],
  // The first rule that applies decides, even without a value.
  ['an empty rule first', {rules: [rule({value: undefined}), rule()], defaultValue: OFF}, OFF],
  [
    'texts are no booleans',
    {defaultValue: {enabled: 'true', retirement_date: '1 June'}},
    {...ON, enabled: false},
  ],
  ['broken rules', {rules: [null, {app_ids: 'th'}], defaultValue: ON}, ON],
  ['nothing', null, OFF],
  ['a text', 'on', OFF],
])('the notice of retirement: %s', (_case, config, result) => {
  const context = {appId: 'th', appVersion: '9.3.0', platform: 'android'};
  expect(resolveLsAppMigrationConfig(config, context)).toEqual(result);
});
