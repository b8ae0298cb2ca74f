import {REMOTE_CONFIG_DEFAULTS} from '../defaults/remoteConfigDefaults';
import {transforms} from './transforms';

test.each([
  ['profileProgress', {isHydratingLanguageProgress: false}, {isHydratingLanguageProgress: true}],
  ['challenge', {hasResolvedStreakSync: true}, {hasResolvedStreakSync: false}],
  ['termsToPractice', {isLoading: true}, {isLoading: false}],
])('%s loads without what belonged to the last run', (slice, stored, loaded) => {
  expect(transforms[slice]?.onLoad?.({...stored, kept: 1})).toEqual({...loaded, kept: 1});
});

test('remote values load complete, and without lists that are none', () => {
  const remoteConfigs = {paAzureLanguages: {}, mainNavTabFeature: 'ai_tutor'};
  expect(transforms.configs?.onLoad?.({remoteConfigs})).toEqual({
    remoteConfigs: {...REMOTE_CONFIG_DEFAULTS, mainNavTabFeature: 'ai_tutor'},
  });
});

test('the keys of the speech service are not saved', () => {
  expect(transforms.storage?.onSave?.({azure: {apiKey: 'secret'}, kept: 1})).toEqual({kept: 1});
});
