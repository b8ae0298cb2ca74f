import {REMOTE_CONFIG_DEFAULTS} from '../defaults/remoteConfigDefaults';
import {createDefaultAchievements} from '../slices/achievements';
import {transforms} from './transforms';

test.each([
  ['profileProgress', {isHydratingLanguageProgress: false}, {isHydratingLanguageProgress: true}],
  ['challenge', {hasResolvedStreakSync: true}, {hasResolvedStreakSync: false}],
  ['termsToPractice', {isLoading: true}, {isLoading: false}],
  [
    'localSettings',
    {isShowToast: true, toastMessage: 'Thank you'},
    {isShowToast: false, toastMessage: ''},
  ],
])('%s loads without what belonged to the last run', (slice, stored, loaded) => {
  expect(transforms[slice]?.onLoad?.({...stored, kept: 1})).toEqual({...loaded, kept: 1});
});

test('remote values load complete, and without lists that are none', () => {
  const remoteConfigs = {paAzureLanguages: {}, mainNavTabFeature: 'ai_tutor'};
  expect(transforms.configs?.onLoad?.({remoteConfigs})).toEqual({
    remoteConfigs: {...REMOTE_CONFIG_DEFAULTS, mainNavTabFeature: 'ai_tutor'},
  });
});

test('a badge that an update has brought stands among those that were stored before it', () => {
  const [first, ...others] = createDefaultAchievements();
  const earned = {...first, earned: true};
  expect(transforms.achievements?.onLoad?.([earned])).toEqual([earned, ...others]);
});

test('the keys of the speech service are not saved', () => {
  expect(transforms.storage?.onSave?.({azure: {apiKey: 'secret'}, kept: 1})).toEqual({kept: 1});
});
