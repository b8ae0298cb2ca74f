import {REMOTE_CONFIG_DEFAULTS} from '@/store/defaults/remoteConfigDefaults';
import type {RootState} from '@/store/rootReducer';
import {selectIsGrammarGymEnabled} from './grammarGymSwitch';
import {selectGrammarGymTimerSeconds} from './grammarGymTimer';

const stateWith = (remoteConfigs: object, nativeLanguage = 'en') =>
  ({auth: {nativeLanguage}, configs: {remoteConfigs}}) as unknown as RootState;
const ruleSet = (default_value: unknown, rules: unknown[] = []) => ({
  schema_version: 1,
  default_value,
  rules,
});

test.each([
  [{enabled: true, seconds: 45}, 45],
  [{enabled: true}, 60],
  [{enabled: true, seconds: 0}, 60],
  [{enabled: true, seconds: 1.5}, 60],
  [{enabled: true, seconds: '45'}, 60],
  [{enabled: false, seconds: 45}, null],
  [{enabled: 'true'}, null],
  [null, null],
])('the setting %j gives %j seconds', (value, seconds) => {
  expect(selectGrammarGymTimerSeconds(stateWith({grammarGymTimer: ruleSet(value)}))).toBe(seconds);
});

test('the gym is there for those it speaks to', () => {
  const rule = {value: {enabled: true}, native_languages: ['en']};
  const published = {grammarGymEnabled: ruleSet({enabled: false}, [rule])};
  expect(selectIsGrammarGymEnabled(stateWith(published, 'en'))).toBe(true);
  expect(selectIsGrammarGymEnabled(stateWith(published, 'th'))).toBe(false);
  expect(selectIsGrammarGymEnabled(stateWith(REMOTE_CONFIG_DEFAULTS))).toBe(false);
  expect(selectGrammarGymTimerSeconds(stateWith(REMOTE_CONFIG_DEFAULTS))).toBeNull();
});
