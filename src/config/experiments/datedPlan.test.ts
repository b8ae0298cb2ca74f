import {goalDateFor, resolveDatedPlanSwitch} from './datedPlan';
import {parseIsoDay, toIsoDay} from './isoDay';

const CONTEXT = {appId: 'org.vantu.universal', appVersion: '1.0', platform: 'ios'} as const;

it.each([
  [{enabled: true}, 'variant'],
  [{enabled: false}, 'control'],
  [{enabled: 'true'}, null],
  [[], null],
  [null, null],
])('the remote value %j means the arm %s', (default_value, arm) => {
  const ruleSet = {schema_version: 1, default_value, rules: []};
  expect(resolveDatedPlanSwitch(ruleSet, CONTEXT)).toBe(arm);
});

it.each([
  ['2028-02-29', true],
  ['2026-02-29', false],
  ['2026-04-31', false],
  ['2026-05-00', false],
  ['2026-5-01', false],
  ['2026-05-01T00', false],
  [undefined, false],
])('%s is a day: %s', (text, isDay) => {
  const date = parseIsoDay(text);
  expect(date && toIsoDay(date)).toBe(isDay ? text : null);
});

it.each([
  // A reveal in the past counts from today, one in the future from its own day.
  ['2026-03-01', 2.5, '2026-04-11'],
  ['2026-03-25', 1, '2026-04-01'],
  ['2026-03-01', Number.POSITIVE_INFINITY, null],
  ['soon', 1, null],
])('a plan shown on %s of %s weeks ends on %s', (firstRevealDay, weeks, goal) => {
  const date = goalDateFor(firstRevealDay, weeks, new Date(2026, 2, 21, 23, 30));
  expect(date && toIsoDay(date)).toBe(goal);
});
