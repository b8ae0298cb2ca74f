import {
  type EvaluationContext,
  evaluateFlagRuleSet,
  evaluateRuleSet,
  resolveRawValue,
} from './ruleSet';

const CONTEXT: EvaluationContext = {
  appId: 'org.vantu.universal',
  appVersion: '3.12.0-rc.1',
  platform: 'android',
  nativeLanguage: 'en',
};
const ruleSet = (...rules: unknown[]) => ({schema_version: 1, default_value: 'default', rules});
const valueFrom = {
  general: (set: unknown) => evaluateRuleSet(set, CONTEXT, 'fallback'),
  lenient: (set: unknown) => resolveRawValue(set, CONTEXT),
  flag: (set: unknown) => {
    const result = evaluateFlagRuleSet(set, CONTEXT);
    return result.ok ? result.value : 'invalid';
  },
};

it.each([
  // What is wrong with the set, and what each evaluator makes of it.
  ['nothing', ruleSet({value: 'rule'}), 'rule', 'rule', 'rule'],
  ['a rule that says null', ruleSet({value: null}), null, null, null],
  ['JSON text', JSON.stringify(ruleSet()), 'default', undefined, 'invalid'],
  ['text that is no JSON', 'dialog', 'fallback', undefined, 'invalid'],
  ['a list', [], 'fallback', undefined, 'invalid'],
  ['its version as text', {...ruleSet(), schema_version: '1'}, 'fallback', undefined, 'invalid'],
  ['no list of rules', {...ruleSet(), rules: null}, 'fallback', 'default', 'invalid'],
  ['no default', {schema_version: 1, rules: []}, 'fallback', undefined, 'invalid'],
  [
    'a default without value',
    {...ruleSet(), default_value: undefined},
    'fallback',
    undefined,
    undefined,
  ],
  ['an unknown condition', ruleSet({value: 'rule', region: 'EU'}), 'default', 'rule', 'default'],
  ['its language', ruleSet({value: 'rule', native_languages: ['en']}), 'rule', 'rule', 'default'],
  [
    'another language',
    ruleSet({value: 'rule', native_languages: ['de']}),
    'default',
    'rule',
    'default',
  ],
  ['an empty condition', ruleSet({value: 'rule', platforms: []}), 'default', 'rule', 'default'],
  ['a null condition', ruleSet({value: 'rule', app_ids: null}), 'default', 'rule', 'default'],
  ['a leading star', ruleSet({value: 'rule', app_ids: ['*.universal']}), 'rule', 'default', 'rule'],
  ['a trailing star', ruleSet({value: 'rule', app_ids: ['org.vantu.*']}), 'rule', 'rule', 'rule'],
  [
    'a number among ids',
    ruleSet({value: 'rule', app_ids: [1, 'org.*']}),
    'default',
    'rule',
    'rule',
  ],
  [
    'a point as wildcard',
    ruleSet({value: 'rule', app_ids: ['org.vantu.universa.']}),
    'default',
    'default',
    'default',
  ],
  [
    'a version it reaches',
    ruleSet({value: 'rule', min_app_version: '3.12'}),
    'rule',
    'rule',
    'rule',
  ],
  [
    'a version above it',
    ruleSet({value: 'rule', min_app_version: '3.12.1'}),
    'default',
    'default',
    'default',
  ],
  [
    'a version below it',
    ruleSet({value: 'rule', max_app_version: '3.9'}),
    'default',
    'default',
    'default',
  ],
  [
    'a bound with a suffix',
    ruleSet({value: 'rule', min_app_version: '3.1-beta'}),
    'default',
    'default',
    'default',
  ],
])('a rule set with %s', (_, set, general, lenient, flag) => {
  expect({
    general: valueFrom.general(set),
    lenient: valueFrom.lenient(set),
    flag: valueFrom.flag(set),
  }).toEqual({general, lenient, flag});
});
